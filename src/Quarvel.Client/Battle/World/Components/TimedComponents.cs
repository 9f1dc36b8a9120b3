using System.Numerics;

namespace Quarvel.Client.Battle;

/// Seconds until the entity goes.
[Game]
public sealed class AutoDestroyComponent : IComponent { public float delay; }

/// A hit that some units will feel in a moment.
[Game]
public sealed class BeHitComponent : IComponent { public List<int> listTargetEntity = []; public float delay; }

[Game]
public sealed class TimerActionComponent : IComponent { public float delayTime; public Action? action; }

/// Runs once a later frame than this is shown.
[Game]
public sealed class TimerFrameComponent : IComponent { public int triggerFrame; public Action? action; }

/// Lifts the fog around a point, once.
[Game]
public sealed class TempRevealAnAreaComponent : IComponent { public float range; public Vector2 position; public float duration; }
