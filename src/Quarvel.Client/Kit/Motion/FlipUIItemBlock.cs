namespace Quarvel.Client.Kit;

/// Turns over like a card.
public sealed class FlipUIItemBlock : Component
{
    public float flipDownDuration = 0.12f, flipUpDuration = 0.18f;

    private Tween? _turn;

    public void Init() => CastEffect();

    /// After lying still for a moment.
    public void CastEffect() => Flip().Delayed(flipDownDuration);

    /// `showOther`: Comes while nothing of it is seen.
    public Tween Flip(Action? showOther = null, Action? finish = null)
    {
        _turn?.Kill();
        return _turn = Transform.ScaleXTo(0, flipDownDuration).Eased(Ease.InQuad).OnComplete(() =>
        {
            showOther?.Invoke();
            _turn = Transform.ScaleXTo(1, flipUpDuration).Eased(Ease.OutBack).OnComplete(() => finish?.Invoke());
        });
    }

    protected override void OnDisabled() => _turn?.Kill();
}
