/*
 * Plays the exit of a beaten or recalled unit from one clock, `_time`. Init copies sheet, scale
 * and facing from the last seen figure, picks the starting time and places the three pieces at
 * once, so no frame shows them unplaced. OnUpdate then only adds time and calls Place, which works
 * out body, hat and walking memory afresh from `_time`; nothing accumulates between frames.
 */
namespace Quarvel.Client.Battle;

/// Who has lost falls over, loses his hat, and walks home.
public sealed class Farewell : Component
{
    public const float Seconds = 2.3f;

    /// <summary>
    /// Tumble and LiesFor together put the start of the walk at 0.56 seconds; the body has faded by
    /// 0.76.
    /// </summary>
    private const float Tumble = 0.34f, LiesFor = 0.22f, FadeSeconds = 0.2f;
    private const float Thrown = 0.3f, FallenAngle = 96;
    private const float HatRises = 2.1f, HatFalls = 6.5f, HatSpins = 620;
    private const float HomeSpeed = 0.6f, HomeFade = 0.35f;

    // Pieces of the template
    public FigureRenderer body = null!, hat = null!, memory = null!;

    private float _time, _head, _ground;
    private int _side;
    private bool _isAlly, _hasFallen;

    /// `figure`: As it was last seen.
    /// `hasFallen`: Who is called back just goes.
    public void Init(FigureRenderer figure, float headHeight, bool isAlly, bool hasFallen)
    {
        (_time, _head, _isAlly, _hasFallen) = (hasFallen ? 0 : Tumble + LiesFor, headHeight, isAlly, hasFallen);
        _side = figure.FlipX ? 1 : -1;
        // Taken once, so the object must stand at its place before Init runs.
        _ground = Transform.Position.Y;
        foreach (var part in (ReadOnlySpan<FigureRenderer>)[body, hat, memory])
        {
            part.Player.Sheet = figure.Player.Sheet;
            part.Transform.LocalScale = figure.Transform.LocalScale;
            part.Order = Renderer.OrderAt(_ground);
        }
        body.FlipX = figure.FlipX;
        body.Player.Play(figure.Player.Clip);
        body.Player.Play("Side_Stun");
        hat.Player.Play(hat.Player.Has("Hat") ? "Hat" : "None");
        memory.Player.Play(isAlly ? "Front_Run" : "Back_Run");
        Place();
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        Place();
    }

    private void Place()
    {
        var fall = Math.Min(1, _time / Tumble);
        body.Transform.LocalPosition = new(_side * Thrown * fall, 1.1f * fall * (1 - fall), 0);
        body.Transform.LocalAngles = new(0, 0, -_side * FallenAngle * Ease.InQuad.At(fall));
        // Who is only called back starts at 0.56 with body and hat at alpha 0, so just the walk is
        // seen.
        body.Color = Color.White.Faded(_hasFallen ? 1 - Math.Clamp((_time - Tumble - LiesFor) / FadeSeconds, 0, 1) : 0);
        PlaceHat();
        GoHome(_time - Tumble - LiesFor);
    }

    /// <summary>
    /// The flight ends at the positive root of head + 2.1t - 6.5t * t = 0: from a head height of
    /// 0.5 after about 0.48 seconds. From then on `air` stays behind `_time`, which holds the place
    /// and settles the angle at 14.
    /// </summary>
    private void PlaceHat()
    {
        // Until it lies on the ground
        var air = Math.Min(_time, (HatRises + MathF.Sqrt(HatRises * HatRises + 4 * HatFalls * _head)) / (2 * HatFalls));
        hat.Transform.LocalPosition = new(-_side * 0.45f * air, _head + HatRises * air - HatFalls * air * air, 0);
        hat.Transform.LocalAngles = new(0, 0, air < _time ? _side * 14 : _side * HatSpins * air);
        hat.Color = Color.White.Faded(_hasFallen ? Math.Clamp((Seconds - _time) / FadeSeconds, 0, 1) : 0);
    }

    /// <summary>
    /// `since` is negative while the body still tumbles or lies, which keeps the memory clear.
    /// `left` reaches 0 at Seconds, so it has faded out by then.
    /// </summary>
    private void GoHome(float since)
    {
        var left = Seconds - Tumble - LiesFor - since;
        memory.Transform.LocalPosition = new(_side * Thrown, (_isAlly ? -HomeSpeed : HomeSpeed) * Math.Max(0, since), 0);
        var town = _isAlly ? GameplayGeneralVariables.COLOR_DEPLOY_ALLY : GameplayGeneralVariables.COLOR_DEPLOY_ENEMY;
        memory.Color = since <= 0 ? Color.Clear : Color.Lerp(town, Color.White, 0.45f).Faded(0.85f * Math.Clamp(Math.Min(since, left) / HomeFade, 0, 1));
        memory.Order = Renderer.OrderAt(_ground + memory.Transform.LocalPosition.Y);
    }
}
