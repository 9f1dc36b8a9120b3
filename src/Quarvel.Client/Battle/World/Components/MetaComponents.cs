namespace Quarvel.Client;

/// <summary>Seconds of the running step.</summary>
[Meta, Unique]
public sealed class DeltaTimeComponent : IComponent { public float Value; }
