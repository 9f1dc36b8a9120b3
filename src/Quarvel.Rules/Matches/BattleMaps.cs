namespace Quarvel.Rules;

/// Which map a battle is played on.
public static class BattleMaps
{
    private const int Square = 1, Avenue = 1000, Bridges = 2000;

    public static IReadOnlyList<int> All { get; } = [Square, Avenue, Bridges];

    /// Only the square has other maps that a match may ask for.
    public static int Of(GameplayMode mode, int square = Square) => mode switch
    {
        GameplayMode.Classic or GameplayMode.FogOfWar => square,
        GameplayMode.LongCastle => Avenue,
        _ => Bridges,
    };
}
