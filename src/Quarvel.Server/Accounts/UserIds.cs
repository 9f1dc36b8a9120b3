namespace Quarvel.Server;

internal static class UserIds
{
    /// Whether an account may be called so. Nobody is looked for by another name.
    public static bool IsPossible(string id) =>
        id.Length is >= 7 and <= 40 && id.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');
}
