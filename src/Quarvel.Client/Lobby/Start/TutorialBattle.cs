using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Lobby;

/// A battle to learn by: on this device, against a trainer.
internal static class TutorialBattle
{
    public static void Start()
    {
        var lessons = GameSingleton.Instance.TutorialManager;
        lessons.OnStartBatlle();
        BattleSetup.Coming = new()
        {
            Map = lessons.GetMapId(), IsOffline = true, IsAgainstBot = true,
            Bot = new(lessons.GetAiId()), Opponent = lessons.GetAiBriefData(GameplayGeneralVariables.GetRandomCountryCode()),
        };
        EndBattleInfo.Last = new();
        Tell(lessons.BattleCount);
        MessageBus.Publish(new LoadSceneEvent(SceneName.Gameplay));
    }

    private static void Tell(int battle)
    {
        Report.Send(GameAnalyticsEvent.progress_match_start, Report.Cup, Report.Opponent, Report.Arena, Report.PlayTime, Report.Whole(match_count, battle),
            Report.BattlesInMode, Report.Mode, Report.Gameplay, Report.HighestArenaNumber, Report.GameStage, Report.Score);
        // Where the report of the end has its result, this one says again what it is.
        var start = Report.Text(type, "Start");
        Report.Send(GameAnalyticsEvent.progress_tutorial_battle, Report.Text(tutorial_bot_name, BattleSetup.Now.Opponent.username ?? ""), start,
            Report.Whole(tutorial_bot_battle_index, battle), Report.Cup, start, Report.Whole(match_time, 0));
    }
}
