using System.Globalization;

namespace Quarvel.Server;

/// People who live on the server: opponents when nobody else is there, and company on the leaderboard.
internal sealed record Townsfolk(string UserId, string Name, string Country, int AvatarId)
{
    public static IReadOnlyList<Townsfolk> All { get; } =
        [.. File.ReadLines(Path.Combine(DataFolder.Root, "players", "Townsfolk.txt")).Select((line, number) => Read(line, number))];

    private static Townsfolk Read(string line, int number) => line.Split(' ') is [var name, var country, var avatar]
        ? new("folk-" + number.ToString("000", CultureInfo.InvariantCulture), name, country, int.Parse(avatar, CultureInfo.InvariantCulture))
        : throw new FormatException("Not a person: " + line);
}
