using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Lobby;

/// The player's hero, large, before the place of the next quarrel.
public sealed class HeroOnSquare : Component
{
    private const float RiseSeconds = 0.35f;

    public FigureImage figure = null!;

    private int _hero = -1;
    private Vector3? _size;

    public void Show(int hero)
    {
        if (_hero == hero) return;
        _hero = hero;
        figure.Player.Wear(GamePictures.Stage(hero));
        figure.Player.Play("Idle");
    }

    public void Cheer() => figure.Player.Play("Cheer");

    /// Somebody was waiting behind the square.
    protected override void OnEnabled()
    {
        figure.Player.Play("Idle");
        _size ??= Transform.LocalScale;
        Transform.LocalScale = _size.Value * new Vector3(1.06f, 0.5f, 1);
        Transform.ScaleTo(_size.Value, RiseSeconds).Eased(Ease.OutBack).Named(this);
    }

    protected override void OnDisabled()
    {
        Tweens.Kill(this);
        Transform.LocalScale = _size!.Value;
    }
}
