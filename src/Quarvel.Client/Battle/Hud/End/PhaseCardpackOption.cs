using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Battle;

/// Offers the missing keys for gems, or to do without the pack, which waits at home where there is room for it.
public sealed class PhaseCardpackOption : Component
{
    public SetTextBlock refillKeyText = null!;
    public Button refillButton = null!;
    public Countdown nextKey = null!;
    public Button leaveButton = null!;
    public string leaveWord = "";

    private const float LeaveSeconds = 0.6f, HurrySeconds = 1;

    /// What such a pack costs in the shop; only where the player may leave it behind.
    public SceneObject? priceTag;
    public Label? priceTagValue;

    private EndGamePhaseCardPack endGamePhaseCardPack = null!;
    private EndGamePopup endGamePopup = null!;
    private int gemNeeded;

    private static bool IsRoomAtHome => !HomeChestSlotData.Now.IsFullSlot();

    public void Init(EndGamePhaseCardPack phase, EndGamePopup popup, int numberKeyNeedToBuy, int gemNeeded)
    {
        (endGamePhaseCardPack, endGamePopup, this.gemNeeded) = (phase, popup, gemNeeded);
        refillKeyText.Set($"{Ui.Local("TITLE_REFILL")} {numberKeyNeedToBuy} <sprite=3>");
        ShowPrice();
        // Keys open it only here: at home it takes its time.
        var hours = GameTime.GetTimeString(GameSingleton.Instance.Data.Packs.GetData(phase.Pack)?.Timetoopeninsec ?? 0, TimeFormat.Auto);
        leaveButton.Caption().Set(IsRoomAtHome ? $"{Ui.Local("TITLE_KEEP_PACK")} ({hours})" : Ui.Local(leaveWord));
        nextKey.Begin(GameSingleton.Instance.CardPackDataManager.TimeOfKey(1) - GameTime.UtcNow is { Ticks: > 0 } left ? left : TimeSpan.Zero, prefix: Ui.Local("KEY_INFO_NEXT") + " ");
        if (!Owner.Active)
        {
            leaveButton.Owner.SetActive(false);
            Show(true);
            CallAfter(LeaveSeconds, () => leaveButton.Owner.SetActive(true));
            // Nobody pays because he hurries through his prizes.
            refillButton.Interactable = false;
            CallAfter(HurrySeconds, () => refillButton.Interactable = true);
        }
        var inShop = GameSingleton.Instance.ShopDataManager.GetPackConfigData((int)phase.Pack);
        priceTag?.SetActive(inShop is not null);
        priceTagValue?.Text = $"{inShop?.Priceingem}";
    }

    public void ShowPrice() => refillButton.Price(ResourceType.Gem, gemNeeded);

    public void Show(bool enable)
    {
        Owner.SetActive(enable);
        if (!enable) priceTag?.SetActive(false);
    }

    /// Nobody leaves a trunk behind by accident.
    public void OnClick_SkipPack()
    {
        if (IsRoomAtHome || endGamePhaseCardPack.Pack < CardPackType.MagicalPack) endGamePopup.RequestSkipPack();
        else PopupManager.Instance.ShowConfirmPopup(Ui.Local($"PACK_NAME_{endGamePhaseCardPack.Pack}"), Ui.Local("PACK_LEAVE_SURE"), endGamePopup.RequestSkipPack, null);
    }

    public void OnClick_OpenPackAndRefillKey() => endGamePhaseCardPack.AskToRefillKeys();
}

/// The won pack with a padlock for each key that it takes, and the hero who won it.
public sealed class RewardItemCardpack : Component
{
    public const float Size = 280;
    private const float Unit = Size / 42;

    public PackFigure packVisual = null!;
    public FigureImage hero = null!;
    public SetTextBlock packNameText = null!;
    public SceneObject chain = null!;
    public SceneObject[] keysObjectUI = [];

    private CardPackType currentPackType;

    public void InitPack(CardPackType type)
    {
        currentPackType = type;
        packVisual.Show(type);
        packVisual.Stand();
        packNameText.Set(Ui.Local($"PACK_NAME_{type}"));
        hero.Player.Wear(GamePictures.Stage(BattleHeroes.Of(isAlly: true)));
        hero.Player.Play("Cheer");
        hero.RectTransform.AnchoredPosition = new(12, Size / 2 + (Art.Interface.Icons.PackHeight((int)type) - 4.6f) * Unit);
        var keys = GameSingleton.Instance.Data.Rules.Prices.GetKeysToOpen(type);
        chain.SetActive(keys > 0);
        for (var i = 0; i < keysObjectUI.Length; i++)
        {
            var padlock = keysObjectUI[i];
            padlock.SetActive(i < keys);
            padlock.Get<Image>()!.Sprite = Resources.Load<Sprite>("GUI/Icons/Padlock");
            padlock.Transform.LocalAngles = default;
            padlock.RectTransform.AnchoredPosition = new(5 + (i - (keys - 1) / 2f) * 84, 100 - (keys % 2 == 1 && i == keys / 2 ? 10 : 0));
        }
    }

    /// A key has come: the padlock springs open and tumbles into the grass.
    public void Unlock(int padlock)
    {
        if (keysObjectUI.ElementAtOrDefault(padlock) is not { ActiveSelf: true } thing) return;
        GameSingleton.Instance.SoundToolManager.PlayEffect("key");
        thing.Get<Image>()!.Sprite = Resources.Load<Sprite>("GUI/Icons/Unlocked");
        thing.RectTransform.MoveAnchoredTo(new(-210 + padlock * 62, -6 + padlock * 14), 0.45f).Eased(Ease.OutBounce).Named(this);
        thing.Transform.RotateTo(new(0, 0, 50 + padlock * 30), 0.4f).Named(this);
    }

    /// Nothing holds it any more: the hero jumps off, and it hops.
    public void Shake()
    {
        GameSingleton.Instance.SoundToolManager.PlayEffect("pack-shake");
        chain.SetActive(false);
        packVisual.Hop();
        hero.RectTransform.MoveAnchoredTo(new(268, 20), 0.45f).Eased(Ease.InQuad).Named(this);
    }

    public void ShowInfo() => PopupManager.Instance.ShowCardPackInforV2(new() { PackId = (int)currentPackType, IdArena = Player.Me.Arena });

    protected override void OnDisabled() => Tweens.Kill(this);
}
