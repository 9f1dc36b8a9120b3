namespace Quarvel.Rules;

/// What players may call themselves.
public static class PlayerName
{
    public const int Shortest = 3, Longest = 13;

    public static bool IsFit(string name) => name.Length is >= Shortest and <= Longest && !name.Any(letter => char.IsWhiteSpace(letter) || char.IsControl(letter));
}
