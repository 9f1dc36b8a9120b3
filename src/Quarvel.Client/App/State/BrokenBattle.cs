namespace Quarvel.Client.App;

/// A battle in which the game was closed, or lost its server. The server leads back into it or tells how it ended; when he comes home instead, it died with its server.
public static class BrokenBattle
{
    private static readonly PerRun<bool> BegunHere = new(() => false);

    /// Each account has its own: the player may be at another server next.
    private static string Key => "battle_underway@" + Player.Account.UserId;

    public static void Begin()
    {
        BegunHere.Value = true;
        Preferences.SetInt(Key, 1);
    }

    /// The player signs in anew, and nobody has told him yet what became of his battle.
    public static void Leave() => BegunHere.Value = false;

    /// The player has yet to hear of it.
    public static bool IsUntold => Preferences.GetInt(Key) != 0 && !BegunHere.Value;

    /// True once, for who has yet to hear of it.
    public static bool Take()
    {
        var isUntold = IsUntold;
        if (Preferences.GetInt(Key) != 0) Preferences.SetInt(Key, 0);
        return isUntold;
    }
}
