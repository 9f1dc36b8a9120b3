namespace Quarvel.Engine;

/// A value that is reached at a moment; the ease tells how it gets there from the one before.
public readonly record struct Keyframe(float Time, float Value, Ease Ease = Ease.OutQuad)
{
    public static implicit operator Keyframe((float Time, float Value) key) => new(key.Time, key.Value);
    public static implicit operator Keyframe((float Time, float Value, Ease Ease) key) => new(key.Time, key.Value, key.Ease);
}
