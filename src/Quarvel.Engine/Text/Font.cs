namespace Quarvel.Engine;

/// A letter as its font knows it; the advance is for size 1.
internal readonly record struct Letter(FontFace? Face, int Glyph, float Advance);

/// A typeface and those that stand in for letters that it lacks.
/// `files`: Give the bytes of TrueType or OpenType files, each asked only when a text needs it; null when there is none.
public sealed class Font(params Func<byte[]?>[] files)
{
    /// Capitals stand this high at size 1, whatever the file says, so that all faces of a text match.
    internal const float CapitalHeight = 8f / 11;

    internal const float Ascent = 0.97f, LineHeight = 1.21f;

    private readonly List<FontFace?> _faces = [];
    private readonly Dictionary<int, Letter> _letters = [];

    /// For labels that name none. Without any font a text still has a size, but cannot be seen.
    public static Font? Default { get; set; }

    internal static Letter Unseen(int code) => new(null, 0, IsMute(code) ? 0 : 0.55f);

    internal Letter this[int code]
    {
        get
        {
            if (!_letters.TryGetValue(code, out var letter)) _letters[code] = letter = Look(code);
            return letter;
        }
    }

    private Letter Look(int code)
    {
        if (IsMute(code)) return default;
        for (var i = 0; i < files.Length; i++)
        {
            if (i == _faces.Count) _faces.Add(Open(files[i]));
            if (_faces[i]?.Find(code) is { } found) return found;
        }
        return _faces[0]?.Missing ?? Unseen(code);
    }

    private static FontFace? Open(Func<byte[]?> read)
    {
        try { return read() is { } bytes ? new(bytes) : null; }
        catch (Exception failure)
        {
            Log.Info($"A font cannot be used: {failure.Message}");
            return null;
        }
    }

    /// Joiners, variation marks and the like take no room.
    private static bool IsMute(int code) => code is < ' ' or 0xAD or >= 0x200B and <= 0x200F or >= 0xFE00 and <= 0xFE0F or 0xFEFF;
}
