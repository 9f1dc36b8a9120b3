using System.Collections;
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;
using Rarity = Quarvel.Simulation.Rarity;

namespace Quarvel.Client.Shop;

public enum OpenPackStatus { Request, Success, TimeOut }

/// The one screen on which packs are opened, whatever they were given for. It asks for the contents until they come, and then hangs them up one by one.
public sealed class OpenCardPackPopup : BasePopup
{
    private const float RepeatSeconds = 2, Suspense = 1, AfterLast = 0.7f, PreciousSeconds = 2.4f, BonusDelay = 0.5f;
    private const int UsualTimeout = 6;

    // Pieces of the template
    public NightLane lane = null!;
    public PackFigure packVisual = null!;
    public Image whiteFlashFX = null!, felt = null!, bonusBack = null!;
    public SceneObject btnConfirm = null!, bonusGroup = null!, lagIndicator = null!;
    public ParticleEffect confetti = null!, stitches = null!;
    public List<CardFlipdownVisual> _cardVisuals = [];

    /// Cards on each of the three lines, by how many there are.
    private static readonly int[][] cardParten = [[0, 0, 0], [0, 1, 0], [0, 2, 0], [0, 3, 0], [2, 2, 0], [2, 3, 0], [2, 2, 2], [2, 3, 2], [3, 3, 2], [3, 3, 3]];

    private readonly List<CardFlipdownVisual> cardEmergentList = [];
    private readonly float timeoutMessPopup = 12;
    private float timeout, delayCardEmergent, countdownNextCardEmergent, countdownAvailableClosePopup;
    private int nextCardEmergentIndex;
    private bool getServerResponse, readyToOpen, playingCardEmergentSequence, isRepeatRequest, isPopupClosed;
    private CardPackType _packType;
    private string _uid = "";
    private Action? requestAction;
    private OpenedPack? _pack;

    private static GameSingleton Game => GameSingleton.Instance;
    private static Vector2 Mouth => new(360, NightLane.Y(Alley.Ground - 150));

    public void InitData(CardPackType cardPackType, Action? requestAction, BasePopupType type)
    {
        (_packType, this.requestAction, _uid) = (cardPackType, requestAction, Game.CurrentTimePackUID ?? "");
        Init(type);
        SetPopupPriority(PopupPriorityEnum.High, -100);
        timeout = PlatformServicesProvider.Instance.RemoteConfigService?.GetIntValue(MarketingConfig.KEY_TIMEOUT_OPEN_CARD_PACK) is { } seconds and > 0 ? seconds : UsualTimeout;
        OpenPopup(addDarkBgCover: true, bgCoverAlpha: 200, allowClickUnderCover: false, isStack: true);
    }

    /// The contents are here already.
    public void ForceInitData(OpenedPack pack) => Show(pack);

    public override void OpenPopup(bool addDarkBgCover, float bgCoverAlpha, bool allowClickUnderCover, bool isStack)
    {
        CacheTool.isOpenCardPack = true;
        (isPopupClosed, getServerResponse, readyToOpen, playingCardEmergentSequence, _pack) = (false, false, false, false, null);
        base.OpenPopup(addDarkBgCover, bgCoverAlpha, allowClickUnderCover, isStack);
        RectTransform.Stretch();
        lane.Sleep();
        foreach (var card in _cardVisuals) card.Owner.SetActive(false);
        foreach (var thing in new[] { btnConfirm, bonusGroup, lagIndicator, whiteFlashFX.Owner }) thing.SetActive(false);
        (felt.Color, packVisual.Transform.LocalScale, packVisual.RectTransform.AnchoredPosition) = (Color.White, Vector3.One, new(360, NightLane.Y(Alley.Ground)));
        packVisual.Show(_packType);
        packVisual.Hop();
        MessageBus.Subscribe<PackDataResponseFromServer>(OnGetPackDataFromServer).AddTo(_disposable);
        MessageBus.Subscribe<ResponseClaimAdReward>(_ => OnResponseClaimAdReward()).AddTo(_disposable);
        MessageBus.Publish(new PendingRefreshUi(CurrencyType.None, isPending: true, isForcePending: true));
        if (requestAction is not null) RequestOpenPack();
        MessageBus.Publish(new RequestScreenFadeOut(0.2f));
    }

    /// A tap anywhere: the next card comes at once, and when all hang the popup closes.
    public void AutoFlipupCard()
    {
        if (!readyToOpen) return;
        if (playingCardEmergentSequence)
        {
            countdownNextCardEmergent = 0;
            return;
        }
        if (countdownAvailableClosePopup <= 0) ClosePopup();
    }

    /// Whoever presses the button means it; only taps anywhere may come too early.
    public void TakeHome()
    {
        countdownAvailableClosePopup = 0;
        AutoFlipupCard();
    }

    public override void OnBackPressed() => AutoFlipupCard();

    public void ClaimBonus()
    {
        bonusGroup.SetActive(false);
        countdownAvailableClosePopup = 1;
        Game.AdManager.PlayRewardAd(RewardType.ExtraCard);
    }

    public override void ClosePopup()
    {
        if (isPopupClosed) return;
        isPopupClosed = true;
        _pack?.PutAway();
        MessageBus.Publish(new RequestScreenFadeIn());
        Timers.AfterSeconds(0.1f, () =>
        {
            base.ClosePopup();
            if (GameSceneLoader.Instance.currentScene != SceneName.Gameplay) MessageBus.Publish(new RequestScreenFadeOut(0.2f));
            MessageBus.Publish(new PendingRefreshUi(CurrencyType.Gem));
            MessageBus.Publish(new PendingRefreshUi(CurrencyType.Gold));
            MessageBus.Publish(new OnPopupCardPackClose());
        }).AddTo(_disposable);
    }

    /// Also when the game is loaded anew: then nobody goes on as if the pack had been shown.
    internal override void EndShowing()
    {
        base.EndShowing();
        CacheTool.isOpenCardPack = isRepeatRequest = false;
    }

    private void RequestOpenPack()
    {
        isRepeatRequest = true;
        Run(RepeatRequest());
        Report.Send(GameAnalyticsEvent.OpenCardPack, Status(OpenPackStatus.Request));
        Run(WaitForAnswer());
    }

    private IEnumerator RepeatRequest()
    {
        while (isRepeatRequest)
        {
            // Others may have asked for something meanwhile.
            Game.CurrentTimePackUID = _uid;
            LogMessage.Log("Repeat Request To Server! " + _uid);
            requestAction?.Invoke();
            yield return Wait.Seconds(RepeatSeconds);
        }
    }

    private IEnumerator WaitForAnswer()
    {
        yield return Wait.Seconds(timeout);
        if (getServerResponse) yield break;
        lagIndicator.SetActive(true);
        Report.Send(GameAnalyticsEvent.core_pack_end_game, Report.Text(pack_name, _packType), Report.Text(result, OpenPackStatus.TimeOut), Report.Whole(database_version, CacheTool.serverVersionInt),
            Report.Mode, Report.Gameplay, Report.HighestArenaNumber, Report.Arena, Report.GameStage, Report.Score);
        Report.Send(GameAnalyticsEvent.OpenCardPack, Status(OpenPackStatus.TimeOut));
        yield return Wait.Seconds(timeoutMessPopup);
        if (getServerResponse) yield break;
        lagIndicator.SetActive(false);
        PopupManager.Instance.ShowErrorPackResponsePopup(Ui.Local("DESC_TIMEOUT_OPEN_CARD_PACK"), GameSceneLoader.Instance.BackToFirstScene);
    }

    private static GameAnalyticsParamsMixed[] Status(OpenPackStatus status) =>
        [Report.Text(request_type, Game.ReadWriteDataSetting.cacheShowCardPackPopup?.requestType ?? RequestType.Nothing), Report.Text(open_pack_status, status)];

    /// Answers that name another pack are for somebody else.
    private void OnGetPackDataFromServer(PackDataResponseFromServer answer)
    {
        if (getServerResponse || (answer.currentTimePackUID != "" && requestAction is not null && answer.currentTimePackUID != _uid)) return;
        Show(OpenedPack.Take(answer));
        Report.Send(GameAnalyticsEvent.OpenCardPack, Status(OpenPackStatus.Success));
    }

    private void Show(OpenedPack pack)
    {
        (getServerResponse, isRepeatRequest, _pack) = (true, false, pack);
        lagIndicator.SetActive(false);
        PopupManager.Instance.HideErrorPackResponsePopup();
        Run(Open(pack));
    }

    /// It stops dead, somebody lifts the lid from inside, and the light tells how good it will be.
    private IEnumerator Open(OpenedPack pack)
    {
        NightLane.Paint(pack.Entries.SelectMany(entry => (string[])(entry.Type == CardType.CardUnit
            ? ["GUI/Alley/Back_" + entry.Rarity, "GUI/CardFrames/Rectangle_" + entry.Rarity, "GUI/Troop-Rectangle-Avatar/card_" + entry.CardId]
            : ["GUI/Alley/Back_Common", "GUI/Alley/Paper_" + entry.Type])));
        var best = pack.Entries.Count == 0 ? Rarity.Common : pack.Entries.Max(entry => entry.Rarity);
        yield return Wait.Until(() => packVisual.IsReady);
        packVisual.Stand();
        yield return Wait.Seconds(0.15f);
        packVisual.Tremble();
        Game.SoundToolManager.PlayEffect("lantern");
        lane.Wake(2);
        lane.Shine(Glow(best), Alley.Ground - 130, 0.9f, Suspense);
        packVisual.Transform.ScaleTo(new Vector3(1.12f, 1.06f, 1), Suspense - 0.15f).Eased(Ease.InQuad).Named(this);
        yield return Wait.Seconds(Suspense - 0.27f);
        // It gulps, and bursts.
        packVisual.Transform.ScaleTo(new Vector3(1.26f, 0.74f, 1), 0.12f).Eased(Ease.OutQuad).Named(this);
        yield return Wait.Seconds(0.12f);
        Game.SoundToolManager.PlaySound(SoundId.UI_CardPack_Open);
        packVisual.Open();
        packVisual.Transform.ScaleTo(new Vector3(0.9f, 1.3f, 1), 0.14f).Eased(Ease.OutQuad).Named(this).OnComplete(() => packVisual.Transform.ScaleTo(0.78f, 0.4f).Eased(Ease.OutBack).Named(this));
        packVisual.Transform.PunchPosition(new(0, 60, 0), 0.5f, 1).Named(this);
        yield return Wait.Seconds(0.2f);
        Flash(0.95f);
        lane.Dim(0.6f);
        lane.ThrowLines(() => Game.SoundToolManager.PlayEffect("card-drop"));
        ShowCards(pack.Entries);
    }

    private void ShowCards(List<PackEntry> entries)
    {
        readyToOpen = true;
        cardEmergentList.Clear();
        if (entries.Count > _cardVisuals.Count) LogMessage.LogError("cardVisuals error!");
        var rows = cardParten[Math.Min(entries.Count, _cardVisuals.Count)];
        for (var (row, i) = (0, 0); row < rows.Length; row++)
            for (var place = 0; place < rows[row]; place++, i++)
            {
                _cardVisuals[i].InitData(entries[i], 360 + (place - (rows[row] - 1) / 2f) * 168, Alley.Lines[row]);
                cardEmergentList.Add(_cardVisuals[i]);
            }
        Reveal(1.1f, 0.5f);
    }

    private void Reveal(float delay, float first) =>
        (delayCardEmergent, countdownNextCardEmergent, nextCardEmergentIndex, playingCardEmergentSequence) = (delay, first, 0, true);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!playingCardEmergentSequence)
        {
            if (countdownAvailableClosePopup > 0) countdownAvailableClosePopup -= Time.Delta;
            return;
        }
        countdownNextCardEmergent -= Time.Delta;
        if (countdownNextCardEmergent > 0) return;
        if (nextCardEmergentIndex > 0) Settle(cardEmergentList[nextCardEmergentIndex - 1]);
        if (nextCardEmergentIndex >= cardEmergentList.Count)
        {
            (playingCardEmergentSequence, countdownAvailableClosePopup) = (false, AfterLast);
            ShowWayHome();
            return;
        }
        var card = cardEmergentList[nextCardEmergentIndex++];
        if (card.IsPrecious)
        {
            lane.FadeWash(0.25f, 0.4f, card.Owner);
            lane.Shine(Glow(card.Entry.Rarity), 510, 1, 1.1f);
        }
        // Light in the pack gives good ones away before they turn.
        else if (card.Entry.Rarity > Rarity.Common) lane.Shine(Glow(card.Entry.Rarity), Alley.Ground - 130, card.Entry.Rarity == Rarity.Rare ? 0.35f : 0.7f, 0.2f);
        packVisual.Transform.PunchScale(new(0.06f, -0.08f, 0), 0.25f, 2).Named(this);
        card.PlayCardEmergentSequence(Mouth, OnFlipUp);
        countdownNextCardEmergent = card.IsPrecious ? PreciousSeconds : nextCardEmergentIndex == cardEmergentList.Count ? delayCardEmergent + 0.3f : delayCardEmergent;
    }

    /// The next one is due: whatever the last one still did is over.
    private void Settle(CardFlipdownVisual card)
    {
        if (!card.IsFlipedUp) card.Finish(OnFlipUp);
        if (!card.IsPrecious) return;
        card.HangUp();
        lane.FadeWash(1, 0.25f);
        lane.Dim(0.4f);
    }

    private void OnFlipUp(CardFlipdownVisual card)
    {
        var rarity = card.Entry.Rarity;
        lane.Wake(rarity switch { Rarity.Common => 2, Rarity.Rare => 3, Rarity.Epic => 4, _ => 6 });
        if (rarity >= Rarity.Epic) lane.Cheer(card.IsPrecious ? 2.6f : 1);
        if (rarity > Rarity.Common)
        {
            stitches.Transform.Position = card.Heart;
            stitches.StartColor = Glow(rarity);
            stitches.StartSize = new(card.IsPrecious ? 2 : rarity == Rarity.Epic ? 1.3f : 1);
            stitches.Play();
        }
        if (!card.IsPrecious)
        {
            lane.Dim(0.6f);
            return;
        }
        Flash(0.7f);
        confetti.Play();
    }

    private void ShowWayHome()
    {
        btnConfirm.SetActive(true);
        btnConfirm.RectTransform.AnchoredPosition = new(360, -90);
        btnConfirm.RectTransform.MoveAnchoredYTo(82, 0.24f).Eased(Ease.OutBack).Named(this);
        Game.SoundToolManager.PlaySound(SoundId.UI_Click_Tab);
        felt.FadeTo(0, 0.2f).Named(this);
        var hasBonus = _pack is { Bonus.Count: > 0 } && CacheTool.videoRewardLocalData.IsFeatureAvailable(RewardType.ExtraCard);
        packVisual.Transform.ScaleTo(0.6f, 0.3f).Named(this);
        packVisual.RectTransform.MoveAnchoredTo(new(hasBonus ? 176 : 360, NightLane.Y(1100)), 0.3f).Eased(Ease.OutBack).Named(this);
        bonusGroup.SetActive(hasBonus);
        if (!hasBonus) return;
        var first = _pack!.Bonus[0];
        Report.Video(GameAnalyticsEvent.shop_offer_ad, first.cardType, first.quantity, RewardType.ExtraCard);
        bonusBack.Sprite = Resources.Load<Sprite>("GUI/Alley/Back_" + (Game.GameConfigManager.GetCardConfigData(first.unitId)?.RARITY ?? Rarity.Common));
        bonusGroup.Find("Gain")!.GetInChildren<Label>(true)!.Text = $"+{first.quantity}";
        bonusGroup.Find("New", true)!.SetActive(!Game.CardManager.IsCardOwned(first.unitId));
        bonusGroup.Transform.PunchScale(new(0, 0.1f, 0), 0.2f).Named(this);
    }

    /// The last line makes room.
    private void OnResponseClaimAdReward()
    {
        if (_pack is not { Bonus.Count: > 0 }) return;
        Report.Video(GameAnalyticsEvent.shop_rewarded_ad, _pack.Bonus[0].cardType, _pack.Bonus[0].quantity, RewardType.ExtraCard);
        var entries = _pack.TakeBonus();
        countdownAvailableClosePopup = 0.85f + BonusDelay;
        btnConfirm.SetActive(false);
        Timers.AfterSeconds(0.85f, () =>
        {
            var free = _cardVisuals.Count - entries.Count;
            cardEmergentList.Clear();
            for (var i = 0; i < entries.Count; i++)
            {
                _cardVisuals[free + i].InitData(entries[i], 360 + (i - (entries.Count - 1) / 2f) * 168, Alley.Lines[2]);
                cardEmergentList.Add(_cardVisuals[free + i]);
            }
            foreach (var card in _cardVisuals.Take(free).Where(card => card.Owner.ActiveSelf && card.HangsOn(Alley.Lines[2]))) card.Owner.SetActive(false);
            Reveal(BonusDelay, 0);
        }).AddTo(_disposable);
    }

    private void Flash(float strength)
    {
        whiteFlashFX.Owner.SetActive(true);
        Tweens.Kill(whiteFlashFX);
        whiteFlashFX.Color = Color.White.Faded(strength);
        whiteFlashFX.FadeTo(0, 0.25f).OnComplete(() => whiteFlashFX.Owner.SetActive(false));
    }

    private static Color Glow(Rarity rarity) => Color.Hex(rarity switch { Rarity.Common => "#FFD9A0", Rarity.Rare => "#5EE08A", Rarity.Epic => "#B07CF5", Rarity.Legendary => "#FFC94A", _ => "#38E0CC" });

    protected override void OnDisabled() => Tweens.Kill(this);
}
