using System.Globalization;
using System.Text;

namespace Quarvel.Rules;

/// What players may call themselves.
public static class PlayerName
{
    public const int Shortest = 3, Longest = 13;

    /// Letters by their kind, but nothing shows where they stand.
    private const string Blanks = "\u034F\u115F\u1160\u17B4\u17B5\u2800\u3164\uFFA0";

    public static bool IsFit(string name) => name.Length is >= Shortest and <= Longest && name.EnumerateRunes().All(IsFit) && !name.EnumerateRunes().All(IsMark);

    /// Only changes the letter before it; some show nothing at all.
    private static bool IsMark(Rune letter) => Rune.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark;

    /// Others see the name: no tags, and nothing that can't be seen. Half a letter counts as U+FFFD.
    private static bool IsFit(Rune letter) =>
        letter.Value is not ('<' or '>' or 0xFFFD)
        && !Rune.IsWhiteSpace(letter)
        && Rune.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned)
        && !(letter.IsBmp && Blanks.Contains((char)letter.Value));
}
