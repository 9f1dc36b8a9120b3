using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Tutorial;

/// Comes up from below on its stick and bobs there. In a circle each knocks the next one over, who gets up again.
internal sealed class Puppet : Component
{
    private const float Below = 340, RiseSeconds = 0.35f, BetweenRises = 0.08f, Bob = 3, BobSpeed = 2.6f;
    private const float Turn = 1.5f, FirstTurn = 0.9f, Lean = 16, Flat = 82, FallSeconds = 0.2f, LieSeconds = 0.7f;

    private FigureImage _figure = null!;
    private Vector2 _home;
    private double _shown;
    private int _order, _circle;

    /// `order`: Among the puppets of its page.
    /// `circle`: How many stand in it.
    public static Puppet Build(SceneObject page, int card, float x, float y, int order, int circle = 0, float size = 2.2f)
    {
        var puppet = page.Part("Puppet", x, y, 0, 0).Add<Puppet>();
        (puppet._home, puppet._order, puppet._circle) = (new(x, y), order, circle);
        puppet.Owner.Part("Stick", 0, -y / 2 - 40, 8, y + 80).Add<Image>().Color = Color.Hex("#7A4A2C");
        var figure = puppet._figure = puppet.Owner.Part("Figure", 0, 0, 10, 10).Add<FigureImage>();
        (figure.BlocksTouches, figure.Transform.LocalScale) = (false, new(size));
        figure.Player.Wear(GamePictures.Stage(card));
        figure.Player.Play("Idle");
        return puppet;
    }

    protected override void OnEnabled()
    {
        _shown = Time.UnscaledNow + _order * BetweenRises;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        var passed = (float)(Time.UnscaledNow - _shown);
        var low = 1 - Math.Clamp(passed / RiseSeconds, 0, 1);
        RectTransform.AnchoredPosition = _home + new Vector2(0, Bob * MathF.Sin(passed * BobSpeed) - low * low * Below);
        _figure.Transform.LocalAngles = new(0, 0, -Tilt(passed));
    }

    /// Whose turn it is leans forward; the next one lies on his back for a while.
    private float Tilt(float passed)
    {
        if (_circle == 0 || passed < FirstTurn) return 0;
        var (turn, since) = ((int)((passed - FirstTurn) / Turn) % _circle, (passed - FirstTurn) % Turn);
        if (turn == _order) return Lean * MathF.Sin(Math.Clamp(since / (2 * FallSeconds), 0, 1) * MathF.PI);
        if ((turn + 1) % _circle != _order) return 0;
        return Flat * Math.Clamp(Math.Min(since - FallSeconds, FallSeconds + LieSeconds + FallSeconds - since) / FallSeconds, 0, 1);
    }
}
