/*
 * Builds the lucky spin popup in code: the clock with eight prizes and its hand, the counter with
 * the spin and refresh signs, and the tray for won prizes. Build makes the page and the two groups
 * first, then hands them to BuildClock, BuildCounter and BuildTray, which create the parts and
 * store references to them in the groups' fields. A group must therefore exist before its helper
 * runs. Pendulum swings the two clock weights by itself while they are enabled.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

[Template("Prefabs/Popups/LuckySpinPopup")]
internal static class LuckySpinTemplate
{
    /// <summary>
    /// Centre of the clock face and the radius on which the prizes sit; case, slice, hand, prizes
    /// and glow are placed from X and Y, so they move together.
    /// </summary>
    private const float X = 360, Y = 790, Ring = 196;

    private static SceneObject Build()
    {
        var page = Ui.FullScreen<LuckySpinPopup>(out var popup);
        page.Backdrop("GUI/Kit/Wallpaper_Violet").Placeholder = Color.Hex("#4E3A80");
        var place = page.With(SceneObject.Rect("Place"));
        place.RectTransform.Sized(720, 1280);
        place.Picture("Light", "GUI/Kit/Glow", X, Y, new(920, 920)).Color = Color.Hex("#FFC98A").Faded(0.45f);
        foreach (var (x, y, way) in new[] { (60f, 760f, -1), (660f, 820f, 1) })
        {
            var cone = place.Picture("Weight", "GUI/Kit/ClockWeight", x, y);
            cone.Owner.Add<Pendulum>().way = way;
        }
        var clock = popup.luckySpinRewardPreviewGroup = place.Part("Clock", 360, 640, 720, 1280).Add<LuckySpinRewardPreviewGroup>();
        BuildClock(clock.Owner, clock);
        place.Picture("Mantel", "GUI/Kit/Mantel", 360, 58);
        var buttons = popup.luckySpinButtonGroup = place.Part("Counter", 360, 640, 720, 1280).Add<LuckySpinButtonGroup>();
        BuildCounter(buttons.Owner, buttons);
        BuildTray(buttons.Owner, clock);
        buttons.closeButton = place.Head("TITLE_LUCKY_CLOCK", "Red", 1280 - 124, popup.OnBackPressed)!.Owner;
        page.Purse();
        return page;
    }

    private static void BuildClock(SceneObject place, LuckySpinRewardPreviewGroup clock)
    {
        place.Picture("Case", "GUI/Kit/Clock", X, Y + 9);
        clock.slice = place.Picture("Slice", "GUI/Kit/ClockSlice", X, Y);
        // Sets the turning point about 5% up from the lower edge (14 / 284), so the slice swings
        // round the clock's centre instead of its own middle.
        clock.slice.RectTransform.Pivot = new(0.5f, 14f / 284);
        for (var i = 0; i < 8; i++)
        {
            var turn = i * MathF.PI / 4;
            var prize = LuckySpinRewardPreviewItem.Build(place, "Prize", X + Ring * MathF.Sin(turn), Y + Ring * MathF.Cos(turn));
            // Prizes run clockwise from the top, but the hand's Z angle grows anticlockwise, hence
            // the subtraction: prize 1 at the upper right gets 315, prize 2 at the right 270. The
            // remainder turns prize 0's 360 into 0.
            prize.angle = (360 - i * 45) % 360;
            clock.listItemsOnWheel.Add(prize);
        }
        var hand = place.Part("Hand", X, Y, 0, 0);
        clock.luckyWheel = place.Add<LuckyWheel>();
        clock.luckyWheel.indicator = hand;
        clock.trail = hand.Picture("Trail", "GUI/Kit/ClockTrail", 0, 0);
        hand.Picture("Arrow", "GUI/Kit/ClockHand", 0, 35);
        clock.grip = hand.Part("Grip", 0, 74, 0, 0);
        clock.rider = clock.grip.Picture("Mouse", "GUI/Kit/Actor_Rider", 0, -47);
        clock.rider.Owner.Add<Breath>();
    }

    private static void BuildCounter(SceneObject place, LuckySpinButtonGroup buttons)
    {
        buttons.timeCountdown = place.Tag("NextSpin", 360, 394, 440, 46, "Clock").Countdown();
        // The three signs made by Main lie on the same spot, so showing more than one at a time
        // would make them overlap.
        buttons.freeSpinButton = Main("FreeSpinButton", Meaning.Main, "TITLE_LuckySpin_0", null, buttons.OnClick_FreeSpin);
        buttons.adsSpinButton = Main("WatchButton", Meaning.Confirm, "TITLE_LuckySpin_Watch", "PuppetStage", buttons.OnClick_AdsSpin);
        buttons.paidSpinButton0 = Main("SpinButton", Meaning.Neutral, "", null, () => buttons.OnClick_PaidSpin(0));
        buttons.paidText0 = buttons.paidSpinButton0.Caption();
        buttons.paidSpinButton0.Content().Stretch(24, 18, 210, 8);
        buttons.paidPrice0 = buttons.paidSpinButton0.Owner.Tag("Price", 466, 58, 160, 56).Block();
        (buttons.paidSpinButton1, buttons.paidText1, buttons.paidPrice1) = Small("FiveSpinsButton", 196, "", () => buttons.OnClick_PaidSpin(1));
        (buttons.refreshButton, _, buttons.refreshPrice) = Small("RefreshButton", 524, "TITLE_REFRESH", buttons.OnClick_Refresh);
        (buttons.adsRefreshButton, _, var none) = Small("WatchRefreshButton", 524, "TITLE_REFRESH", buttons.OnClick_AdsRefresh);
        // Small gives each sign a price tag; this one is paid by watching, so the tag's parent is
        // hidden, not just its text.
        none.Owner.Parent!.SetActive(false);
        foreach (var sign in new[] { buttons.paidSpinButton0, buttons.paidSpinButton1, buttons.refreshButton }) sign.IsDear = true;
        buttons.adsRefreshButton.Owner.Icon("PuppetStage", 156, 54, 70);

        Button Main(string name, Meaning meaning, string key, string? icon, Action press)
        {
            var sign = place.Sign(name, meaning, 360, 302, 580, Ui.LargeSign, key, icon);
            sign.Clicked += press;
            return sign;
        }

        (Button, SetTextBlock, SetTextBlock) Small(string name, float x, string key, Action press)
        {
            var sign = place.Sign(name, Meaning.Neutral, x, 122, 312, 156, key);
            sign.Clicked += press;
            sign.Content().Stretch(20, 82, 20, 16);
            sign.Caption().uiTextMesh!.Style = Letters.OnSign with { Size = 28 };
            return (sign, sign.Caption(), sign.Owner.Tag("Price", 156, 54, 150, 48).Block());
        }
    }

    private static void BuildTray(SceneObject place, LuckySpinRewardPreviewGroup clock)
    {
        var tray = clock.rewardTrayHolder = place.Picture("Tray", "GUI/Kit/Saucers", 360, 300, null).Owner;
        var size = tray.RectTransform.SizeDelta;
        // Spaces five slots 129.6 apart round the tray's middle, from -259.2 to 259.2, with the
        // size read from the finished picture.
        for (var i = 0; i < 5; i++) clock.listItemsOnTray.Add(LuckySpinRewardPreviewItem.Build(tray, "Won", size.X / 2 + (i - 2) * 129.6f, size.Y / 2 + 4, 0.9f));
        clock.flying = LuckySpinRewardPreviewItem.Build(place, "Flying", 0, 0);
        // Takes the same place as the two refresh signs, at 524, 122.
        var skip = place.Sign("SkipButton", Meaning.Neutral, 524, 122, 312, 96, "TITLE_SKIP");
        skip.Clicked += clock.OnClick_ButtonSkip;
        clock.buttonSkip = skip.Owner;
    }
}

/// One weight sinks while the other rises.
internal sealed class Pendulum : Component
{
    private const float Way = 60, Seconds = 8;

    public int way;
    /// <summary>
    /// Taken only the first time: OnDisabled can stop the swing anywhere, and measuring again there
    /// would shift the weight a little with every reopening.
    /// </summary>
    private float? _rest;

    protected override void OnEnabled()
    {
        _rest ??= RectTransform.AnchoredPosition.Y;
        // With a rest of 760 and way -1 it starts at 790 and sinks to 730 in 4 seconds, then goes
        // back; way 1 mirrors that.
        RectTransform.AnchoredPosition = RectTransform.AnchoredPosition with { Y = _rest.Value - way * Way / 2 };
        RectTransform.MoveAnchoredYTo(_rest.Value + way * Way / 2, Seconds / 2).Eased(Ease.InOutSine).Looped(backAndForth: true).For(this);
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}
