/*
 * Gives each reminder its text, its delay in seconds and, where needed, a condition for sending
 * it. Reminders.Create picks the class by id, and the classes fill in what NotifyItem leaves to
 * them. The delays are worked out when asked for, from the clock, the spin data or the keys.
 */
using Quarvel.Client.App;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// The reminders by the ids of `NotificationConfig`.
internal static class Reminders
{
    /// <summary>
    /// Ids outside 0 to 4 give null, so the caller has to expect it.
    /// </summary>
    public static NotifyItem? Create(int id) => id switch
    {
        0 => new NotifyItemCase0(),
        1 => new NotifyItemCase1(),
        2 => new NotifyItemCase2(),
        3 => new NotifyItemCase3(),
        4 => new NotifyItemCase4(),
        _ => null,
    };
}

/// A new day brings a new pack.
public sealed class NotifyItemCase0 : NotifyItem
{
    protected override string Content => "You have a free daily reward!";
    protected override int Delay() => (int)GameTime.UntilMidnight.TotalSeconds;
}

/// The next free spin.
public sealed class NotifyItemCase1 : NotifyItem
{
    protected override string Content => "You have a free lucky spin!";
    /// <summary>
    /// The clamp comes before the cast: a spin already due gives 0 and not a negative delay, and a
    /// span too long for an int gives its greatest value.
    /// </summary>
    protected override int Delay() => (int)Math.Clamp(LuckySpinLocalData.Now.GetTimeToNextSpin().TotalSeconds, 0, int.MaxValue);
    public override bool IsAbleToPushNoti() => GetDelayTimeSecond() > 0;
}

/// An unlocked pack. It waits for slots that unlock by themselves.
public sealed class NotifyItemCase2 : NotifyItem
{
    public int cacheTime;
    public string packName = "";

    protected override string Content => packName + " unlocked!";
    protected override int Delay() => cacheTime;
    /// <summary>
    /// While this answers false, the two fields above lead to no message.
    /// </summary>
    public override bool IsAbleToPushNoti() => false;
}

/// Three days without a battle.
public sealed class NotifyItemCase3 : NotifyItem
{
    protected override string Content => "Your castle is under attack! Time to comeback!";
    /// <summary>
    /// 3 days of 24 hours of 3600 seconds.
    /// </summary>
    protected override int Delay() => 259200;
}

/// All keys are back.
public sealed class NotifyItemCase4 : NotifyItem
{
    protected override string Content => "All keys are available. Let’s battle and open card packs!!";
    public override bool IsAbleToPushNoti() => GetDelayTimeSecond() != 0;

    protected override int Delay()
    {
        var keys = GameSingleton.Instance.CardPackDataManager;
        // The last missing key decides: with 3 missing, the time of key 3 counts. A time already
        // past gives 0, as do full keys, and fractions of a second are dropped.
        return keys.MissingKeys == 0 ? 0 : (int)Math.Max(0, (keys.TimeOfKey(keys.MissingKeys) - GameTime.UtcNow).TotalSeconds);
    }
}
