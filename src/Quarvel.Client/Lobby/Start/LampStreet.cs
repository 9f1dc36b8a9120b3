using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// Seven lamps, and the lamplighter who goes on until everything is ready. The fox doesn't help.
public sealed class LampStreet : Component
{
    public const int Lamps = 7;

    private const float First = 62, Step = 99.5f, StepSeconds = 0.5f, Pavement = 102;

    private readonly Image[] _lights = new Image[Lamps];
    private FigureImage _lighter = null!, _fox = null!;
    private float _lit;

    public void Light(float part)
    {
        Tweens.Kill(this);
        var goal = part * Lamps;
        if (goal < _lit)
        {
            Show(goal);
            return;
        }
        Walk(true);
        Tweens.Value(_lit, goal, StepSeconds * Math.Max(1, (goal - _lit) / 2), Show).For(this).Eased(Ease.InOutSine).OnComplete(() =>
        {
            Walk(false);
            if (goal >= Lamps) Flare();
        });
    }

    internal void Make()
    {
        Owner.Picture("Road", "GUI/Home/Road", 360, Pavement + 16);
        for (var i = 0; i < Lamps; i++)
        {
            var lamp = Owner.Picture("Lamp", "GUI/Home/LampOut", First + i * Step, Pavement + 105);
            _lights[i] = lamp.Owner.Picture("Light", "GUI/Home/LampLit", 75, 75);
            _lights[i].RectTransform.At(0.5f, 0.5f);
            _lights[i].Alpha = 0;
        }
        _fox = Walker("Fox", "Fox", 1.3f);
        _lighter = Walker("Lamplighter", "Aurel", 1.4f);
    }

    protected override void OnEnabled()
    {
        Walk(false);
        Show(_lit);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private FigureImage Walker(string name, string figure, float size)
    {
        var walker = Owner.Part(name, 0, Pavement, 10, 10).Add<FigureImage>();
        walker.BlocksTouches = false;
        walker.Transform.LocalScale = new(size);
        walker.Player.Wear(GamePictures.Figure(figure, true));
        return walker;
    }

    private void Walk(bool isWalking)
    {
        foreach (var walker in new[] { _lighter, _fox }) walker.Look(Vector2.UnitX, isWalking ? FigureAct.Run : FigureAct.Stand);
    }

    private void Show(float lit)
    {
        _lit = lit;
        for (var i = 0; i < Lamps; i++) _lights[i].Alpha = Math.Clamp(lit - i, 0, 1);
        var here = First + lit * Step - 48;
        _lighter.RectTransform.AnchoredPosition = new(here, Pavement);
        _fox.RectTransform.AnchoredPosition = new(here - 130, Pavement + 2);
    }

    /// The valley is ready.
    private void Flare()
    {
        for (var i = 0; i < Lamps; i++)
            _lights[i].Transform.PunchScale(new Vector3(0.12f), 0.4f, 1, 0).Delayed(i * 0.05f).Named(this);
    }
}
