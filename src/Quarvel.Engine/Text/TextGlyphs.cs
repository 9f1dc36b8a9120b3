/*
 * Turns the pens of a laid-out text into textured boxes for one pixel scale and paints them. Build
 * fills the list in painting order, taking letters from GlyphAtlas at whole pixel sizes and
 * converting them back to the text's units. Draw applies the world matrix, colours and gradient,
 * so these may change without a new Build. Whoever moves the pens must call Clear, because Build
 * compares scale and atlas epoch, not pens.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarvel.Engine;

/// The letters of a text as pictures for one drawn size: shadows first, then outlines, then faces.
internal sealed class TextGlyphs
{
    private enum Part { Shadow, Outline, Face, Picture }

    /// `High`: How far up the letter its lower and upper edges are, for the gradient.
    private record struct Glyph(Part Part, Texture Texture, Box Box, Vector2 From, Vector2 To, Color? Color, Vector2 High);

    private const int Largest = 200;

    private readonly List<Glyph> _glyphs = [];
    private float _scale;
    private int _epoch;

    /// <summary>
    /// The glyphs hold regions of atlas textures, so a new epoch of the atlas makes them as stale
    /// as Clear does.
    /// </summary>
    public bool Has => _scale > 0 && _epoch == GlyphAtlas.Epoch;

    public void Clear() => _scale = 0;

    /// `scale`: Pixels to one of the text's units.
    public void Build(TextLines lines, IReadOnlyList<Pen> pens, TextStyle style, float scale)
    {
        if (Has && Math.Abs(_scale - scale) < scale * 0.001f) return;
        (_scale, _epoch) = (scale, GlyphAtlas.Epoch);
        _glyphs.Clear();
        // Four steps to a pixel: an outline of 1.5 at scale 2 gives 12, and one of 0.3 is raised
        // from 2 to 4.
        var outline = style.Outline > 0 ? Math.Max(4, (int)MathF.Round(style.Outline * scale * 4)) : 0;
        if (style.Shadow != default) Add(Part.Shadow, outline, style.Shadow);
        if (outline > 0) Add(Part.Outline, outline, default);
        Add(Part.Face, 0, default);

        void Add(Part part, int thick, Vector2 offset)
        {
            // A part goes through all pens before the next part starts, so no outline covers a
            // neighbour's face.
            foreach (var pen in pens)
            {
                var sign = lines.Signs[pen.Sign];
                if (sign.Picture is { } picture) AddPicture(part, picture, pen);
                else AddLetter(part, sign, pen, thick, offset);
            }
        }
    }

    public void Draw(Painter painter, in Matrix4x4 world, TextStyle style, Color color, Color tint)
    {
        // Shadows, outlines, pictures and letters with a colour of their own fade with the text's
        // alpha but ignore its hue.
        var opacity = new Color(1, 1, 1, color.A) * tint;
        foreach (ref readonly var glyph in CollectionsMarshal.AsSpan(_glyphs))
        {
            var shade = glyph.Part switch
            {
                Part.Shadow => style.ShadowColor * opacity,
                Part.Outline => style.OutlineColor * opacity,
                Part.Picture => opacity,
                _ => glyph.Color is { } own ? own * opacity : color * tint,
            };
            if (glyph.Part == Part.Face && style.Gradient is { } gradient) DrawShaded(painter, world, glyph, shade, gradient.Top, gradient.Foot);
            else painter.Part(glyph.Texture, world, glyph.Box, glyph.From, glyph.To, shade);
        }
    }

    private static void DrawShaded(Painter painter, in Matrix4x4 world, in Glyph glyph, Color color, Color top, Color foot)
    {
        var (low, high) = (color * Engine.Color.Lerp(foot, top, glyph.High.X), color * Engine.Color.Lerp(foot, top, glyph.High.Y));
        Vector2 min = glyph.Box.Min, max = glyph.Box.Max;
        // Texture rows run downwards while the text's y runs up, so the box's lower corners take
        // To.Y.
        painter.Quad(glyph.Texture,
            new(Vector2.Transform(min, world), new(glyph.From.X, glyph.To.Y), low),
            new(Vector2.Transform(new(min.X, max.Y), world), glyph.From, high),
            new(Vector2.Transform(max, world), new(glyph.To.X, glyph.From.Y), high),
            new(Vector2.Transform(new(max.X, min.Y), world), glyph.To, low));
    }

    private void AddLetter(Part part, in Sign sign, Pen pen, int thick, Vector2 offset)
    {
        var exact = pen.Size * _scale;
        var drawn = Math.Clamp((int)MathF.Round(exact), 1, Largest);
        // Beyond the largest drawn size letters are enlarged.
        var unit = (exact > Largest ? exact / drawn : 1) / _scale;
        // Size 28 at scale 10 wants 280 pixels: drawn at 200, each atlas pixel covers 0.14 units,
        // and a thickness of 40 becomes 28.
        if (exact > Largest) thick = (int)(thick * drawn / exact);
        var picture = GlyphAtlas.Get(sign.Letter, drawn, thick);
        if (picture.Texture is not { } texture) return;
        // The foot is rounded to whole pixels before the shadow's offset is added: 10.3 at scale 2
        // becomes 10.5.
        var start = new Vector2(pen.At.X, MathF.Round(pen.At.Y * _scale) / _scale) + offset;
        var size = picture.Region.Size * unit;
        var box = new Box(start + new Vector2(picture.Corner.X * unit, -picture.Corner.Y * unit - size.Y), size);
        var texels = new Vector2(texture.Width, texture.Height);
        var high = new Vector2(box.Min.Y, box.Max.Y) - new Vector2(start.Y);
        // What hangs below the foot counts as 0 and what rises above the capitals as 1, so a
        // gradient spans the capitals' height.
        high = Vector2.Clamp(high / (pen.Size * Font.CapitalHeight), Vector2.Zero, Vector2.One);
        _glyphs.Add(new(part, texture, box, picture.Region.Min / texels, picture.Region.Max / texels, sign.Color, high));
    }

    private void AddPicture(Part part, Sprite picture, Pen pen)
    {
        // Build comes here once for each part; a picture joins with the faces and so gets neither
        // shadow nor outline.
        if (part != Part.Face) return;
        var height = Markup.PictureHeight * pen.Size;
        var box = new Box(pen.At.X, pen.At.Y + (Font.CapitalHeight * pen.Size - height) / 2, height * picture.Size.X / picture.Size.Y, height);
        var texels = new Vector2(picture.Texture.Width, picture.Texture.Height);
        _glyphs.Add(new(Part.Picture, picture.Texture, box, picture.Region.Min / texels, picture.Region.Max / texels, null, default));
    }
}
