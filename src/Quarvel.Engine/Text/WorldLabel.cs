using System.Numerics;

namespace Quarvel.Engine;

/// A text in the field, around its object's place. Its style counts in canvas units, a hundred to a world unit.
public sealed class WorldLabel : Renderer, ITinted
{
    private readonly TextBlock _block = new();

    public string Text { get; set => field = value ?? ""; } = "";
    public TextStyle Style { get; set; } = TextStyle.Plain;
    public Color Color { get; set; } = Color.White;

    /// In canvas units, for lines that wrap.
    public Vector2 Size { get; set; } = new(1000, 100);

    /// Of the text as it reads now, in world units.
    public float Width
    {
        get
        {
            _block.Read(Text, Style);
            return _block.Measure(Size.X).X * Unit;
        }
    }

    public override void Draw(Painter painter, Camera camera)
    {
        if (Color.A <= 0) return;
        _block.Read(Text, Style);
        _block.Place(new(-Size / 2, Size));
        _block.Draw(painter, Matrix4x4.CreateScale(Unit) * Transform.World, Color, Color.White, 0.01f);
    }
}
