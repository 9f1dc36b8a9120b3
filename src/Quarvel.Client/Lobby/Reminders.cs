using Quarvel.Client.App;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// <summary>The reminders by the ids of <see cref="NotificationConfig"/>.</summary>
internal static class Reminders
{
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

/// <summary>A new day brings a new pack.</summary>
public sealed class NotifyItemCase0 : NotifyItem
{
    protected override string Content => "You have a free daily reward!";
    protected override int Delay() => (int)(DateTime.UtcNow.Date.AddDays(1) - DateTime.UtcNow).TotalSeconds;
}

/// <summary>The next free spin.</summary>
public sealed class NotifyItemCase1 : NotifyItem
{
    protected override string Content => "You have a free lucky spin!";
    protected override int Delay() => (int)Math.Clamp(CacheTool.luckySpinLocalData.GetTimeToNextSpin().TotalSeconds, 0, int.MaxValue);
    public override bool IsAbleToPushNoti() => GetDelayTimeSecond() > 0;
}

/// <summary>An unlocked pack. It waits for slots that unlock by themselves.</summary>
public sealed class NotifyItemCase2 : NotifyItem
{
    public int cacheTime;
    public string packName = "";

    protected override string Content => packName + " unlocked!";
    protected override int Delay() => cacheTime;
    public override bool IsAbleToPushNoti() => false;
}

/// <summary>Three days without a battle.</summary>
public sealed class NotifyItemCase3 : NotifyItem
{
    protected override string Content => "Your castle is under attack! Time to comeback!";
    protected override int Delay() => 259200;
}

/// <summary>All keys are back.</summary>
public sealed class NotifyItemCase4 : NotifyItem
{
    protected override string Content => "All keys are available. Let’s battle and open card packs!!";
    public override bool IsAbleToPushNoti() => GetDelayTimeSecond() != 0;

    protected override int Delay()
    {
        var keys = GameSingleton.Instance.CardPackDataManager;
        var constants = GameSingleton.Instance.GameConfigManager.ConstantsConfig;
        var missing = constants.Maxkey - keys.GetCurrentKey();
        if (missing <= 0) return 0;
        var full = new DateTime(keys.GetLastTimeGetKey(), DateTimeKind.Utc).AddMinutes(missing * constants.Timetorecover1key);
        return (int)Math.Max(0, (full - DateTime.UtcNow).TotalSeconds);
    }
}
