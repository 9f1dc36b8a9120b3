using System.Numerics;

namespace Quarvel.Engine;

/// A part of a texture that is shown as one picture.
/// `Region`: In pixels, from the upper left corner of the texture.
/// `Pivot`: From 0 to 1, (0, 0) being the lower left corner.
/// `PixelsPerUnit`: Texture pixels to one canvas unit.
/// `Border`: Left, bottom, right and top edges that keep their size when the picture is stretched, in canvas units.
public sealed record Sprite(Texture Texture, Box Region, Vector2 Pivot, float PixelsPerUnit = 2, Vector4 Border = default)
{
    public Sprite(Texture texture, float pixelsPerUnit = 2) : this(texture, new Box(0, 0, texture.Width, texture.Height), new(0.5f), pixelsPerUnit) { }

    public string Name { get; init; } = "";

    /// In canvas units; a hundred of them are one world unit.
    public Vector2 Size => Region.Size / PixelsPerUnit;
}
