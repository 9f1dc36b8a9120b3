namespace Quarvel.Engine;

/// <summary>Shows what lies below it only inside its rectangle, and lets it be touched only there.</summary>
public sealed class RectMask : Component;
