using System.Numerics;

namespace Quarvel.Client.Battle;

/// <summary>Seconds until the entity goes.</summary>
[Game]
public sealed class AutoDestroyComponent : IComponent { public float delay; }

/// <summary>A hit that some units will feel in a moment.</summary>
[Game]
public sealed class BeHitComponent : IComponent { public int sourceEntityId; public List<int> listTargetEntity = []; public float delay; }

[Game]
public sealed class TimerActionComponent : IComponent { public float delayTime; public Action? action; }

/// <summary>Runs once a later frame than this is shown.</summary>
[Game]
public sealed class TimerFrameComponent : IComponent { public int triggerFrame; public Action? action; }

/// <summary>Lifts the fog around a point, once.</summary>
[Game]
public sealed class TempRevealAnAreaComponent : IComponent { public float range; public Vector2 position; public float duration; }
