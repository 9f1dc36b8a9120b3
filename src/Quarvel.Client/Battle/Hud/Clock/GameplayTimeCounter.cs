using System.Globalization;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// Turns the shown snapshot into time and phases. It never counts by itself.
public sealed class GameplayTimeCounter : Component
{
    private const string userTimeTemp = "WHEN_USER_LEAVE_GAME";
    private const int LongestAbsence = 300;
    private const float MostSeconds = 99999;

    private readonly GameplayPhaseData phaseData = new();
    private GameplayTimeData timeData;
    private GameContext gameContext = null!;

    protected override void OnStart()
    {
        gameContext = Contexts.sharedInstance.game;
        ResetData();
        DispatchTimeChangeEvent();
        DispatchPhaseChangeEvent();
    }

    public void ResetData()
    {
        timeData = default;
        phaseData.currentPhase = phaseData.lastPhase = GamePhases.EarlyGame;
        GameSingleton.Instance.CurrentGamePhase = 0;
        Preferences.SetString(userTimeTemp, "");
    }

    protected override void OnUpdate()
    {
        if (!gameContext.hasGameFrame) return;
        var frame = gameContext.gameFrame.value;
        var seconds = GameTime.GetCurrentTimeSecondByFrameID(frame);
        timeData = new(frame, seconds, Math.Clamp(GameTime.GetTotalTimeSecond() - seconds, 0, MostSeconds));
        DispatchTimeChangeEvent();

        phaseData.currentPhase = GameTime.GetCurrentGamePhase(seconds);
        if (phaseData.currentPhase == phaseData.lastPhase) return;
        DispatchPhaseChangeEvent();
        phaseData.lastPhase = phaseData.currentPhase;
    }

    public void DispatchTimeChangeEvent() => MessageBus.Publish(timeData);

    public void DispatchPhaseChangeEvent()
    {
        MessageBus.Publish(phaseData);
        GameSingleton.Instance.SoundToolManager.GrowBattleMusic(phaseData.currentPhase);
        if (phaseData.currentPhase == GamePhases.MidGame) Announce("TITLE_MANA_BOOST_1", NotificationIconType.ManaBoost_0);
        else if (phaseData.currentPhase == GamePhases.LateGame) Announce("TITLE_MANA_BOOST_2", NotificationIconType.ManaBoost_1);
    }

    /// Whoever was away too long starts anew, unless the battle is over or still comes over the line.
    protected override void OnPause(bool paused)
    {
        var now = GameTime.Now.ToString(CultureInfo.InvariantCulture);
        if (paused)
        {
            Preferences.SetString(userTimeTemp, GameTime.Stamp());
            LogMessage.Log("User come out at: " + now);
            return;
        }
        LogMessage.Log("User come back at: " + now);
        var left = Preferences.GetString(userTimeTemp);
        if (left == "") return;
        var away = GameTime.GetSecondSubtract(left);
        LogMessage.Log("User come back time span: " + away);
        if (away < LongestAbsence || gameContext.gameState.value > GameState.Playing || TCPServer.Instance.IsConnect()) return;
        GameSceneLoader.Instance.BackToFirstScene();
    }

    private static void Announce(string text, NotificationIconType icon) =>
        MessageBus.Publish(new ToastPopupData(Ui.Local(text), icon, true));
}
