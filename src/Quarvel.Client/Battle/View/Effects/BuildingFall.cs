/*
 * Tips a copy of a building's figure over and then hides it. Init must run for each fall: it
 * restarts the clock, copies the figure's look and sets the first pose, after which every update
 * derives the pose from elapsed time.
 */
namespace Quarvel.Client.Battle;

/// A building leans, bursts into planks and dust, and leaves a heap for a while.
public sealed class BuildingFall : Component
{
    public const float Leans = 0.36f, Seconds = 8;

    private const float Angle = 15, Sinks = 0.08f, Rattle = 0.025f;

    // Pieces of the template
    public FigureRenderer body = null!;

    private float _time;
    private int _side;

    public void Init(FigureRenderer figure)
    {
        _time = 0;
        // Whole hundredths of X choose the side: 1.5 gives 150, even, so 1; 1.25 gives 125, odd,
        // so -1.
        _side = (int)(Transform.Position.X * 100) % 2 == 0 ? 1 : -1;
        body.Player.Sheet = figure.Player.Sheet;
        body.Player.Play(figure.Player.Clip);
        (body.FlipX, body.Transform.LocalScale, body.Order) = (figure.FlipX, figure.Transform.LocalScale, Renderer.OrderAt(Transform.Position.Y));
        Lean();
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        Lean();
    }

    private void Lean()
    {
        var done = _time / Leans;
        // The body stays until 1.1 times Leans, about 0.4 s, holding its full tilt for the last
        // moment.
        body.Color = done < 1.1f ? Color.White : Color.Clear;
        done = Ease.InQuad.At(Math.Min(1, done));
        body.Transform.LocalAngles = new(0, 0, _side * Angle * done);
        body.Transform.LocalPosition = new(Rattle * MathF.Sin(_time * 70), -Sinks * done, 0);
    }
}
