using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Client.Tutorial;

namespace Quarvel.Client.Lobby;

/// What waits for the player in the lobby.
public sealed partial class LobbyEntry : PersistentSingleton<LobbyEntry>
{
    private const int NameStep = 99;
    private const float RepeatSeconds = 5;

    /// One budget for all lost packs of a run.
    private int repeatRequestTime = 6;

    private readonly Bag _subscriptions = new();
    private Routine? _entry, _asking, _result, _morning;

    private static ReadWriteDataSetting Settings => GameSingleton.Instance.ReadWriteDataSetting;
    private static Scheduler Tasks => MyCommonTiming.Instance.GetCommonTiming();
    private static bool IsInLobby => GameSceneLoader.Instance.currentScene == SceneName.LobbyScene;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Existing != this) return;
        MessageBus.Subscribe<OnLoadSceneCompleted>(loaded => EnterScene(loaded.currentScene)).AddTo(_subscriptions);
        MessageBus.Subscribe<PackDataResponseFromServer>(answer =>
        {
            // After a login the purse is told next. Otherwise the cards count at once: a login that comes behind them has them, too.
            if (answer.isCounted) Timers.AfterFrames(1, () => TakePack(answer));
            else TakePack(answer);
        }).AddTo(_subscriptions);
        MessageBus.Subscribe<CardPackPopupInfoCloseEvent>(left =>
        {
            if (IsInLobby && left.requestOpenCardPack && Gifts.Now.WonPack is { } won) OpenWonPack(won);
        }).AddTo(_subscriptions);
        MessageBus.Subscribe<ShowGifts>(_ => _areGiftsWanted = true).AddTo(_subscriptions);
        MessageBus.Subscribe<ResponseClaimAdReward>(_ => PopupManager.Instance.ShowVideoReward()).AddTo(_subscriptions);
        MessageBus.Subscribe<ShowSeasonResult>(_ =>
        {
            _result?.Stop();
            _result = Tasks.Run(ShowSeasonResult());
        }).AddTo(_subscriptions);
        // Who was busy when the season ended goes as soon as he is not.
        MessageBus.Subscribe<EventScreenClose>(_ => Timers.AfterFrames(1, SeasonLocalData.Now.GoWhenFree)).AddTo(_subscriptions);
        MessageBus.Subscribe<OnUserLevelUp>(_ => PopupManager.Instance.ShowUserLevelPopup(LevelPopupType.LevelUp)).AddTo(_subscriptions);
    }

    protected override void OnDestroyed() => _subscriptions.Dispose();

    private void EnterScene(SceneName scene)
    {
        if (scene is SceneName.LobbyScene or SceneName.Gameplay && GameSingleton.Instance.TutorialManager.BattleCount >= 2 && !LifetimeElement.Instance.IsCovered) LifetimeElement.Instance.ShowScreenFadeOut(0.5f);
        _entry?.Stop();
        _morning?.Stop();
        _isWonPackOffered = false;
        _entry = scene == SceneName.LobbyScene ? Tasks.Run(TaskAfterLoadLobbyScene()) : null;
    }

    /// Ends when the player has gone on.
    private IEnumerator TaskAfterLoadLobbyScene()
    {
        yield return Wait.Seconds(0.5f);
        if (!IsInLobby) yield break;
        if (!GameSingleton.Instance.TutorialManager.TutorialOver)
        {
            MessageBus.Publish(new OnChangeBattleRequest());
            if (!TutorialLocalData.Now.ConditionShowTutorialChangeName())
            {
                CheckPacks();
                yield break;
            }
            yield return Wait.While(() => TutorialViewController.Instance.IsTeaching);
            if (IsInLobby) TutorialViewController.Instance.StartStep(NameStep);
            yield break;
        }
        yield return Wait.Seconds(0.5f);
        if (!IsInLobby) yield break;
        MessageBus.Publish(new OnChangeBattleRequest());
        CheckPacks();
        _morning = Tasks.Run(BringNestAndNews());
    }

    /// A season's end and its pack come first.
    private IEnumerator BringNestAndNews()
    {
        yield return Wait.While(() => IsInLobby && (_result is { IsOver: false } || GameLoop.Find<SeasonResultPopup>() is { IsOpen: true } || Activity.Now.IsOpeningPack));
        if (!IsInLobby) yield break;
        if (DailyRewardLocalData.Now.ConditionAutoOpenPopup()) PopupManager.Instance.ShowDailyRewardPopup();
        BringNews();
    }

    /// After whatever the player is at, and after packs of his last visit. Who leaves before that sees it when he is back: each lobby asks for it.
    private IEnumerator ShowSeasonResult()
    {
        while (IsInLobby && (SeasonLocalData.IsPlayerBusy || _entry is not { IsOver: true } || _asking is { IsOver: false })) yield return null;
        if (IsInLobby && SeasonLocalData.Now.currentRewardStatus) PopupManager.Instance.ShowSeasonResultPopup();
    }

    /// The paper comes once, and is no news to somebody who has only just moved in.
    private static void BringNews()
    {
        if (!UserNewsLocalData.Now.ConditionShowNewsPopup()) return;
        if (Player.Me.GetMatchCount() > 0) PopupManager.Instance.ShowNewsPopup();
        else UserNewsLocalData.Now.SetUserNewsVersionLocal(GameSingleton.Instance.GameConfigManager.ConstantsConfig.Usernewsversion);
    }

    private void CheckPacks()
    {
        // One is being opened already.
        if (Activity.Now.IsOpeningPack) return;
        if (Gifts.Now.Next is { } gift) Show(gift);
        else
        {
            CheckCachedPack();
            OfferWonPack();
        }
    }

    private static void TakePack(PackDataResponseFromServer answer)
    {
        if (!OpenedPack.IsTaken(answer)) OpenedPack.Take(answer);
    }

    /// A pack that was asked for but never shown is asked for again.
    private void CheckCachedPack()
    {
        _asking?.Stop();
        if (Settings.cacheShowCardPackPopup is not { IsAwaited: true } record) return;
        _asking = Tasks.Run(RepeatRequestShowCachedPack(record));
        if (--record.liveTime < 1) SaveFiles.Delete(CacheShowCardPackPopup.SaveId);
    }

    private IEnumerator RepeatRequestShowCachedPack(CacheShowCardPackPopup record)
    {
        while (true)
        {
            RequestShowCachedPack(record);
            yield return Wait.Seconds(RepeatSeconds);
            if (repeatRequestTime <= 0 || record.isCollected) yield break;
            repeatRequestTime--;
        }
    }

    private void RequestShowCachedPack(CacheShowCardPackPopup record)
    {
        LogMessage.Log("Request Show Card Pack Again!");
        var id = GameSingleton.Instance.CurrentTimePackUID = record.currentTimePackUID;
        switch (record.requestType)
        {
            case RequestType.TimeLineRequest: MessageBus.Publish(new RequestRoadmapReward(record.roadmapRewardConfigData, id)); break;
            case RequestType.DailyRequest: MessageBus.Publish(new RequestClaimDailyReward(record.todayIndex, record.rewardType, id)); break;
            case RequestType.EndGameRequest: MessageBus.Publish(new RequestOpenCardPackEvent(!record.payMissingKeys, record.cardPackType, id)); break;
            case RequestType.MailRequest: MessageBus.Publish(new OnRequestClaimMessage(record.mailboxItemDataClient, id)); break;
            case RequestType.SeasonResultRequest: MessageBus.Publish(new RequestClaimSeasonReward(id)); break;
            case RequestType.QuestRequest: MessageBus.Publish(new RequestQuestReward(record.questID, id)); break;
            case RequestType.CasualModeRewardRequest: MessageBus.Publish(new RequestClaimGiantQuestReward(id)); break;
        }
    }
}
