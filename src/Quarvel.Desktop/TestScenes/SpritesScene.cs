using System.Numerics;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// Two thousand turning sprites: what drawing costs on this machine.
[TestScene("sprites")]
internal sealed class SpritesScene : Component
{
    private const int Count = 2000;
    private readonly List<Transform> _sprites = [];

    protected override void OnCreated()
    {
        SceneObject.Create("Camera").Add<Camera>().Background = Color.Hex("#3B6E4A");
        var random = new Random(1);
        var sprite = new Sprite(Disc(64));
        for (var i = 0; i < Count; i++)
        {
            var one = SceneObject.Create("Sprite", Owner);
            one.Transform.LocalPosition = new(random.NextSingle() * 7 - 3.5f, random.NextSingle() * 12.4f - 6.2f, 0);
            one.Transform.LocalAngles = new(0, 0, random.Next(360));
            var renderer = one.Add<SpriteRenderer>();
            renderer.Sprite = sprite;
            renderer.Color = new(random.NextSingle(), random.NextSingle(), random.NextSingle());
            renderer.Order = random.Next(100);
            _sprites.Add(one.Transform);
        }
        _ = FrameMeter.Instance;
    }

    protected override void OnUpdate()
    {
        foreach (var sprite in _sprites) sprite.Rotate(90 * Time.Delta);
    }

    /// A shaded square with a round hole, so that turning shows.
    private static Texture Disc(int size)
    {
        var pixels = new byte[size * size * 4];
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
            {
                var far = Vector2.Distance(new(x + 0.5f, y + 0.5f), new(size / 2f));
                var alpha = Math.Clamp(size / 2f - far, 0, 1) * Math.Clamp(far - size / 6f, 0, 1);
                var light = alpha * (255 - 120f * x / size);
                pixels.AsSpan((y * size + x) * 4, 4).Fill((byte)light);
                pixels[(y * size + x) * 4 + 3] = (byte)(alpha * 255);
            }
        return new(size, size, pixels);
    }
}
