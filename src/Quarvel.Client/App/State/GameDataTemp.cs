namespace Quarvel.Client.App;

/// When loading, losing the connection and so on began and ended, for analytics.
public static class GameDataTemp
{
    public static string startLoadingTimeLine = "", finishLoadingTimeLine = "";
    public static string startLostFocusTimeLine = "", finishLostFocusTimeLine = "";
    public static string startLostConnectionTimeLine = "", finishLostConnectionTimeLine = "";
    public static string startRegisterTimeLine = "", finishRegisterTimeLine = "";
    public static string startFindRivalTimeLine = "", finishFindRivalTimeLine = "";

    private static readonly PerRunFields Own = new(typeof(GameDataTemp));

    public static void SetStartLoadingTime() => startLoadingTimeLine = GameTime.Stamp();
    public static void SetFinishLoadingTime() => finishLoadingTimeLine = GameTime.Stamp();
    public static void SetStartLostFocusTime() => startLostFocusTimeLine = GameTime.Stamp();
    public static void SetFinishLostFocusTime() => finishLostFocusTimeLine = GameTime.Stamp();
    public static void SetStartLostConnectionTime() => startLostConnectionTimeLine = GameTime.Stamp();
    public static void SetFinishLostConnectionTime() => finishLostConnectionTimeLine = GameTime.Stamp();
    public static void SetStartRegisterTime() => startRegisterTimeLine = GameTime.Stamp();
    public static void SetFinishRegisterTime() => finishRegisterTimeLine = GameTime.Stamp();
    public static void SetStartFindRivalTime() => startFindRivalTimeLine = GameTime.Stamp();
    public static void SetFinishFindRivalTime() => finishFindRivalTimeLine = GameTime.Stamp();

    public static int GetLoadingTime() => Between(startLoadingTimeLine, finishLoadingTimeLine);
    public static int GetLostFocusTime() => Between(startLostFocusTimeLine, finishLostFocusTimeLine);
    public static int GetLostConnectionTime() => Between(startLostConnectionTimeLine, finishLostConnectionTimeLine);
    public static int GetRegisterTime() => Between(startRegisterTimeLine, finishRegisterTimeLine);
    public static int GetFindRivalTime() => Between(startFindRivalTimeLine, finishFindRivalTimeLine);

    public static void ResetTemp()
    {
        startLoadingTimeLine = finishLoadingTimeLine = startLostFocusTimeLine = finishLostFocusTimeLine = "";
        startLostConnectionTimeLine = finishLostConnectionTimeLine = startRegisterTimeLine = finishRegisterTimeLine = "";
        startFindRivalTimeLine = finishFindRivalTimeLine = "";
    }

    /// Without a finish it still lasts.
    private static int Between(string start, string finish) =>
        Math.Max(0, GameTime.GetSecondSubtract(start) - GameTime.GetSecondSubtract(finish));
}
