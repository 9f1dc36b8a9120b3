/*
 * Runs the last page of the end popup, where a won pack is opened with keys or, if keys are
 * missing, with gems. Init sends the player home when there is no pack; otherwise it shows the
 * pack and, after a delay, the button and the offer. Offer counts the keys again at each change
 * and shows or hides the option. Both ways of opening set isOpeningPack, which blocks further
 * clicks and offers until the next Init.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Battle;

/// The pack that was won: keys open it, gems buy the missing ones.
public sealed class EndGamePhaseCardPack : Component
{
    private const float KeyFlight = 0.75f;

    // Pieces of the template
    public RewardItemCardpack rewardItemCardpack = null!;
    public SceneObject buttonTapToOpenCardPack = null!;
    public Button openButton = null!;
    public PhaseCardpackOption option1 = null!, option2 = null!;
    public Transform resourcesKeyPosition = null!, keyRequiredPosition = null!;
    public float delayToShowButtonOpenCardPack = 0.5f;

    private readonly Bag _disposable = new();
    private EndGamePopup endGamePopup = null!;
    private EndGamePopupData endGamePopupData;
    private bool isOpeningPack;
    /// <summary>
    /// The option picked in Init, before Offer can write isLastBattleEnoughKey, so the flag still
    /// tells of an earlier battle: if it is false, a pack below MagicalPack gets option2; otherwise
    /// it is option1.
    /// </summary>
    private PhaseCardpackOption _offer = null!;
    private int gemNeeded, numberKeyNeedToBuy, keyRequiredToOpenPack;

    private static GameSingleton Game => GameSingleton.Instance;

    /// <summary>
    /// Needs a reward in the data: the guard in Init turns away those without a pack.
    /// </summary>
    internal CardPackType Pack => (CardPackType)endGamePopupData.winRewardData!.packId;
    private bool HasKeys => numberKeyNeedToBuy == 0;

    public void Init(EndGamePopup popup, EndGamePopupData data)
    {
        (endGamePopup, endGamePopupData, isOpeningPack) = (popup, data, false);
        if (data.state != GameState.Win || data.isPlayWithFriend || data.winRewardData is not { packId: >= 0 })
        {
            popup.OnClick_ButtonHome();
            return;
        }
        // Cleared first, so that a second Init does not leave each event with two handlers.
        _disposable.Clear();
        MessageBus.Subscribe<ItemResourcePurchasedEvent>(OnGetEventResourcePurchased).AddTo(_disposable);
        MessageBus.Subscribe<CardPackSlotDataChangedEvent>(_ => Offer()).AddTo(_disposable);
        MessageBus.Subscribe<OnPlayerCurrencyValueChanged>(_ => _offer.ShowPrice()).AddTo(_disposable);
        Show(true);
        option1.Show(false);
        option2.Show(false);
        // Whoever was short of keys before is no longer asked to leave small packs behind.
        _offer = GameplayCacheData.Now.isLastBattleEnoughKey || Pack >= CardPackType.MagicalPack ? option1 : option2;
        RefreshUI();
        Game.SoundToolManager.PlayEffect("pack-shake");
        buttonTapToOpenCardPack.SetActive(false);
        CallAfter(delayToShowButtonOpenCardPack, () =>
        {
            // The button must be active before Offer, which returns otherwise; events during the
            // delay therefore show nothing.
            buttonTapToOpenCardPack.SetActive(true);
            Offer();
        });
    }

    public void Show(bool isEnable) => Owner.SetActive(isEnable);

    protected override void OnDisabled() => _disposable.Clear();

    /// Counted anew whenever keys were bought meanwhile.
    public void RefreshUI()
    {
        LogMessage.Log("Win Reward pack id: " + Pack);
        rewardItemCardpack.InitPack(Pack);
        var prices = Game.Data.Rules.Prices;
        keyRequiredToOpenPack = prices.GetKeysToOpen(Pack);
        numberKeyNeedToBuy = Game.CardPackDataManager.GetMissingKeys(Pack);
        openButton.KeyPrice(Game.CardPackDataManager.GetCurrentKey(), keyRequiredToOpenPack);
        openButton.Interactable = HasKeys;
        // Priced for the missing keys only: with 2 keys of 5 at hand, it is the price of 3.
        gemNeeded = prices.GetMissingKeys(numberKeyNeedToBuy);
    }

    /// While the keys fly nobody can change his mind.
    public void ShowInfo()
    {
        if (!isOpeningPack) rewardItemCardpack.ShowInfo();
    }

    public void OnClick_OpenPackButton()
    {
        if (isOpeningPack || !HasKeys) return;
        // The hidden button already stops Offer, so a key count that changes while the flight
        // starts brings no offer before isOpeningPack is set below.
        buttonTapToOpenCardPack.SetActive(false);
        Run(ShowEffectKey());
        endGamePopup.RequestOpenCardPack(Pack);
        isOpeningPack = GameplayCacheData.Now.isLastBattleEnoughKey = true;
    }

    /// The sheet about the pack has the same sign, with or without all keys.
    internal void OpenFromSheet()
    {
        if (HasKeys) OnClick_OpenPackButton();
        else AskToRefillKeys();
    }

    /// What else can be done, as long as keys are missing.
    private void Offer()
    {
        if (isOpeningPack || !buttonTapToOpenCardPack.ActiveSelf) return;
        RefreshUI();
        if (HasKeys) _offer.Show(false);
        else _offer.Init(this, endGamePopup, numberKeyNeedToBuy, gemNeeded);
        if (!HasKeys) GameplayCacheData.Now.isLastBattleEnoughKey = false;
    }

    private IEnumerator ShowEffectKey()
    {
        MessageBus.Publish(new RequestDecreaseKeyBeforeOpenCardpack(keyRequiredToOpenPack));
        // The flights share 0.75 seconds: 3 keys take 0.25 each, and with the pause of 0.4 the
        // pack shakes after about 1.15, before the popup opens it at 2. Max only guards the
        // division when no key is needed.
        var step = KeyFlight / Math.Max(1, keyRequiredToOpenPack);
        for (var key = 0; key < keyRequiredToOpenPack; key++)
        {
            // The callback runs later, when key may have moved on, so each flight needs its own
            // copy.
            var padlock = key;
            if (Pool.Spawn("Prefabs/Popups/Gameplay/FlyingKey", Owner) is { } flying)
            {
                flying.SetLayer(Owner.Layer);
                flying.Transform.Position = resourcesKeyPosition.Position;
                flying.Transform.MoveTo(keyRequiredPosition.Position, step).OnComplete(() =>
                {
                    Pool.Recycle(flying);
                    rewardItemCardpack.Unlock(padlock);
                });
            }
            yield return Wait.Seconds(step);
        }
        yield return Wait.Seconds(0.4f);
        rewardItemCardpack.Shake();
    }

    /// The sign lies where one has just tapped to go on.
    internal void AskToRefillKeys()
    {
        // Without enough gems there is nothing to confirm, and OpenPackAndRefillKey leads straight
        // to the gem shop.
        if (isOpeningPack || Player.Me.gem < gemNeeded) OpenPackAndRefillKey();
        else PopupManager.Instance.AskToPay(gemNeeded, Ui.Local($"PACK_NAME_{Pack}"), OpenPackAndRefillKey, "PACK_REFILL_SURE");
    }

    public void OpenPackAndRefillKey()
    {
        if (isOpeningPack) return;
        if (Player.Me.gem < gemNeeded)
        {
            LifetimeElement.Instance.LifetimeAnalyticsTracking.SendEvent_shop_view_store(nameof(GameAnalyticsParameterName.gem_shop));
            MessageBus.Publish(new OpenGemShopRequest());
            return;
        }
        isOpeningPack = true;
        // No gems are taken here: the false isEnoughKey goes along with the request and is
        // remembered as payMissingKeys.
        EndGamePopup.ShowCardPack(Pack, isEnoughKey: false);
        Preferences.SetInt(PopupManager.showPopupBuyKeyCount, 1);
    }

    public void OnGetEventResourcePurchased(ItemResourcePurchasedEvent bought)
    {
        if (bought.currencyType == CurrencyType.Key) Offer();
    }
}
