/*
 * Greets both players while the battle starts, in three phases: the signs slide in, the swords
 * cross, the signs leave. Online, Init sends READY until the server reports StartBattle, which
 * starts phase 0; offline, phase 0 starts at once and the bot is readied in phase 1. The first
 * snapshot of this battle starts phase 2 and so the closing. Failures end in StopSendReadyCommand,
 * which leaves for another scene. The flags and readyTimeoutCountdown link these routines and must
 * be reset for each showing.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Battle;

/// Two players meet. Behind it the battle gets ready; its first snapshot ends the greeting.
public sealed class GameIntroducePopup : BasePopup
{
    private const float CoverAlpha = 50, BesideScreen = 640;
    private const float ReadyStep = 0.5f, ReadyTimeout = 15, StartTimeout = 20, StreamStep = 4, EndOnItsWay = 0.5f;

    // Pieces of the template
    public PlayerIntroUI player0Infor = null!, player1Infor = null!;
    public Image hall0 = null!, hall1 = null!;
    public RectTransform player0Transform = null!, player1Transform = null!;
    public Vector2 startPos0, showPos0, endPos0, startPos1, showPos1, endPos1;
    public SceneObject swordIcon = null!;
    public float delayTime = 0.5f, timeToShow = 0.5f, cameraZoomValue = 5.5f;

    private bool gotSnapshot, startBattleFlag, applicationOutOfFocus;
    /// <summary>
    /// Seconds left for both waiting for the internet and sending READY; a value of -1 ends the
    /// sending.
    /// </summary>
    private float readyTimeoutCountdown;
    /// <summary>
    /// Offline it isn't set before phase 1, so a failure in Prepare may find it null.
    /// </summary>
    private Routine? ready;

    private static bool IsOffline => BattleSetup.Now.IsOffline;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        OpenPopup(bgCoverAlpha: CoverAlpha);
        RectTransform.Stretch();
        (gotSnapshot, startBattleFlag, applicationOutOfFocus, readyTimeoutCountdown) = (false, false, false, ReadyTimeout);
        InitPlayersInfor();
        RaiseHalls();
        // Needs the start positions that RaiseHalls has just worked out.
        ResetPhase();
        MessageBus.Subscribe<SnapShootDataEvent>(OnGetSnapShotData).AddTo(_disposable);
        MessageBus.Subscribe<ServerStatusDataTrigger>(OnServerStatusChange).AddTo(_disposable);
        MessageBus.Subscribe<PushBackToFirstSceneEvent>(_ => StopRoutines()).AddTo(_disposable);
        Report.Send(GameAnalyticsEvent.general_gameplay_screen);
        if (!IsOffline) ready = Run(SendReadyCommand());
        else if (TryOffline(TutorialAndOfflineSystem.Instance.Prepare)) PlayPhase0();
    }

    public override bool NeedOpenSound() => false;
    public override bool NeedCloseSound() => false;

    /// There is no way back.
    public override void OnBackPressed() { }

    public void InitPlayersInfor()
    {
        Introduce(player0Infor, Player.Me);
        Introduce(player1Infor, BattleSetup.Now.Opponent);
    }

    /// Each kind of battle has its own. However long they are, nobody sees them before they come.
    private void RaiseHalls()
    {
        foreach (var (hall, side) in new[] { (hall0, CastleSide.Ally), (hall1, CastleSide.Enemy) })
        {
            hall.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetCastleSprite(BattleSetup.Now.Mode, side, false);
            hall.SetNativeSize();
        }
        // Half the scaled width keeps the whole hall beyond the edge: 400 wide at scale 1 gives
        // 840. Each sign leaves on the side where the other came in.
        var outside = BesideScreen + hall0.RectTransform.SizeDelta.X * hall0.Transform.LocalScale.X / 2;
        (startPos0, endPos0) = (showPos0 with { X = -outside }, showPos0 with { X = outside });
        (startPos1, endPos1) = (showPos1 with { X = outside }, showPos1 with { X = -outside });
    }

    public void ResetPhase()
    {
        (player0Transform.AnchoredPosition, player1Transform.AnchoredPosition) = (startPos0, startPos1);
        foreach (var player in new[] { player0Infor, player1Infor }) player.hero?.Owner.SetActive(false);
        swordIcon.SetActive(false);
    }

    /// <summary>
    /// Pausing and resuming both set it, and it holds until the next Init; the camera zooms that
    /// follow are left out.
    /// </summary>
    protected override void OnPause(bool paused) => applicationOutOfFocus = true;

    protected override void OnDisabled()
    {
        Tweens.Kill(player0Transform);
        Tweens.Kill(player1Transform);
    }

    /// They come in from both sides.
    public void PlayPhase0()
    {
        LogMessage.Log("play phase 0!");
        if (!applicationOutOfFocus) GameplayCamera.Instance.ZoomIn(cameraZoomValue, timeToShow);
        GameplayCamera.Instance.TurnOnFog(false);
        player0Infor.ShowHero(isAlly: true);
        // Offline the bot's hero isn't chosen yet; SendReadyCommand shows it after ProcessSystem.
        if (!IsOffline) player1Infor.ShowHero(isAlly: false);
        // Both moves last equally long, so one of them is enough to lead on; a second callback
        // would start phase 1 twice.
        Move(player0Transform, showPos0).OnComplete(PlayPhase1);
        Move(player1Transform, showPos1);
    }

    /// Their tools cross.
    public void PlayPhase1()
    {
        LogMessage.Log("play phase 1!");
        swordIcon.SetActive(true);
        swordIcon.Transform.LocalScale = new(2.2f);
        swordIcon.Transform.ScaleTo(1, 0.18f).Eased(Ease.InQuad);
        GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_Introduce_Sword);
        // Online, READY has been answered by now, so only the snapshots are still awaited.
        if (IsOffline) ready = Run(SendReadyCommand());
        else CallAfter(1, CheckUDPConnectionAfterPhase1);
    }

    /// They go, and the field is theirs.
    public IEnumerator PlayPhase2()
    {
        yield return Wait.Seconds(0.5f);
        LogMessage.Log("play phase 2!");
        swordIcon.SetActive(false);
        ScreenCover.Instance.Brighten(RectTransform);
        if (!applicationOutOfFocus) GameplayCamera.Instance.ZoomOut(timeToShow);
        GameplayCamera.Instance.TurnOnFog(true);
        GameplayUIRoot.Instance.ControlPopup.ShowGameControlUI();
        Move(player0Transform, endPos0).OnComplete(Phase2Complete);
        Move(player1Transform, endPos1);
    }

    public void Phase2Complete()
    {
        LogMessage.Log("play phase 2 complete!");
        ClosePopup();
    }

    private IEnumerator SendReadyCommand()
    {
        if (IsOffline)
        {
            yield return Wait.Seconds(delayTime);
            // Whom the bot has chosen is painted by now.
            if (TryOffline(TutorialAndOfflineSystem.Instance.ProcessSystem)) player1Infor.ShowHero(isAlly: false);
            yield break;
        }
        LogMessage.Log(">>>>>Start trying to send READY to server");
        // Polls twice a second. The time is shared with the sending below: 4 seconds without
        // internet leave 11, enough for 22 READY messages; after 15 the attempt is given up.
        for (; !GameInternetConnection.IsInternetAvailable(true); readyTimeoutCountdown -= ReadyStep)
        {
            if (readyTimeoutCountdown <= 0)
            {
                Run(StopSendReadyCommand("TITLE_BATTLE_NO_INTERNET"));
                yield break;
            }
            yield return Wait.Seconds(ReadyStep);
        }
        // Counts from the first READY. Sending ends after 15 seconds at the latest, so a late
        // answer has at least 5 more.
        CallAfter(StartTimeout, () =>
        {
            if (!startBattleFlag) Run(StopSendReadyCommand("TITLE_BATTLE_NO_ANSWER"));
        });
        // StartBattle or a snapshot sets the countdown to -1, and the loop ends after the wait it
        // is in.
        for (; readyTimeoutCountdown > 0; readyTimeoutCountdown -= ReadyStep)
        {
            LogMessage.Log("Send READY to server");
            MessageBus.Publish(new RequestReadyBattle());
            yield return Wait.Seconds(ReadyStep);
        }
    }

    /// Without a bot that can play there is nothing to wait for.
    private bool TryOffline(Action step)
    {
        // Catches whatever the step throws, leaves for the lobby and answers false, so that the
        // caller doesn't go on with the show.
        try
        {
            step();
            return true;
        }
        catch (Exception failure)
        {
            LogMessage.LogError(failure.ToString());
            Run(StopSendReadyCommand("TITLE_BATTLE_FAILED", SceneName.LobbyScene));
            return false;
        }
    }

    /// Asks again while no snapshot comes, and gives up when none ever does.
    private void CheckUDPConnectionAfterPhase1() => Run(AwaitSnapshots());

    private IEnumerator AwaitSnapshots()
    {
        // Asks at 0, 4, 8, 12 and 16 seconds and gives up at 20; the check after the loop covers a
        // snapshot that came in the last wait.
        for (var waited = 0f; waited < StartTimeout; waited += StreamStep)
        {
            if (gotSnapshot) yield break;
            MessageBus.Publish(new RequestReconnectBattle());
            yield return Wait.Seconds(StreamStep);
        }
        if (!gotSnapshot) Run(StopSendReadyCommand("TITLE_BATTLE_NO_ANSWER"));
    }

    /// <summary>
    /// Must run as a routine of its own: it stops ready, which may be the very routine that started
    /// it, and still has to wait a second and change the scene.
    /// </summary>
    private IEnumerator StopSendReadyCommand(string reason, SceneName leadsTo = SceneName.FirstScene)
    {
        ready?.Stop();
        LogMessage.Log(reason);
        Toast.Warn(reason);
        yield return Wait.Seconds(1);
        MessageBus.Publish(new PrepareBattlefieldData(PrepareBattlefieldEvent.ClosePopup));
        Activity.Now.IsMatching = false;
        if (leadsTo == SceneName.FirstScene) GameSceneLoader.Instance.BackToFirstScene();
        else MessageBus.Publish(new LoadSceneEvent(leadsTo));
    }

    public void OnServerStatusChange(ServerStatusDataTrigger status)
    {
        if (status.eventCode == EventCode.StartBattle)
        {
            (startBattleFlag, readyTimeoutCountdown) = (true, -1);
            MessageBus.Publish(new PrepareBattlefieldData(PrepareBattlefieldEvent.ClosePopup));
            // If a snapshot was faster, phase 2 is already under way and the signs must not come
            // in again.
            if (!gotSnapshot) PlayPhase0();
        }
        else if (CancelledBattle.IsToldBy(status.eventCode))
        {
            ready?.Stop();
            // A battle that has just ended has no table any more either, and its end may come a little later.
            CallAfter(EndOnItsWay, () =>
            {
                // A snapshot within this half second shows that the battle runs after all, and the
                // cancellation is ignored.
                if (!gotSnapshot) Run(StopSendReadyCommand(CancelledBattle.Reason(status.eventCode), SceneName.LobbyScene));
            });
        }
    }

    public void OnGetSnapShotData(SnapShootDataEvent snapshot)
    {
        // Only the first counts: a second would run phase 2 again and raise Playcount twice for
        // one battle.
        if (TestConfig.Instance.TestConnectionSuck || gotSnapshot || !snapshot.IsOfThisBattle) return;
        (gotSnapshot, startBattleFlag, readyTimeoutCountdown) = (true, true, -1);
        Run(PlayPhase2());
        MessageBus.Publish(new PrepareBattlefieldData(PrepareBattlefieldEvent.ClosePopup));
        Preferences.SetInt("Playcount", Preferences.GetInt("Playcount") + 1);
    }

    private static void Introduce(PlayerIntroUI sign, ServerPlayerBriefData player) =>
        sign.Init(player.username ?? "", $"<sprite=1> {player.trophy:N0}", player.countryCode, player.playerAvatarData);

    private Tween Move(RectTransform sign, Vector2 to)
    {
        // Two tweens on one sign would pull it to different places.
        Tweens.Kill(sign);
        return sign.MoveAnchoredTo(to, timeToShow).Eased(Ease.OutCubic);
    }
}
