namespace Quarvel.Client.Battle;

/// <summary>The entity goes at the end of the frame.</summary>
[Game, Input]
public sealed class DestroyedComponent : IComponent;

/// <summary>A unit's number in the battle; castles are 2 and 3.</summary>
[Game, Input, Event(EventTarget.Self)]
public sealed class EntityUIDComponent : IComponent { public int entityUID; }
