namespace Quarvel.Client.Kit;

/// Turns over like a card: at the narrowest moment its face can be changed.
public sealed class FlipUIItemBlock : Component
{
    public float flipDownDuration = 0.12f, flipUpDuration = 0.18f;

    /// Comes while nothing of it is seen.
    public event Action? Turned;

    private Tween? _turn;

    public void Init() => CastEffect();

    public void CastEffect()
    {
        _turn?.Kill();
        _turn = Transform.ScaleXTo(0, flipDownDuration).Delayed(flipDownDuration).OnComplete(() =>
        {
            Turned?.Invoke();
            _turn = Transform.ScaleXTo(1, flipUpDuration);
        });
    }

    protected override void OnDisabled() => _turn?.Kill();
}
