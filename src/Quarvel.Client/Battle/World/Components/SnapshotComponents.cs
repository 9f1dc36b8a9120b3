namespace Quarvel.Client.Battle;

/// Decoded snapshots that wait to be shown, oldest first.
[Game, Unique]
public sealed class SnapshotQueueComponent : IComponent { public List<SnapShotData> value = []; }

/// The two snapshots between which the units move.
[Game, Unique]
public sealed class SnapshotSetComponent : IComponent { public SnapShotData? snap0; public SnapShotData? snap1; }

/// Above 1 while too many snapshots wait.
[Game, Unique]
public sealed class SnapshotProcessSpeedComponent : IComponent { public float value; }

/// The client's copies of the live units, in the order in which they came, and by their numbers.
[Game, Unique]
public sealed class EntityListComponent : IComponent
{
    public List<BaseGameEntity> ListActivEntity = [];
    public Dictionary<int, BaseGameEntity> DicUidToEntity = [];
}
