using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Battle;

/// Looks for an opponent until one is found, the player has enough, or the time is up.
public sealed class SearchPopup : AnimatedPopup
{
    private const float Timeout = 20, CoverAlpha = 200;
    private const float MusicAfter = 4, SuppliesAfter = 0.3f;
    private const int TooCloseToMaintenance = 4;
    private const float BetweenLooks = 1, LeaveSeconds = 0.2f;

    public Button cancelButton = null!;
    public SetTextBlock cancelText = null!;
    public TipText tipText = null!;

    private float timeoutCountdown, checkConnectionCountdown;
    private bool isWaitingResponse;

    private static GameSingleton Game => GameSingleton.Instance;

    /// Home stays behind it, and what lies on it only fades.
    public SearchPopup()
    {
        (popinPunchValue, popoutScaleValue) = (Vector3.Zero, Vector3.One);
        (popoutDuration, delayClosePopup) = (LeaveSeconds, LeaveSeconds);
    }

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        OpenPopup(bgCoverAlpha: CoverAlpha);
        RectTransform.Stretch();
        Activity.Now.IsMatching = true;
        (cancelButton.Interactable, isWaitingResponse, timeoutCountdown, checkConnectionCountdown) = (true, false, Timeout, BetweenLooks);
        cancelText.Set(Ui.Local("TITLE_Cancel"));
        MessageBus.Subscribe<ServerStatusDataTrigger>(OnReceiveServerStatusData).AddTo(_disposable);
        MessageBus.Subscribe<PushBackToFirstSceneEvent>(_ => timeoutCountdown = float.PositiveInfinity).AddTo(_disposable);
        tipText.Set();
        // Those who jump on the next page come with it.
        foreach (var card in PrepareTemplate.Troupe) Resources.LoadInBackground<FigureSheet>(GamePictures.Stage(card));
        CallAfter(SuppliesAfter, BattleSupplies.OrderOwn);
        // Most have found somebody by then.
        CallAfter(MusicAfter, () => Game.SoundToolManager.PlayMusic(SoundId.Music_Bg_FindMatch));
        Report.Send(GameAnalyticsEvent.general_find_match_screen);
        MessageBus.Publish(new SendRequest_ForceCancel());
    }

    public override void OnBackPressed() => OnCancelButtonClicked();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsClosing) return;
        // Nobody is found or missed while the line is lost. It comes back, or the sign over it leads to the start.
        if (TCPServer.Existing is not { peer: not null, isConnect: false }) timeoutCountdown -= Time.Delta;
        if (timeoutCountdown <= 0) MessageBus.Publish(new ServerStatusDataTrigger(EventCode.TimeoutFindingOpponent));
        checkConnectionCountdown -= Time.Delta;
        if (checkConnectionCountdown > 0) return;
        checkConnectionCountdown = BetweenLooks;
        CheckMaintenance();
    }

    public void OnCancelButtonClicked()
    {
        if (isWaitingResponse) return;
        (cancelButton.Interactable, isWaitingResponse) = (false, true);
        cancelText.Set(Ui.Local("TITLE_Canceling"));
        MessageBus.Publish(new RequestCancelFindMatch());
    }

    public void OnReceiveServerStatusData(ServerStatusDataTrigger status)
    {
        switch (status.eventCode)
        {
            case EventCode.TableInfo:
                LogMessage.Log(">>>>Opponent found");
                PopupManager.Instance.ShowPopup(PopupType.PrepareBattlePopup);
                Game.SoundToolManager.PlaySound(SoundId.UI_FindMatch_Success);
                FallSilent();
                ClosePopup();
                break;
            case EventCode.UserCancelMatching:
                LogMessage.Log(">>>>User cancel find match, back to home");
                GiveUp();
                break;
            case EventCode.TimeoutFindingOpponent:
                LogMessage.Log("server cannot find opponent, back to home");
                // The server may still be looking.
                if (!isWaitingResponse) MessageBus.Publish(new RequestCancelFindMatch());
                Toast.Warn("TITLE_NO_OPPONENT");
                GiveUp(() => MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene)));
                break;
        }
    }

    /// A battle would not be over before the server goes.
    private void CheckMaintenance()
    {
        var minutes = TCPServer.Existing?.timeMaintenance ?? TCPServer.NoMaintenance;
        if (!IsOpen || minutes > TooCloseToMaintenance) return;
        Toast.Warn("MESSAGE_MAINTENANCE", minutes);
        MessageBus.Publish(new RequestCancelFindMatch());
        GiveUp();
    }

    /// Home was in sight all the time: it only gets bright again, unless it is built anew unseen.
    private void GiveUp(Action? unseen = null)
    {
        Activity.Now.IsMatching = false;
        Game.SoundToolManager.PlaySceneMusic();
        FallSilent();
        if (unseen is null) ClosePopup();
        else CloseInTheDark(unseen);
    }

    /// While it goes nothing is heard or asked any more.
    private void FallSilent()
    {
        _disposable.Clear();
        StopRoutines();
        isWaitingResponse = true;
    }
}
