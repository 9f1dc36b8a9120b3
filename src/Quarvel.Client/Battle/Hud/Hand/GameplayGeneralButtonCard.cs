using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

public sealed class GameplayGeneralButtonData
{
    public CardConfigData? cardConfigData;

    /// −1 before the first card.
    public int troopID = -1;

    public bool isFocus;
}

/// A card in the hand: shows whether it can be paid, and is picked by a touch.
public abstract class GameplayGeneralButtonCard : Component, IPointerHover, IPointerClick
{
    private const float ManaCheckSeconds = 0.2f;

    private static readonly Color ShortOfMana = Color.Hex("#FF5A48");

    public readonly GameplayGeneralButtonData data = new();

    // Pieces of the template
    public Label manaCost = null!;
    public Image buttonImage = null!;
    public Image attackTypeIcon = null!;
    public SceneObject traitObject = null!;
    public Label traitText = null!;
    public Image avatarBWCover = null!;

    /// Runs around the card while the lamp fills up for it.
    public Image fillingEdge = null!;

    public SceneObject avatarBWGroup = null!;
    public SceneObject grayManaIcon = null!;
    public BaseFocusEffect[] focusEffects = [];

    /// Off while the card may not be picked.
    public bool isClickable = true;

    public TroopType type;

    protected GameContext? _gameContext;
    private readonly ManaValueData curMana = new();
    private GameplayCardDeck? gameplayCardDeck;
    private GameplayCardDeckSlot? slotData;
    private bool isShowingCoverCauseLackingMana;
    private float countdownUpdateManaState;

    private static GameSingleton Game => GameSingleton.Instance;

    public virtual void InitButtonData(CardConfigData? card, GameplayCardDeckSlot slot, GameplayCardDeck hand)
    {
        _gameContext = Contexts.sharedInstance.game;
        (data.cardConfigData, slotData, gameplayCardDeck) = (card, slot, hand);
        if (card is null || (data.troopID == card.Id && type == card.TROOPTYPE)) return;
        (type, data.troopID) = (card.TROOPTYPE, card.Id);
        SetupAppearance();
    }

    public virtual void SetupAppearance()
    {
        var card = data.cardConfigData;
        manaCost.Text = GameplayGeneralVariables.IsSkillId(data.troopID) ? "0" : card?.Manacost.ToString() ?? "-";
        manaCost.Color = Color.White;
        if (card is not null)
        {
            ShowFace(buttonImage, card);
            ShowFace(avatarBWCover, card);
            Game.AddressableAssetManger.LoadImage($"GUI/Hud/rim_{card.RARITY}", fillingEdge, false, _ => fillingEdge.Alpha = 1);
        }
        avatarBWGroup.SetActive(false);
        curMana.SetDuration(1);

        var showsTrait = Preferences.GetInt(PlayerPrefKey.TraitSetting) == 1;
        traitObject.SetActive(showsTrait);
        if (showsTrait) traitText.Text = Ui.Local("TRAIT_" + Game.GameConfigManager.GetTraitId(data.troopID)).ToUpperInvariant();
        attackTypeIcon.Owner.SetActive(!Game.TutorialManager.TutorialOver);
        if (!Game.TutorialManager.TutorialOver) attackTypeIcon.Sprite = Game.VisualDatabaseManager.GetAttackTypeIcon(Game.GameConfigManager.GetAttackType(data.troopID).ToString());
    }

    /// Comes a moment later where the picture is still being drawn.
    protected static void ShowFace(Image image, CardConfigData card) =>
        Game.AddressableAssetManger.LoadImage($"GUI/Hud/card_{card.Id}_{card.RARITY}", image, false, _ => image.Alpha = 1);

    protected override void OnUpdate()
    {
        countdownUpdateManaState -= Time.Delta;
        if (countdownUpdateManaState > 0) return;
        countdownUpdateManaState = ManaCheckSeconds;
        UpdateManaState();
    }

    private void UpdateManaState()
    {
        if (GameplayGeneralVariables.IsSkillId(data.troopID))
        {
            avatarBWGroup.SetActive(false);
            grayManaIcon.SetActive(false);
            return;
        }
        if (data.cardConfigData is not { } card) return;
        var isShort = !GameResources.IsEnoughManaToDeployTroop(card.Id);
        if (isShowingCoverCauseLackingMana && !isShort) Transform.PunchScale(new(-0.1f, 0.1f, 0), 0.3f, 1, 1);
        isShowingCoverCauseLackingMana = isShort;
        manaCost.Color = isShort ? ShortOfMana : Color.White;
        avatarBWGroup.SetActive(isShort);
        grayManaIcon.SetActive(isShort);
        if (!isShort)
        {
            curMana.Clear();
            return;
        }
        curMana.Update(ManaCheckSeconds);
        curMana.SetTargetValue(ExtrapolateViewSystem.Instance.GetCurrentMana());
        fillingEdge.FillAmount = curMana.curValue / (float)Math.Max(1, card.Manacost);
        avatarBWCover.FillAmount = 1 - fillingEdge.FillAmount;
    }

    public virtual void Focus(bool isFocus)
    {
        data.isFocus = isFocus;
        foreach (var effect in focusEffects) effect.SetFocus(isFocus);
    }

    public bool IsFocus() => data.isFocus;

    public virtual void OnPointerEnter()
    {
        if (!Owner.Active) return;
        Contexts.sharedInstance.game.isClearAllSuggestion = true;
        if (!isClickable || !Pick()) return;
        Game.SoundToolManager.PlaySound(SoundId.UI_GamePlay_TouchCard);
    }

    public virtual void OnClick()
    {
        if (!Owner.Active) return;
        if (!isClickable)
        {
            LogMessage.Log("This button cannot be clicked!");
            return;
        }
        if (Pick()) LogMessage.Log($"______GP: Clicked on card: {data.troopID} activeSelf {Owner.ActiveSelf}");
    }

    public virtual void OnPointerExit() { }

    public virtual void OnUseCard()
    {
        InputFilter.Instance.ClearCacheData();
        gameplayCardDeck?.UnFocusAllCardTroop();
    }

    void IPointerHover.OnPointerEnter(Touch touch) => OnPointerEnter();
    void IPointerHover.OnPointerExit(Touch touch) => OnPointerExit();
    void IPointerClick.OnPointerClick(Touch touch) => OnClick();

    private bool Pick()
    {
        if (slotData is not { } slot || InputFilter.Instance.HasPreview) return false;
        gameplayCardDeck?.UnFocusAllCardExceptThis(slot);
        Focus(true);
        MessageBus.Publish(new CardSenderData(data.cardConfigData, slot));
        return true;
    }
}

public sealed class GameplayButtonCardTroop : GameplayGeneralButtonCard;
