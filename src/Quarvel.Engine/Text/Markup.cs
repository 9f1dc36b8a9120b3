using System.Globalization;
using System.Text;

namespace Quarvel.Engine;

/// One sign of a text: a letter or a small picture.
/// `Scale`: Its size against the text's.
internal readonly record struct Sign(int Code, Letter Letter, float Scale, Color? Color, Sprite? Picture)
{
    public float Advance => Picture is null ? Letter.Advance * Scale : Picture.Size.X / Picture.Size.Y * Markup.PictureHeight * Scale;
}

/// Reads texts with tags for colours, sizes and pictures. A tag may stay open to the end; what is no tag is text.
internal static class Markup
{
    public const float PictureHeight = 1.1f;

    private static readonly Dictionary<string, Color> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White, ["black"] = Color.Black, ["red"] = new(1, 0, 0), ["green"] = new(0, 0.5f, 0), ["lime"] = new(0, 1, 0), ["blue"] = new(0, 0, 1),
        ["yellow"] = new(1, 0.92f, 0.016f), ["orange"] = new(1, 0.5f, 0), ["purple"] = new(0.63f, 0.13f, 0.94f), ["grey"] = new(0.5f, 0.5f, 0.5f), ["gray"] = new(0.5f, 0.5f, 0.5f),
    };

    public static void Read(string text, TextStyle style, bool readsTags, List<Sign> signs)
    {
        signs.Clear();
        var font = style.Font ?? Font.Default;
        var (colors, sizes) = (new Stack<Color>(), new Stack<float>());
        for (var i = 0; i < text.Length;)
        {
            if (readsTags && text[i] == '<' && text.IndexOf('>', i) is var end and > 0 && Tag(text.AsSpan(i + 1, end - i - 1)))
            {
                i = end + 1;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var length);
            i += length;
            if (rune.Value == '\r') continue;
            Add(rune.Value, font?[rune.Value] ?? Font.Unseen(rune.Value), null);
        }

        void Add(int code, Letter letter, Sprite? picture) =>
            signs.Add(new(code, letter, sizes.TryPeek(out var size) ? size : 1, colors.TryPeek(out var color) ? color : null, picture));

        bool Tag(ReadOnlySpan<char> tag)
        {
            switch (tag)
            {
                // All letters are bold.
                case "b" or "/b": return true;
                case "/color": colors.TryPop(out _); return true;
                case "/size": sizes.TryPop(out _); return true;
                case "br": Add('\n', default, null); return true;
            }
            var at = tag.IndexOf('=');
            if (at < 0) return false;
            var value = tag[(at + 1)..].Trim('"');
            switch (tag[..at])
            {
                case "color" when ColorOf(value) is { } color: colors.Push(color); return true;
                case "size" when SizeOf(value, style.Size) is { } size: sizes.Push(size); return true;
                case "sprite" when int.TryParse(value, out var number):
                    if ((style.Sprites ?? SpriteSet.Default)?[number] is { } picture) Add(0xFFFC, default, picture);
                    return true;
                default: return false;
            }
        }
    }

    private static Color? ColorOf(ReadOnlySpan<char> value)
    {
        if (Names.TryGetValue(value.ToString(), out var named)) return named;
        if (value is not ['#', .. { Length: 6 or 8 } digits]) return null;
        return uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out _) ? Color.Hex(value.ToString()) : null;
    }

    private static float? SizeOf(ReadOnlySpan<char> value, float whole)
    {
        var isPart = value.EndsWith("%");
        if (!float.TryParse(isPart ? value[..^1] : value, CultureInfo.InvariantCulture, out var size) || size <= 0) return null;
        return isPart ? size / 100 : size / whole;
    }
}
