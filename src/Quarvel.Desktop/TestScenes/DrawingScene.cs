/*
 * Puts figures, lines, a trail, particles, gauges and fog on one field and keeps them in motion.
 * OnCreated paints a round glow first, because particles, gauges and fog spots draw with it, and
 * then builds one group after the other. What has to change with the clock is kept in fields, and
 * OnUpdate works out its state from the time alone. Layer 5 is set aside for the fog: the main
 * camera leaves it out, and a second camera draws it into the mask.
 */
using System.Numerics;
using Quarvel.Art.Film;
using Quarvel.Art.Light;
using Quarvel.Client.App;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// One of everything that draws itself in the field.
[TestScene("drawing")]
internal sealed class DrawingScene : Component
{
    private static readonly string[] Clips = ["Front_Idle", "Side_Run", "Front_Attack", "Back_Run", "Side_Stun"];

    private readonly List<FigureRenderer> _figures = [];
    private readonly List<GaugeRenderer> _gauges = [];
    private Transform _comet = null!, _lamp = null!;
    private Sprite _glow = null!;

    protected override void OnCreated()
    {
        _glow = new Sprite(Glow(64));
        var camera = SceneObject.Create("Camera").Add<Camera>();
        (camera.Background, camera.Sees) = (Color.Hex("#7FA65A"), ~(1u << 5));
        Figures();
        Lines();
        // At 60 a second and a life of 0.8 seconds on average, about 48 sparks are in the air. The
        // last colour has no opacity, so they fade instead of vanishing.
        Sparks(new(-2.2f, -0.6f), new(_glow)
        {
            Loops = true, Rate = 60, Life = (0.5f, 1.1f), Speed = (1, 2), Size = (0.15f, 0.35f), Gravity = new(0, 0.6f),
            ColorOverLife = [Color.Hex("#FFE9A0"), Color.Hex("#FF8A2A"), Color.Hex("#D0302000")], SizeOverLife = [1, 0.7f, 0.2f], Blend = Blend.Add,
        });
        // Throws 40 at once at the start of each round of 1.2 seconds. They live for a second at
        // most, so one ring is gone before the next.
        Sparks(new(0, -0.6f), new(_glow)
        {
            Loops = true, Duration = 1.2f, Bursts = [(0, 40)], Life = (0.6f, 1), Speed = (1.5f, 2.5f), Size = (0.08f, 0.16f), Shape = ParticleShape.Ring, Radius = new(0.3f, 0.2f),
            Gravity = new(0, -3), ColorOverLife = [Color.Hex("#FFF3C0"), Color.Hex("#78C8FF"), Color.Hex("#78C8FF00")], Stretch = 2.5f, FacesFlight = true,
        });
        Gauges();
        Fog();
    }

    protected override void OnUpdate()
    {
        var now = (float)Time.Now;
        // Goes up and down twice while it goes to and fro once, which draws a lying eight in about
        // 1.6 seconds.
        _comet.LocalPosition = new(2.2f + MathF.Cos(now * 4), -0.2f + MathF.Sin(now * 8) * 0.5f, 0);
        _lamp.LocalPosition = new(MathF.Sin(now) * 2, -4, 0);
        // Fills up in four seconds and starts again from nothing: at 6 seconds it is 1.5 % 1 =
        // 0.5.
        foreach (var gauge in _gauges) gauge.Amount = now / 4 % 1;
        // Flashes every two seconds and fades within half a second. At 2.25 seconds it is 1 - 4.5
        // % 4 = 0.5; from 2.5 on the difference is below zero and Max holds it at 0.
        foreach (var figure in _figures) figure.Flash = MathF.Max(0, 1 - now * 2 % 4);
    }

    private void Figures()
    {
        var store = new PictureStore(Path.Combine(DataFolder.Default, "cache", "pictures"));
        // Each row tries something else: the first flashes, the second is red and mirrored, the
        // third turns grey.
        foreach (var (card, row) in ((int, int)[])[(0, 0), (1007, 1), (1014, 2)])
        {
            var sheet = store.Figure(card, row == 1 ? Team.Red : Team.Blue).ToSheet();
            for (var i = 0; i < Clips.Length; i++)
            {
                var figure = SceneObject.Create(Clips[i], Owner).Add<FigureRenderer>();
                figure.Transform.LocalPosition = new(i * 1.35f - 2.7f, 4.6f - row * 1.4f, 0);
                figure.Player.Sheet = sheet;
                figure.Player.Play(Clips[i]);
                figure.Player.Loops = true;
                figure.FlipX = row == 1;
                // From 0 at the left to 1 at the right in steps of a quarter; dividing by 4
                // without the f would give 0 for the first four.
                figure.Grey = row == 2 ? i / 4f : 0;
                figure.Owner.Add<SmartSortingLayer>();
                if (row == 0) _figures.Add(figure);
            }
        }
    }

    private void Gauges()
    {
        foreach (var (fill, x, size) in ((Fill, float, Vector2)[])[(Fill.FromLeft, -2, new(1.6f, 0.2f)), (Fill.Clockwise, 0, new(0.8f)), (Fill.FromRight, 2, new(1.6f, 0.2f))])
        {
            var gauge = SceneObject.Create("Gauge", Owner).Add<GaugeRenderer>();
            (gauge.Sprite, gauge.Size, gauge.Fill) = (_glow, size, fill);
            (gauge.LowColor, gauge.HighColor) = (Color.Hex("#FF4336"), Color.Hex("#00AAFF"));
            gauge.Transform.LocalPosition = new(x, 5.9f, 0);
            _gauges.Add(gauge);
        }
    }

    private void Lines()
    {
        var line = SceneObject.Create("Line", Owner).Add<LineRenderer>();
        line.SetPoints(new(-3, -2), new(-1.5f, -1.4f), new(-0.5f, -2.2f), new(1, -1.6f));
        (line.StartWidth, line.EndWidth, line.EndColor) = (0.3f, 0.1f, Color.Hex("#FF6A50"));
        var beam = SceneObject.Create("Beam", Owner).Add<LineRenderer>();
        beam.SetPoints(new(-3, -2.6f), new(3, -2.6f));
        (beam.StartWidth, beam.EndWidth, beam.TileLength, beam.Scroll, beam.Blend) = (0.4f, 0.4f, 0.4f, 2, Blend.Add);
        // Must repeat, since the beam lays the picture end to end every 0.4 and scrolls it along.
        beam.Texture = Glow(32, true);
        var comet = SceneObject.Create("Comet", Owner).Add<TrailRenderer>();
        (comet.StartColor, comet.EndColor, comet.StartWidth) = (Color.Hex("#FFF6D0"), Color.Hex("#F0A02000"), 0.25f);
        // Kept so that OnUpdate can move it; the trail has nothing to draw while it stands still.
        _comet = comet.Transform;
    }

    private void Sparks(Vector2 at, ParticleRecipe recipe)
    {
        var effect = SceneObject.Create("Sparks", Owner);
        effect.Transform.LocalPosition = new(at, 0);
        effect.Add<ParticleEffect>().Recipe = recipe;
    }

    /// Only the lower part of the field lies in fog.
    private void Fog()
    {
        var camera = SceneObject.Create("Fog camera").Add<Camera>();
        (camera.Target, camera.Sees, camera.Background) = (new Texture(135, 240), 1u << 5, Color.Black);
        // White is where the fog lies. The spot is 4 high around -4.6, so it reaches from -6.6 to
        // -2.6 and thins out towards its rim.
        Spot(new(0, -4.6f), new(14, 4), Color.White);
        // Black over the white clears the fog, and OnUpdate sends this hole from side to side.
        _lamp = Spot(new(0, -4), new(2.6f, 1.8f), Color.Black);
        var fog = SceneObject.Create("Fog", Owner).Add<FogRenderer>();
        (fog.Mask, fog.SortingLayer) = (camera.Target, SortingLayer.Fog);
    }

    /// <summary>
    /// Spots lie on layer 5, so they show up in the mask and not in the field itself.
    /// </summary>
    private Transform Spot(Vector2 at, Vector2 size, Color color)
    {
        var spot = SceneObject.Create("Spot", Owner).Add<SpriteRenderer>();
        (spot.Sprite, spot.Size, spot.Color, spot.Owner.Layer) = (_glow, size, color, 5);
        spot.Transform.LocalPosition = new(at, 0);
        return spot.Transform;
    }

    internal static Texture Glow(int size, bool repeats = false)
    {
        var pixels = new byte[size * size * 4];
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
            {
                // Distance from the middle, 0 there and 1 at the rim; the added half measures from
                // the centre of a pixel.
                var far = Vector2.Distance(new(x + 0.5f, y + 0.5f), new(size / 2f)) / (size / 2f);
                // The factor 1.4 keeps the inner 0.29 of the radius at full strength; halfway out
                // it is 1.4 * 0.5 = 0.7, about 178. Corners fall below zero and are clamped. The
                // four channels share one value, so the colour is already multiplied by its
                // opacity.
                pixels.AsSpan((y * size + x) * 4, 4).Fill((byte)(255 * Math.Clamp(1.4f * (1 - far), 0, 1)));
            }
        return new(size, size, pixels) { Repeats = repeats };
    }
}
