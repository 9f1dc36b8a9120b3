using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Shop;

/// The lucky clock, on the lowest shelf. A tap opens it.
internal static class ClockShelf
{
    public const float Height = 340;

    private const float Middle = 360, Plank = 92, Size = 240;

    /// It can be switched off from afar.
    public static bool IsThere => PlatformServicesProvider.Instance.RemoteConfigService?.GetBoolValue(MarketingConfig.KEY_FUNCTION_LUCKYSPIN) != false;

    public static SceneObject Make()
    {
        var row = SceneObject.Rect("LuckyClock");
        row.RectTransform.Sized(720, Height);
        row.Shelf("Plank", Middle, Plank, 690);
        var clock = row.Picture("Clock", "GUI/Kit/Clock", Middle, Plank + Size / 2, new(Size));
        clock.Press().Clicked += () => PopupManager.Instance.ShowPopup(PopupType.LuckySpinPopup);
        var hand = clock.Owner.Picture("Hand", "GUI/Kit/ClockHand", Size / 2, Size / 2 + 12);
        hand.Transform.LocalScale = new(0.36f);
        row.Every(5, () => hand.Transform.PunchAngles(new(0, 0, 12), 0.7f, 4));
        row.Tag("Price", Middle, 48, 140, 48, "Gem").Text = $"{GameSingleton.Instance.Data.Rules.Prices.GetSpins(1)}";
        return row;
    }
}
