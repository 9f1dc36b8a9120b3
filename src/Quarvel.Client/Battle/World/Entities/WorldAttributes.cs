namespace Quarvel.Client.Battle;

/// The component belongs to the context "Game".
[AttributeUsage(AttributeTargets.Class)]
public sealed class GameAttribute : Attribute;

/// The component belongs to the context "Input".
[AttributeUsage(AttributeTargets.Class)]
public sealed class InputAttribute : Attribute;

/// The component belongs to the context "Meta".
[AttributeUsage(AttributeTargets.Class)]
public sealed class MetaAttribute : Attribute;

/// At most one entity holds it; the context gives direct access.
[AttributeUsage(AttributeTargets.Class)]
public sealed class UniqueAttribute : Attribute;

public enum EventTarget { Self, Any }

/// Adding or replacing it is told to listeners: those on the changed entity, or all in the context.
[AttributeUsage(AttributeTargets.Class)]
public sealed class EventAttribute(EventTarget target) : Attribute
{
    public EventTarget Target => target;
}
