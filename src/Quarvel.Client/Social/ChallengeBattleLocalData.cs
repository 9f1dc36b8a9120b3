namespace Quarvel.Client.Social;

/// A friendly battle, asked for by the player or by a friend.
public sealed class BattleRequestData(string? opponentName, string opponentUserID)
{
    public string? opponentName { get; } = opponentName;
    public string opponentUserID { get; } = opponentUserID;

    public BattleRequestData(string opponentUserID) : this(null, opponentUserID) { }
}

/// A friend asked for a battle, or a request was answered.
public readonly struct OnChangeBattleRequest;

/// Friends who wait for an answer, the oldest first.
public sealed class ChallengeBattleLocalData
{
    /// Throws developers' mittens: no server knows him.
    public const string Nobody = "test user ID";

    public static ChallengeBattleLocalData Now => Engine.Run.Get<ChallengeBattleLocalData>();

    private readonly Queue<BattleRequestData> battleRequestDatas = [];

    /// The request that is being shown.
    public BattleRequestData? currentData;

    public int GetRequestCountOnQueue() => battleRequestDatas.Count;
    public Queue<BattleRequestData> GetBattleRequestDatas() => battleRequestDatas;

    public BattleRequestData? GetRequestData() => battleRequestDatas.TryPeek(out var oldest) ? currentData = oldest : null;

    public void AddItemIntoQueue(BattleRequestData data)
    {
        battleRequestDatas.Enqueue(data);
        MessageBus.Publish(new OnChangeBattleRequest());
    }

    public void RemoveItemFromQueue()
    {
        battleRequestDatas.TryDequeue(out _);
        currentData = null;
        MessageBus.Publish(new OnChangeBattleRequest());
    }

    /// Whoever else waits goes on waiting. False when he was not among them.
    public bool Remove(string userId)
    {
        var others = battleRequestDatas.Where(request => request.opponentUserID != userId).ToArray();
        if (others.Length == battleRequestDatas.Count) return false;
        battleRequestDatas.Clear();
        foreach (var other in others) battleRequestDatas.Enqueue(other);
        if (currentData?.opponentUserID == userId) currentData = null;
        MessageBus.Publish(new OnChangeBattleRequest());
        return true;
    }

    public void ClearRequestsQueue()
    {
        battleRequestDatas.Clear();
        currentData = null;
        MessageBus.Publish(new OnChangeBattleRequest());
    }
}
