/*
 * Moves a row of cats across a circle so that they pass its middle after a given time, when the
 * paw picture is due. Init must come first, as it sets the times and the radius that Place divides
 * by or scales with. After that OnUpdate advances the clock, calls Place and finally gives the
 * object back to the pool.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A few cats cross the field at full speed, and all their paws come down at once.
public sealed class CatRuns : Component
{
    private const int ParadeCat = 1042;
    private const float HopsPerSecond = 3.4f, HopHeight = 0.22f, FadeSeconds = 0.12f;

    // Pieces of the template
    public FigureRenderer[] cats = [];
    public EffectPicture paw = null!;

    private float _time, _moment, _radius;
    private bool _toTheRight;

    /// `moment`: Seconds until they are in the middle.
    public void Init(float radius, float moment, bool isAlly, bool toTheRight)
    {
        (_time, _moment, _radius, _toTheRight) = (0, Math.Max(0.1f, moment), radius, toTheRight);
        foreach (var cat in cats)
        {
            cat.Player.Wear(GamePictures.Figure(ParadeCat, isAlly));
            cat.Player.Play("Side_Run");
            cat.Player.Speed = 1.6f;
            cat.FlipX = !toTheRight;
        }
        (paw.Delay, paw.Size) = (_moment, new(radius, radius * BattleConfigs.Cir2EllipseScaleValue));
        paw.Transform.LocalAngles = new(0, 0, toTheRight ? -24 : 24);
        Place();
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        Place();
        // Without a clip the first comparison is false, and the limit of 2 seconds ends it.
        if (_time > _moment + paw.Figure.Player.Sheet?.Clips.GetValueOrDefault(paw.Clip)?.Seconds || _time > 2) Pool.Recycle(Owner);
    }

    private void Place()
    {
        // Runs from -1 at the start through 0 at the moment to 1 at twice the moment.
        var way = _time / _moment - 1;
        for (var i = 0; i < cats.Length; i++)
        {
            var across = way * 1.25f + (i - 1) * 0.16f;
            // The offsets are centred on the second cat: the first runs above it, the third below.
            var y = (1 - i) * 0.42f * _radius;
            var hop = MathF.Abs(MathF.Sin((_time * HopsPerSecond + i * 0.37f) * MathF.PI)) * HopHeight;
            cats[i].Transform.LocalPosition = new((_toTheRight ? across : -across) * _radius, y + hop, 0);
            // Full after 0.096 seconds, whatever the moment is, and gone again when way reaches 1.
            cats[i].Color = Color.White.Faded(Math.Clamp((1.25f - MathF.Abs(way * 1.25f)) * _moment / FadeSeconds, 0, 1));
        }
    }
}
