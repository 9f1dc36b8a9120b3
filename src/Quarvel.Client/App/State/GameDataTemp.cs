/*
 * Keeps a start stamp and a finish stamp for five kinds of waiting, and turns each pair into whole
 * seconds when asked. The setters overwrite one stamp each, so only the latest round of a kind is
 * known. The getters leave the stamps alone and may be called repeatedly. All stamps live in one
 * object that belongs to the run, and ResetTemp swaps that object for a new one.
 */
namespace Quarvel.Client.App;

/// When loading, losing the connection and so on began and ended, for analytics.
public static class GameDataTemp
{
    private static Stamps Now => Run.Get<Stamps>();

    public static void SetStartLoadingTime() => Now.startLoadingTimeLine = GameTime.Stamp();
    public static void SetFinishLoadingTime() => Now.finishLoadingTimeLine = GameTime.Stamp();
    public static void SetStartLostFocusTime() => Now.startLostFocusTimeLine = GameTime.Stamp();
    public static void SetFinishLostFocusTime() => Now.finishLostFocusTimeLine = GameTime.Stamp();
    public static void SetStartLostConnectionTime() => Now.startLostConnectionTimeLine = GameTime.Stamp();
    public static void SetFinishLostConnectionTime() => Now.finishLostConnectionTimeLine = GameTime.Stamp();
    public static void SetStartRegisterTime() => Now.startRegisterTimeLine = GameTime.Stamp();
    public static void SetFinishRegisterTime() => Now.finishRegisterTimeLine = GameTime.Stamp();
    public static void SetStartFindRivalTime() => Now.startFindRivalTimeLine = GameTime.Stamp();
    public static void SetFinishFindRivalTime() => Now.finishFindRivalTimeLine = GameTime.Stamp();

    public static int GetLoadingTime() => Between(Now.startLoadingTimeLine, Now.finishLoadingTimeLine);
    public static int GetLostFocusTime() => Between(Now.startLostFocusTimeLine, Now.finishLostFocusTimeLine);
    public static int GetLostConnectionTime() => Between(Now.startLostConnectionTimeLine, Now.finishLostConnectionTimeLine);
    public static int GetRegisterTime() => Between(Now.startRegisterTimeLine, Now.finishRegisterTimeLine);
    public static int GetFindRivalTime() => Between(Now.startFindRivalTimeLine, Now.finishFindRivalTimeLine);

    /// <summary>
    /// Replaces the whole object through the reference that Run.Get returns, so all five pairs are
    /// forgotten together, also those of a wait that is still going on.
    /// </summary>
    public static void ResetTemp() => Run.Get<Stamps>() = new();

    /// Without a finish it still lasts.
    private static int Between(string start, string finish) =>
        Math.Max(0, GameTime.GetSecondSubtract(start) - GameTime.GetSecondSubtract(finish));

    /// <summary>
    /// Stamps are kept as the text that GameTime.Stamp gives. Between compares their ages: a start
    /// 50 seconds old and a finish 20 seconds old make 30. A start newer than the last finish would
    /// come out negative and counts as 0.
    /// </summary>
    private sealed class Stamps
    {
        public string startLoadingTimeLine = "", finishLoadingTimeLine = "";
        public string startLostFocusTimeLine = "", finishLostFocusTimeLine = "";
        public string startLostConnectionTimeLine = "", finishLostConnectionTimeLine = "";
        public string startRegisterTimeLine = "", finishRegisterTimeLine = "";
        public string startFindRivalTimeLine = "", finishFindRivalTimeLine = "";
    }
}
