namespace Quarvel.Client.Battle;

/// <summary>Decoded snapshots that wait to be shown, oldest first.</summary>
[Game, Unique]
public sealed class SnapshotQueueComponent : IComponent { public List<SnapShotData> value = []; }

/// <summary>The two snapshots between which the units move.</summary>
[Game, Unique]
public sealed class SnapshotSetComponent : IComponent { public SnapShotData? snap0; public SnapShotData? snap1; }

/// <summary>Above 1 while too many snapshots wait.</summary>
[Game, Unique]
public sealed class SnapshotProcessSpeedComponent : IComponent { public float value; }

/// <summary>The client's copies of the live units, in the order in which they came, and by their numbers.</summary>
[Game, Unique]
public sealed class EntityListComponent : IComponent
{
    public List<BaseGameEntity> ListActivEntity = [];
    public Dictionary<int, BaseGameEntity> DicUidToEntity = [];
}
