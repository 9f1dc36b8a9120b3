namespace Quarvel.Client.Kit;

/// Turns over like a card: at the narrowest moment its face can be changed.
public sealed class FlipUIItemBlock : Component
{
    public float flipDownDuration = 0.12f, flipUpDuration = 0.18f;

    /// Comes while nothing of it is seen.
    public event Action? Turned;

    private Sequence? sequence;

    public void Init() => CastEffect();

    public void CastEffect()
    {
        sequence?.Kill();
        sequence = new Sequence().Wait(flipDownDuration).Append(Transform.ScaleXTo(0, flipDownDuration)).Call(() => Turned?.Invoke()).Append(Transform.ScaleXTo(1, flipUpDuration));
    }

    protected override void OnDisabled() => sequence?.Kill();
}
