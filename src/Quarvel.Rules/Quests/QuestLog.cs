namespace Quarvel.Rules;

/// A player's quests, and what decides which come next.
public sealed class QuestLog
{
    public List<QuestDataModel> Quests { get; set; } = [];

    /// When the short ones were last exchanged, and the week of the last event quest.
    public DateTime Day { get; set; }
    public DateTime Week { get; set; }

    /// Places for short quests that were filled once; a new one is filled at once.
    public int Places { get; set; }

    /// The last long quest and the last event: each is followed by another one.
    public Dictionary<QuestType, int> Last { get; set; } = [];

    /// Quests that come only once.
    public HashSet<int> Done { get; set; } = [];
}
