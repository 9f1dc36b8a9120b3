/*
 * Describe gathers the state of the line to the server, the accounts, the battle setup, the
 * lessons, the daily reward and the videos into one text. It reads its sources anew at each call
 * and keeps nothing, so a caller that wants fresh figures calls it again.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;

namespace Quarvel.Client.DevTools;

/// What can't be seen on any screen.
internal static class TestState
{
    public static string Describe()
    {
        var (lessons, stored, login) = (GameSingleton.Instance.TutorialManager, TutorialLocalData.Now, PlatformServicesProvider.Instance.gameLogin);
        var (line, battle, videos) = (ServerLine.Now, BattleSetup.Now, VideoRewardLocalData.Now);
        // Without a login both account answers stay blank, as null prints nothing. The week is a
        // whole division: day 6 falls in week 0, day 7 in week 1. A last video that is null or
        // empty reads "Empty".
        return $"""
            Server {line.Address}: {(line.IsLoggedIn ? $"{line.Ping} ms" : "not signed in")}
            Games account: {login?.IsLoggedIn_GamesService()}, friends' account: {login?.IsLoggedIn_Social()}

            Game Play Mode = {battle.Mode}
            Game Mode = {battle.GameMode}
            FOW enable = {battle.HasFog}

            Lessons {lessons.GetMode()}: battle {lessons.BattleCount}, step {stored.GetTutorialStepPassed()}, index {stored.GetTutorialBattleIndex()}, {(lessons.TutorialOver ? "over" : "running")}
            Nest: day {DailyRewardLocalData.Now.todayIndex}, week {DailyRewardLocalData.Now.todayIndex / 7}

            Last video: {(videos.GetLastTimeUseAds() is { Length: > 0 } last ? last : "Empty")}
            Now: {GameTime.Stamp()}
            Videos a day: {videos.GetAdsTurnMax()}
            Videos today: {videos.GetAdsTurnCount()}
            """;
    }
}
