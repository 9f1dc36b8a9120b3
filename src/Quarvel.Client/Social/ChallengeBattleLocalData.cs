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

    public void ClearRequestsQueue()
    {
        battleRequestDatas.Clear();
        currentData = null;
        MessageBus.Publish(new OnChangeBattleRequest());
    }
}
