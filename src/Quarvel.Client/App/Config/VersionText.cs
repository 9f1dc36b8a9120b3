/*
 * Orders dotted version numbers as numbers, by the first part that differs.
 */
namespace Quarvel.Client.App;

public static class VersionText
{
    /// Compares part by part: 1.2.10 is newer than 1.2.9 and older than 2.0.
    public static int Compare(string a, string b)
    {
        var (left, right) = (Parts(a), Parts(b));
        // A missing part counts as 0, so 1.2 equals 1.2.0.
        for (var i = 0; i < Math.Max(left.Length, right.Length); i++)
            if (left.ElementAtOrDefault(i).CompareTo(right.ElementAtOrDefault(i)) is not 0 and var order) return order;
        return 0;
    }

    /// <summary>
    /// A part that isn't a whole number becomes 0.
    /// </summary>
    private static int[] Parts(string version) => [.. version.Split('.').Select(part => int.TryParse(part, out var number) ? number : 0)];
}
