namespace Quarvel.Client.Battle;

/// <summary>The component belongs to the context "Game".</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class GameAttribute : Attribute;

/// <summary>The component belongs to the context "Input".</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class InputAttribute : Attribute;

/// <summary>The component belongs to the context "Meta".</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MetaAttribute : Attribute;

/// <summary>At most one entity holds it; the context gives direct access.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UniqueAttribute : Attribute;

public enum EventTarget { Self, Any }

/// <summary>Adding or replacing it is told to listeners: those on the changed entity, or all in the context.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EventAttribute(EventTarget target) : Attribute
{
    public EventTarget Target => target;
}
