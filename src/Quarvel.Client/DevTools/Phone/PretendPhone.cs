using System.Globalization;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.DevTools;

/// How somebody outside the game behaves today.
public enum Mood { Prompt, Slow, Refuses, Fails, Silent }

/// Who can be asked.
public enum Outsider { Check, Guests, GamesAccount, SocialNetwork, Pictures, Videos, Values, Reports, Countries }

/// A phone for whoever has none at hand. All that the outside world hears goes to `Heard`.
public sealed class PretendPhone : IPhone, IOperatorsValues, IReportDesk, IReminders, IPostOffice
{
    private const float Soon = 0.2f, Late = 5;

    private readonly DummyRemoteConfigService _operators = new();
    private bool _isFetched;

    public PretendPhone()
    {
        GamesService = new PretendAccount(this, Outsider.GamesAccount, "games-ann");
        SocialNetwork = new PretendNetwork(this);
        Authentication = new PretendAuthentication(this);
        VideoAds = new PretendVideos(this);
    }

    public event Action<string>? Addressed, Brought, Heard;

    public Dictionary<Outsider, Mood> Moods { get; init; } = [];

    public string Model { get; init; } = "";
    public IAuthentication Authentication { get; }
    public IAccountElsewhere GamesService { get; }
    public ISocialNetwork SocialNetwork { get; }
    public IVideoAds VideoAds { get; }
    public IOperatorsValues OperatorsValues => this;
    public IReportDesk ReportDesk => this;
    public IReminders Reminders => this;
    public IPostOffice PostOffice => this;

    public bool HasApp(string package) => false;

    /// Who is out of order answers something that nobody can read.
    public void FindCountry(Action<string?> done) => Ask(Outsider.Countries, error => done(error ?? """{"status":"success","country":"Iceland","countryCode":"IS"}"""));

    public void Check(Action<PhoneStatus> done) => Ask(Outsider.Check, error => done(error is null ? PhoneStatus.Available : PhoneStatus.Outdated));

    void IOperatorsValues.Fetch(Action<bool> done) => Ask(Outsider.Values, error =>
    {
        _isFetched |= error is null;
        done(error is null);
    });

    /// Texts are either numbers or switches: those who read one know which.
    string? IOperatorsValues.Find(string key) => !_isFetched ? null
        : key.Contains("enable") ? "true"
        : _operators.GetIntValue(key).ToString(CultureInfo.InvariantCulture);

    void IReportDesk.Open(Action ready) => Ask(Outsider.Reports, error =>
    {
        if (error is null) ready();
    });

    void IReportDesk.Describe(string property, string value) => Tell($"{property} is {value}");
    void IReportDesk.Put(string report, IReadOnlyList<(string Name, object Value)> values) => Tell($"report {report} ({values.Count})");
    void IReminders.Plan(string title, string text, int seconds, string icon, Color colour) => Tell($"remind in {seconds} s: {text}");
    void IReminders.CancelAll() => Tell("no reminders");

    void IPostOffice.Start(string attributionKey, string package) => Ask(Outsider.Reports, error =>
    {
        if (error is null) Addressed?.Invoke("pretend-street-1");
    });

    void IPostOffice.WatchForRemoval(string address) => Tell("somebody lives in " + address);

    /// The game's services and its line to the server begin anew, as when it starts.
    /// `isNew`: The player has just bought it.
    public void SwitchOn(bool isNew)
    {
        PlatformServicesProvider.Existing?.Owner.Destroy();
        TCPServer.Existing?.Owner.Destroy();
        IPhone.Here = this;
        if (isNew)
        {
            ((PretendAuthentication)Authentication).Forget();
            (KnownServer.UserId, KnownServer.Key) = ("", "");
        }
        Timers.AfterFrames(2, () =>
        {
            _ = PlatformServicesProvider.Instance;
            TCPServer.Instance.autoConnect = true;
        });
    }

    public void Write(string sender) => Brought?.Invoke(sender);

    internal void Tell(string what) => Heard?.Invoke(what);

    /// Answers in that one's mood: null when all is well, otherwise what went wrong.
    internal void Ask(Outsider who, Action<string?> answer)
    {
        var mood = Moods.GetValueOrDefault(who);
        if (mood == Mood.Silent) return;
        Timers.AfterRealSeconds(mood == Mood.Slow ? Late : Soon, () => answer(mood switch
        {
            Mood.Refuses => Reply.Canceled,
            Mood.Fails => "out of order",
            _ => null,
        }));
    }
}
