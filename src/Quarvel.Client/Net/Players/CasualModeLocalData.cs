using System.Globalization;
using Quarvel.Client.App;

namespace Quarvel.Client.Net;

public enum GiantQuestState
{
    InProgress,
    CanCollect,
    Cooldown,
}

/// The giant's quest of the casual modes.
public sealed class CasualModeLocalData
{
    private const string OldStart = "KEY_OLD_START_GIANT_QUEST_DATE_TIME", Bubble = "KEY_IS_SHOW_GIANT_QUEST_NOTI_BUBBLE";

    public static CasualModeLocalData Now => Engine.Run.Get<CasualModeLocalData>();

    public int currentChickenWing;

    /// How many of them the garden has shown; null before the first visit.
    public int? seenChickenWing;

    public DateTime giantQuestStartTime;
    public GiantQuestState giantQuestState;
    public List<RewardPerModeData> rewardPerModeDatas = [];
    public int claimRewardCount;
    public int rewardState;

    /// The last start that the player was told of; now, when there was none.
    public DateTime GetOldStartTime() =>
        DateTime.TryParse(Preferences.GetString(OldStart), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var stored) ? stored : GameTime.Now;

    public void SetOldStartTime(DateTime date) => Preferences.SetString(OldStart, date.ToString("O", CultureInfo.InvariantCulture));

    public int GetIsShowGiantQuestNotiBubble() => Preferences.GetInt(Bubble);
    public void SetIsShowGiantQuestNotiBubble(int value) => Preferences.SetInt(Bubble, value);
}

/// The server told how the quest stands.
public readonly struct OnGetCasualModeInformationResponse;
