using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Cards;

/// Everything about one card, and what can be done with it.
public sealed class CardInfoPopup : AnimatedPopup
{
    private const float LongestUpgrade = 7;
    private const int Stars = 10;

    /// Until the screen is clear again after the upgrade.
    private const float Brightening = 0.25f;

    /// Whoever taps through the ceremony must not pay for the next level.
    private const float Composure = 0.6f;

    /// Where the house number hangs.
    private static readonly Vector3 House = new(-2.4f, 5.75f, 0);

    public CardInfoLooks looks = null!;

    private int _cardId;
    private bool _isHero, isUpgradeButtonClick;
    private CardConfigData cardConfigData = null!;

    private static CardManager Cards => GameSingleton.Instance.CardManager;
    private static GameConfigManager Config => GameSingleton.Instance.GameConfigManager;

    public void CustomInit(CardInfoPopupData data)
    {
        if (Cards.GetCardConfigData(data.CardId) is not { } row)
        {
            Pool.Recycle(Owner);
            return;
        }
        (_cardId, cardConfigData, _isHero, isUpgradeButtonClick) = (data.CardId, row, row.TROOPTYPE == TroopType.Hero, false);
        Init(BasePopupType.Overlay);
        RefreshUi();
        OpenPopup();
        MessageBus.Subscribe<ServerResponseUpgradeCardData>(OnServerResponseUpgradeCard).AddTo(_disposable);
        MessageBus.Subscribe<RequestRefused>(refusal =>
        {
            if (refusal.operation == OperationsCode.UpgradeCard) isUpgradeButtonClick = false;
        }).AddTo(_disposable);
        MessageBus.Subscribe<OnPlayerCurrencyValueChanged>(_ => RefreshUi()).AddTo(_disposable);
        MessageBus.Subscribe<OnUserLevelChanged>(_ => Run(CastEffectIncreaseExp())).AddTo(_disposable);
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(_ => ClosePopup()).AddTo(_disposable);
        looks.numbers.Open();
        Report.Send(GameAnalyticsEvent.general_card_info_screen);
    }

    public void RefreshUi()
    {
        var owned = Cards.GetCardData(_cardId, false);
        looks.tile.Show(Cards.GetHolding(_cardId));
        looks.SetCardBaseInfor(cardConfigData);
        if (_isHero) looks.skills.Init(_cardId);
        if (Cards.GetCardStats(_cardId, null, owned?.Level ?? CardNumbers.UsualLevel) is { } stats) looks.numbers.InitTroop(cardConfigData, stats, false);
        SetCardFunction(owned);
        looks.Arrange(_isHero);
    }

    private void SetCardFunction(CardDatabaseItem? owned)
    {
        var next = owned is null ? null : NextLevel(owned);
        looks.useButton.Owner.SetActive(owned is not null && !Cards.IsCardStayOnDeck(_cardId, _isHero));
        looks.unlockButton.Owner.SetActive(owned is null && Config.platformData.devBranch);
        looks.upgradeButton.Owner.SetActive(next is not null);
        looks.ShowReward(owned is not null, next?.expReceive);
        if (next is null) return;
        looks.upgradeButton.Price(ResourceType.Gold, next.goldRequire);
        var canGrow = owned!.CurrentDupCard >= next.duplicationRequire;
        if (canGrow) UpgradeCardPopup.Prepare(_cardId);
        looks.upgradeFade.Alpha = canGrow ? 1 : 0.6f;
        // No lesson points at a sign that only says no.
        looks.upgradeButton.Get<TutorialObject>()!.Enabled = canGrow;
    }

    /// Tells what is missing: copies first, since no money buys them here.
    public bool IsCardUpgradeable()
    {
        if (Cards.GetCardData(_cardId, false) is not { } owned || NextLevel(owned) is not { } next) return false;
        if (owned.CurrentDupCard < next.duplicationRequire)
        {
            Toast.Tell("TITLE_OUT_CARD");
            return false;
        }
        var missing = next.goldRequire - Player.Me.gold;
        if (missing > 0) MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gold, missing, OnUpgradeCardBtnClicked));
        return missing <= 0;
    }

    public void OnUpgradeCardBtnClicked()
    {
        if (!IsOpen || isUpgradeButtonClick || !IsCardUpgradeable()) return;
        isUpgradeButtonClick = true;
        PopupManager.Instance.ShowLoadingPopup(LongestUpgrade, OnUpgradeFailed);
        MessageBus.Publish(new RequestUpgradeCardData(_cardId));
    }

    public void UseCard()
    {
        var deck = Cards.GetCurrentDeckId();
        if (_isHero) Cards.SwitchHero(deck, _cardId);
        else if (!Cards.IsCardStayOnDeck(_cardId, false)) PopupManager.Instance.ShowChangeCardPopup(new(deck, _cardId));
        ClosePopup();
    }

    /// For developers.
    public void UnlockCard()
    {
        Cards.UnlockCard(_cardId, cardConfigData.RARITY, true, true);
        RefreshUi();
    }

    public void ShowTroopCounterPopup() => PopupManager.Instance.ShowTroopCounterPopup(_cardId, looks.counterButton.Transform.Position);

    /// The cards know of it already.
    private void OnServerResponseUpgradeCard(ServerResponseUpgradeCardData data)
    {
        if (data.cardData.CardId != _cardId) return;
        isUpgradeButtonClick = true;
        PopupManager.Instance.HideLoadingPopup();
        PopupManager.Instance.ShowUpgradeCardPopup(_cardId);
        RefreshUi();
        Run(CastEffectIncreaseExp());
        Run(AllowNextUpgrade());
    }

    private void OnUpgradeFailed()
    {
        isUpgradeButtonClick = false;
        Toast.Warn("TITLE_CAN_NOT_UPGRADE_CARD");
    }

    /// What the player learned flies to the number of his house, once he has seen the card grow.
    private IEnumerator CastEffectIncreaseExp()
    {
        yield return Wait.While(() => PopupManager.Instance.curShowingQueuePopup is not null);
        yield return Wait.Seconds(Brightening);
        PopupManager.Instance.GuiEffectManager.CastEffectIncrease(ResourceType.EXPIcon, Stars, looks.reward.Transform.Position, House, 0.5f, null, 0.05f);
        yield return Wait.Seconds(0.75f);
        MessageBus.Publish(new PlayerCastleLevelUpdate());
    }

    private IEnumerator AllowNextUpgrade()
    {
        yield return Wait.While(() => PopupManager.Instance.curShowingQueuePopup is not null);
        yield return Wait.Seconds(Composure);
        isUpgradeButtonClick = false;
    }

    /// Who leaves before the stars land finds them counted.
    internal override void EndShowing()
    {
        base.EndShowing();
        MessageBus.Publish(new PlayerCastleLevelUpdate());
    }

    private NextLvRequirementAndReward? NextLevel(CardDatabaseItem owned) =>
        owned.Level >= Config.ConstantsConfig.Unitmaxlevel ? null : Config.GetNextLvRequirementAndReward(owned.Level, cardConfigData.RARITY);
}
