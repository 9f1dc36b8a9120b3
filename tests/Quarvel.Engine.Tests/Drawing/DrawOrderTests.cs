/*
 * Checks what DrawOrder hands to a painter: the order of cameras and pictures, nine-part
 * stretching, and that a warm frame allocates nothing. GameLoop is static, so it is reset before
 * and after each test to keep scenes apart. Picture and Eye build numbered pictures and named
 * cameras, and the painter's notes list both in the order they were drawn.
 */
using System.Numerics;

namespace Quarvel.Engine.Tests;

public class DrawOrderTests : IDisposable
{
    private static readonly Sprite Dot = new(new Texture(2, 2, new byte[16]));

    public DrawOrderTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    private sealed class Broken : Renderer
    {
        public override void Draw(Painter painter, Camera camera) => throw new InvalidOperationException("broken");
    }

    private static SpriteRenderer Picture(int name, int order = 0, SortingLayer layer = SortingLayer.Default, int seenBy = 0)
    {
        // The number goes into the name and into the red of the colour, so a picture can be told
        // apart by what reaches the painter.
        var picture = SceneObject.Create($"{name}").Add<SpriteRenderer>();
        (picture.Sprite, picture.Color, picture.Order, picture.SortingLayer, picture.Owner.Layer) = (Dot, new(name, 0, 0), order, layer, seenBy);
        return picture;
    }

    private static Camera Eye(string name, int depth, uint sees)
    {
        // Sees is a set of bits: bit n shows the objects whose Layer is n, so 0b10 shows layer 1.
        var camera = SceneObject.Create(name).Add<Camera>();
        (camera.Depth, camera.Sees) = (depth, sees);
        return camera;
    }

    [Fact]
    public void Cameras_come_by_depth_and_pictures_by_layer_then_order_then_age()
    {
        Eye("front", 2, 0b10);
        Eye("back", 1, 0b01);
        // A camera with a target is drawn before those for the screen, in spite of its greater
        // depth.
        Eye("mask", 3, 0b100).Target = new Texture(8, 8);
        Picture(1, order: 5);
        Picture(2, order: -1000);
        Picture(3, order: 5);
        Picture(4, order: 900, layer: SortingLayer.Ground);
        Picture(5, seenBy: 1);
        Picture(6, seenBy: 2);
        // Throws whenever it is drawn. The others must still come out, and it leaves no note.
        SceneObject.Create("Broken").Add<Broken>();

        var painter = new NotingPainter();
        DrawOrder.Draw(painter);

        // Within "back", 4 leads by its layer although its order is 900, then comes 2 with -1000.
        // Pictures 1 and 3 share order 5, so the older goes first.
        Assert.Equal(["mask", "6", "back", "4", "2", "1", "3", "front", "5"], painter.Notes);
    }

    [Fact]
    public void What_lies_on_a_canvas_is_seen_by_its_camera_alone_and_in_its_size()
    {
        Eye("field", 0, 1);
        var canvas = SceneObject.Rect("Canvas").Enter();
        canvas.Add<Canvas>().Camera = Eye("interface", 1, 1);
        Picture(7).Owner.SetParent(canvas, keepWorldPlace: false);
        Picture(8);

        var painter = new NotingPainter();
        DrawOrder.Draw(painter);

        // Both cameras see layer 0, so 8 appears twice, but 7 lies on the canvas and shows only
        // under "interface", ahead of 8.
        Assert.Equal(["field", "8", "interface", "7", "8"], painter.Notes);
        Assert.Equal(painter.Quads[0].To.At.X, painter.Quads[1].To.At.X, 5);
    }

    [Theory]
    [InlineData(2.5f, -250)]
    [InlineData(2.504f, -250)]
    [InlineData(2.51f, -251)]
    [InlineData(-1, 100)]
    [InlineData(0.125f, -12)]
    [InlineData(0.375f, -38)]
    public void What_is_lower_on_the_screen_stands_in_front(float y, int order)
    {
        var picture = Picture(1);
        picture.Owner.Add<SmartSortingLayer>();
        var shadow = Picture(2);
        var follower = shadow.Owner.Add<SmartSortingLayerDepend>();
        (follower.TargetRenderer, follower.Offset) = (picture, -3);
        // A first frame lets both components start, so the second one tests how they follow a
        // move.
        GameLoop.Frame(0.02f);

        picture.Transform.Position = new(0, y, 0);
        GameLoop.Frame(0.02f);

        // The order is y times -100, rounded, with halves going to the even number: 0.125 gives
        // -12.5 and so -12, 0.375 gives -37.5 and so -38. The shadow must follow in the same
        // frame, 3 lower.
        Assert.Equal((order, order - 3), (picture.Order, shadow.Order));
    }

    [Fact]
    public void A_stretched_picture_keeps_its_borders_and_fills_its_box()
    {
        var painter = new NotingPainter();
        var framed = new Sprite(new Texture(128, 128, []), new(0, 0, 64, 64), new(0.5f), 2, new(8, 4, 8, 4));

        painter.Picture(framed, Matrix4x4.Identity, new(0, 0, 200, 80), Color.White);

        Assert.Equal(9, painter.Quads.Count);
        var (corner, middle) = (painter.Quads[0], painter.Quads[4]);
        // Quads run from the top row down, three to a row, so 0 is the upper left corner and 4 the
        // middle. Borders keep their 8 by 4 units however wide the box is.
        Assert.Equal((new Vector2(0, 76), new Vector2(8, 80)), (corner.From.At, corner.To.At));
        Assert.Equal((new Vector2(8, 4), new Vector2(192, 76)), (middle.From.At, middle.To.At));
        // With 2 pixels to a unit the borders are 16 and 8 pixels, so across it runs from 16 / 128
        // to 48 / 128. Texels count downwards, so the lower edge has the greater value, 56 / 128.
        Assert.Equal((new Vector2(0.125f, 0.4375f), new Vector2(0.375f, 0.0625f)), (middle.From.Texel, middle.To.Texel));
    }

    [Fact]
    public void Frames_full_of_moving_pictures_allocate_nothing()
    {
        Eye("camera", 0, 1);
        for (var i = 0; i < 100; i++) Picture(i).Owner.Add<SmartSortingLayer>();
        var sparks = SceneObject.Create("Sparks").Add<ParticleEffect>();
        sparks.Recipe = new(Dot) { Loops = true, Rate = 500, Bursts = [(0.5f, 20)] };
        var trail = SceneObject.Create("Trail").Add<TrailRenderer>();
        var painter = new SilentPainter();
        // Warms up for 200 frames, so that lists and pools have grown to their full size before
        // anything is measured.
        for (var i = 0; i < 200; i++) Frame();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Frame();

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Frame()
        {
            trail.Transform.Position = new(MathF.Sin(Time.FrameCount), 0, 0);
            GameLoop.Frame(0.02f);
            DrawOrder.Draw(painter);
        }
    }
}
