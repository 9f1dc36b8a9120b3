/*
 * Keeps a player's `QuestLog` stocked by changing it in place. `Update` discards what has ended or
 * lost its row, then sends free places to `Fill` and the long and event quests to `DrawNext`; both
 * rely on `Draw`, which picks a row, fixes its reward and adds it to the log. `Count` and
 * `CountBattle` move progress, and a quest that reaches its target waits as Complete until `Claim`
 * removes it. Run `Update` first on a stored log, because `IsShort` looks up rows unchecked and
 * throws on an id that has none.
 */
namespace Quarvel.Rules;

/// Hands out quests and pays for them. `Update` may be called at any time: it does only what is due.
public sealed partial class QuestRules(BaseServerConfigManager config, QuestConfigData[] rows, Func<IRandomService>? newRandom = null)
{
    private readonly Dictionary<int, QuestConfigData> rows = rows.ByKey(row => row.Id);
    private readonly int[] places = config.constantSearchValueHelper.Questslotunlockatcastlelv;
    private readonly Func<IRandomService> newRandom = newRandom ?? (() => new CustomRandomService());

    /// At midnight untouched short quests are exchanged and free places filled; a quest that was begun stays until it is done.
    /// There is always one long quest, and a new event each Monday.
    public void Update(QuestLog log, int playerLevel, int arena, DateTime now)
    {
        // An end of 0 means none. A finished quest outlives its end, so that its reward can still
        // be claimed.
        log.Quests.RemoveAll(quest => !rows.ContainsKey(quest.Id) || quest.EndEpochTime > 0 && quest.EndEpochTime <= Epoch(now) && quest.status == QuestState.Doing);
        var places = GetPlaces(playerLevel);
        if (log.Day < now.Date)
        {
            var untouched = log.Quests.FindAll(quest => IsShort(quest) && quest.progress == 0);
            log.Quests.RemoveAll(untouched.Contains);
            Fill(log, places, arena, [.. untouched.Select(quest => quest.Id)]);
            log.Day = now.Date;
        }
        else if (places > log.Places)
            Fill(log, log.Quests.Count(IsShort) + places - log.Places, arena, []);
        // Kept so that only places gained since the last call are filled, not those emptied by a
        // claim: with 2 quests left in 3 places, a level that gives 4 fills up to 2 + 4 - 3 = 3.
        log.Places = places;

        if (!log.Quests.Exists(quest => rows[quest.Id].QUESTTYPE == QuestType.LongTerm))
            DrawNext(log, arena, QuestType.LongTerm);

        // Steps back to this week's Monday; the remainder keeps the minus sign: Wednesday gives -9
        // % 7 = -2, Sunday -6 and Monday 0.
        var monday = now.Date.AddDays(-((int)now.DayOfWeek + 6) % 7);
        if (log.Week < monday && !log.Quests.Exists(quest => rows[quest.Id].QUESTTYPE == QuestType.EventQuest)
            && DrawNext(log, arena, QuestType.EventQuest) is { } happening)
        {
            log.Week = monday;
            (happening.StartEpochTime, happening.EndEpochTime) = (Epoch(now), Epoch(monday.AddDays(7)));
        }
    }

    /// Fills the free places before midnight, for whoever pays.
    public bool Refill(QuestLog log, int playerLevel, int arena)
    {
        var before = log.Quests.Count;
        Fill(log, GetPlaces(playerLevel), arena, []);
        return log.Quests.Count > before;
    }

    /// Takes a finished quest off the log; null for any other.
    public Reward? Claim(QuestLog log, int questId)
    {
        var quest = log.Quests.Find(quest => quest.Id == questId);
        if (quest is not { status: QuestState.Complete, rewardData: { } reward })
            return null;
        log.Quests.Remove(quest);
        if (rows[questId].QUESTTYPE == QuestType.ShortTermOneTime)
            log.Done.Add(questId);
        Count(log, TriggerType.CompleteQuest, 1);
        return reward.Reward;
    }

    /// For short quests.
    public int GetPlaces(int playerLevel) => places[Math.Clamp(playerLevel - 1, 0, places.Length - 1)];

    /// The levels at which a player gets the places that he doesn't have yet, one for each.
    public IEnumerable<int> GetLevelsOfLockedPlaces(int playerLevel)
    {
        // With places [2, 3, 3, 4], level 1 has 2, so this gives level 2 for the third place and
        // level 4 for the fourth.
        for (var place = GetPlaces(playerLevel); place < places[^1]; place++)
            yield return Array.FindIndex(places, count => count > place) + 1;
    }

    private bool IsShort(QuestDataModel quest) => rows[quest.Id].QUESTTYPE is QuestType.ShortTerm or QuestType.ShortTermOneTime;

    private void Fill(QuestLog log, int places, int arena, int[] notThese)
    {
        while (log.Quests.Count(IsShort) < places && Draw(log, arena, [QuestType.ShortTerm, QuestType.ShortTermOneTime], notThese) != null)
        {
        }
    }

    private QuestDataModel? DrawNext(QuestLog log, int arena, QuestType type)
    {
        // The last one of this type is avoided if another can be had; if not, the second draw lets
        // it come again.
        var next = Draw(log, arena, [type], [log.Last.GetValueOrDefault(type, -1)]) ?? Draw(log, arena, [type], []);
        if (next is not null)
            log.Last[type] = next.Id;
        return next;
    }

    private QuestDataModel? Draw(QuestLog log, int arena, QuestType[] types, int[] notThese)
    {
        // What is already in the log is left out whatever its state, so a draw never doubles an id
        // and `Claim` can search by it.
        var choices = rows.Values.Where(row => types.Contains(row.QUESTTYPE) && row.Availableatarena <= arena
            && !log.Done.Contains(row.Id) && !notThese.Contains(row.Id) && !log.Quests.Exists(quest => quest.Id == row.Id)).ToArray();
        if (choices.Length == 0)
            return null;
        var row = choices[newRandom().GetRandomIndex([.. choices.Select(choice => choice.Weight)])];
        // The reward is settled now and stored with the quest; `Claim` pays what is stored,
        // whatever the row says by then.
        var quest = new QuestDataModel { Id = row.Id, rewardData = GetReward(row, choices) };
        log.Quests.Add(quest);
        return quest;
    }

    /// A surprise is what another quest would have paid.
    public QuestRewardData GetReward(QuestConfigData row, QuestConfigData[] choices)
    {
        if (row.QUESTREWARDTYPE == QuestRewardType.PickRandom)
        {
            var others = Array.FindAll(choices, other => other.QUESTREWARDTYPE != QuestRewardType.PickRandom);
            if (others.Length == 0)
                return new() { rewardType = RewardType.Pack, rewardId = (int)CardPackType.SilverPack, rewardQuantity = 1 };
            row = others[newRandom().GetInt(0, others.Length)];
        }
        // Pack types reach the last case, where the number of the reward type becomes the pack's
        // id, so both enums must agree on it.
        return row.QUESTREWARDTYPE switch
        {
            QuestRewardType.Gold => new() { rewardType = RewardType.Gold, rewardQuantity = row.Questrewardquantity },
            QuestRewardType.Gem => new() { rewardType = RewardType.Gem, rewardQuantity = row.Questrewardquantity },
            QuestRewardType.Key => new() { rewardType = RewardType.Key, rewardQuantity = row.Questrewardquantity },
            _ => new() { rewardType = RewardType.Pack, rewardId = (int)row.QUESTREWARDTYPE, rewardQuantity = row.Questrewardquantity },
        };
    }

    /// <summary>
    /// Takes the time as UTC. A `DateTime` of kind Local throws here unless its offset is zero.
    /// </summary>
    private static long Epoch(DateTime time) => new DateTimeOffset(time, TimeSpan.Zero).ToUnixTimeSeconds();
}
