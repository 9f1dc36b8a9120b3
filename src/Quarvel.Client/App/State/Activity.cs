namespace Quarvel.Client.App;

/// What keeps the player busy; whatever would interrupt him waits. Each is written by the screen that it is about.
public sealed class Activity
{
    public static Activity Now => Engine.Run.Get<Activity>();

    /// From the search for an opponent until the battle is to be seen.
    public bool IsMatching { get; set; }

    public bool IsOpeningPack { get; set; }
    public bool IsShopping { get; set; }
    public bool IsWatchingVideo { get; set; }

    public bool IsBusy => IsMatching || IsOpeningPack || IsShopping || IsWatchingVideo || BattleSetup.IsRunning;
}
