using Quarvel.Client.App;

namespace Quarvel.Client.Net;

/// What this room adds to the hubs that everybody uses.
public static class NetExtras
{
    private static readonly PerRun<ServerPlayerBriefData> Mine = new(() => new()), Opponents = new(() => new());

    extension(GameSingleton game)
    {
        public TutorialManager TutorialManager => Run.Get<TutorialManager>();
    }

    extension(CacheTool)
    {
        public static ref ServerPlayerBriefData myData => ref Mine.Value;

        /// In the coming or running battle.
        public static ref ServerPlayerBriefData opponentData => ref Opponents.Value;

        public static TutorialLocalData tutorialLocalData => Run.Get<TutorialLocalData>();
        public static CasualModeLocalData casualModeLocalData => Run.Get<CasualModeLocalData>();

        public static bool IsPlayerInforAvailable() => CacheTool.myData is not null && CacheTool.opponentData is not null;
    }
}
