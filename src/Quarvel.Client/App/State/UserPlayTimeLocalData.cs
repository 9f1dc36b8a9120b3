/*
 * Measures the seconds since a stamp set on creation or by SetStartPlay, and adds the server's
 * count when the total is asked for.
 */
namespace Quarvel.Client.App;

/// How long the player has played: this run, and what the server counted before.
public sealed class UserPlayTimeLocalData
{
    public int clientPlayTime;
    public int serverPlayTime;
    public string startPlayTimeLine = "";

    public static UserPlayTimeLocalData Now => Engine.Run.Get<UserPlayTimeLocalData>();

    public UserPlayTimeLocalData() => SetStartPlay();

    public void SetStartPlay() => startPlayTimeLine = GameTime.Stamp();
    public int GetTrackingTime() => Math.Max(0, GameTime.GetSecondSubtract(startPlayTimeLine));
    /// <summary>
    /// Also stores the answer: clientPlayTime is only as fresh as the last call.
    /// </summary>
    public int GetClientPlayTime() => clientPlayTime = GetTrackingTime();
    public int GetPlayTime() => GetClientPlayTime() + serverPlayTime;
    public int GetServerPlayTime() => serverPlayTime;
    public void SetServerPlayTime(int value) => serverPlayTime = value;
}
