namespace Quarvel.Engine;

/// A tween that belongs to a template: it begins anew whenever its object is switched on.
public sealed class TweenPlayer : Component
{
    private Tween? _tween;

    public Func<SceneObject, Tween>? Make { get; set; }

    protected override void OnEnabled()
    {
        if (_tween is null) _tween = Make?.Invoke(Owner);
        else _tween.Restart();
    }

    protected override void OnDisabled() => _tween?.Kill();
}
