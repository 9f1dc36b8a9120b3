using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A battle that doesn't take place after all.
public static class CancelledBattle
{
    /// Either the opponent never came, or this game was too slow.
    public static bool IsToldBy(EventCode code) => code is EventCode.CancelBattleAfterLackReady or EventCode.TableDestroy;

    public static string Reason(EventCode code) => code == EventCode.TableDestroy ? "TITLE_BATTLE_TOO_SLOW" : "TITLE_BATTLE_OPPONENT_LEFT";

    public static void GoHome(EventCode code)
    {
        Activity.Now.IsMatching = false;
        Toast.Warn(Reason(code));
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }

    /// Its server died, and another one says so. Home tells the player that it counts for nobody.
    public static void BreakOff()
    {
        Activity.Now.IsMatching = false;
        BrokenBattle.Leave();
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }
}
