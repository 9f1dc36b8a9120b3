namespace Quarvel.Client.Platform;

/// What a phone has for games. A build for one hands its own over before the first frame; a desktop has none.
/// All answers come on the main thread.
public interface IPhone
{
    private static readonly PerRun<IPhone?> Given = new(() => null);

    public static IPhone? Here
    {
        get => Given.Value;
        set => Given.Value = value;
    }

    /// What its maker calls it.
    string Model { get; }

    IAuthentication Authentication { get; }
    IAccountElsewhere GamesService { get; }
    ISocialNetwork SocialNetwork { get; }
    IVideoAds VideoAds { get; }
    IOperatorsValues OperatorsValues { get; }
    IReportDesk ReportDesk { get; }
    IReminders Reminders { get; }
    IPostOffice PostOffice { get; }

    /// Whether all that the others need is installed, after what can be mended was.
    void Check(Action<PhoneStatus> done);

    bool HasApp(string package);

    /// Asks whoever knows where on earth the player's address lies; null when he can't be reached.
    void FindCountry(Action<string?> done);
}

public enum PhoneStatus { Available, Missing, Outdated, Updating, Disabled, Damaged, Forbidden, Unavailable }

/// What operators set from afar.
public interface IOperatorsValues
{
    void Fetch(Action<bool> done);

    /// Null when they set nothing, or nothing is fetched yet.
    string? Find(string key);
}

/// Collects reports.
public interface IReportDesk
{
    void Open(Action ready);

    /// What holds for the player in all reports to come.
    void Describe(string property, string value);

    /// Values are texts, whole numbers or doubles.
    void Put(string report, IReadOnlyList<(string Name, object Value)> values);
}

/// Brings what operators write to their players, and counts by which way those came.
public interface IPostOffice
{
    /// This installation has an address.
    event Action<string>? Addressed;

    /// Somebody wrote.
    event Action<string>? Brought;

    void Start(string attributionKey, string package);

    /// Where that address is gone one day, so is the game.
    void WatchForRemoval(string address);
}

/// Rings when the game isn't open.
public interface IReminders
{
    /// `icon`: The game's own, by its name, in that colour.
    void Plan(string title, string text, int seconds, string icon, Color colour);
    void CancelAll();
}
