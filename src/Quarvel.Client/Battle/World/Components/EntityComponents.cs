namespace Quarvel.Client.Battle;

/// The entity goes at the end of the frame.
[Game, Input]
public sealed class DestroyedComponent : IComponent;

/// A unit's number in the battle; castles are 2 and 3.
[Game, Input, Event(EventTarget.Self)]
public sealed class EntityUIDComponent : IComponent { public int entityUID; }

/// A finger lies on the field.
[Input, Unique]
public sealed class MouseHoldingComponent : IComponent;
