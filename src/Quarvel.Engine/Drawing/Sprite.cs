using System.Numerics;

namespace Quarvel.Engine;

/// <summary>A part of a texture that is shown as one picture.</summary>
/// <param name="Region">In pixels, from the upper left corner of the texture.</param>
/// <param name="Pivot">From 0 to 1, (0, 0) being the lower left corner.</param>
/// <param name="PixelsPerUnit">Texture pixels to one canvas unit.</param>
/// <param name="Border">Left, bottom, right and top edges that keep their size when the picture is stretched, in canvas units.</param>
public sealed record Sprite(Texture Texture, Box Region, Vector2 Pivot, float PixelsPerUnit = 2, Vector4 Border = default)
{
    public Sprite(Texture texture, float pixelsPerUnit = 2) : this(texture, new Box(0, 0, texture.Width, texture.Height), new(0.5f), pixelsPerUnit) { }

    public string Name { get; init; } = "";

    /// <summary>In canvas units; a hundred of them are one world unit.</summary>
    public Vector2 Size => Region.Size / PixelsPerUnit;
}
