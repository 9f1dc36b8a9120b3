namespace Quarvel.Client.Battle;

// What the world knows of, and no card needs yet.

/// The picture hangs here instead of below all others.
[Game]
public sealed class TransformParentComponent : IComponent { public Transform value = null!; }

[Game]
public sealed class DeployProgressBarComponent : IComponent { public Color fillColor; public float targetSize, duration; }

[Game]
public sealed class TowerBuildProgressComponent : IComponent { public float targetSize, duration; public int towerid; }

[Game]
public sealed class DurarionComponent : IComponent { public float value; }

[Game]
public sealed class MoveSpeedComponent : IComponent { public float value; }

/// Of one unit.
[Game, Event(EventTarget.Self)]
public sealed class ManaComponent : IComponent { public int currentMana, currentMaxMana; }
