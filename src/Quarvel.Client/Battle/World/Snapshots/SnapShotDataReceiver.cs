using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Decodes the snapshots of every battle, wherever they come from, and queues those that are new.
public sealed class SnapShotDataReceiver : PersistentSingleton<SnapShotDataReceiver>
{
    private readonly Bag _disposable = new();
    private GameContext? _gameContext;

    public SnapShotData? Latest { get; private set; }
    public SnapShotData? Previous { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        MessageBus.Subscribe<SnapShootDataEvent>(OnGetSnapShotData).AddTo(_disposable);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    /// A new battle: nothing of the last one counts any more.
    public void Init(Contexts contexts)
    {
        _gameContext = contexts.game;
        Forget();
    }

    public void Forget() => Latest = Previous = null;

    public void OnGetSnapShotData(SnapShootDataEvent message)
    {
        if (message.Data.Length == 0 || !message.IsOfThisBattle) return;
        var type = DataPacker.GetTypeOfData(message.Data[0]);
        // A damaged packet must not end the battle.
        if (type is < DataType.SnapIngame or > DataType.SnapDraw) return;
        if (DataPacker.DecodeBattleSnapshot(message.Data, GameSingleton.Instance.TeamId) is not { } snapshot || !NameCards(snapshot)) return;
        snapshot.dataType = type;
        snapshot.lastSnap = type != DataType.SnapIngame;
        (Previous, Latest) = (Latest, snapshot);
        OnReceiveData(snapshot);
    }

    public void OnReceiveData(SnapShotData snapshot)
    {
        if (_gameContext is not { hasSnapshotQueue: true } game) return;
        var queue = game.snapshotQueue.value;
        if (queue.Count == 0 || queue[^1].FrameId < snapshot.FrameId) queue.Add(snapshot);
    }

    /// Snapshots name a card by its place in the sheet.
    private static bool NameCards(SnapShotData snapshot)
    {
        var cards = GameSingleton.Instance.GameConfigManager.CardConfig;
        foreach (var unit in snapshot.Entities)
        {
            if ((uint)unit.CardIndex >= (uint)cards.Length) return false;
            unit.CardId = cards[unit.CardIndex].Id;
            unit.TroopType = cards[unit.CardIndex].TROOPTYPE;
        }
        return true;
    }
}
