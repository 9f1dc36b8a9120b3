namespace Quarvel.Engine;

/// A tween that belongs to a template: it begins anew whenever its object is switched on.
public sealed class TweenPlayer : Component
{
    private Tween? _tween;

    public Func<SceneObject, Tween>? Make { get; set; }
    public bool PlaysAtOnce { get; set; } = true;

    public void Play()
    {
        if (_tween is { IsOver: false }) _tween.Play();
        else _tween = Make?.Invoke(Owner);
    }

    public void Pause() => _tween?.Pause();

    public void Restart()
    {
        if (_tween is null) Play();
        else _tween.Restart();
    }

    protected override void OnEnabled()
    {
        if (PlaysAtOnce) Restart();
    }

    protected override void OnDisabled() => _tween?.Kill();
}
