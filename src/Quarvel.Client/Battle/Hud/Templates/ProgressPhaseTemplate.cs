/*
 * Builds the page that shows what a battle brought. Build makes two progress displays, one for
 * trophies and one for the watering of the pumpkin, then the tags for the single winnings and a
 * board for a remark. Both displays share one place, and the tags and the remark all start at
 * height 0, so EndGamePhaseProgress has to choose and arrange what is seen.
 */
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// What a battle brought lies between the heroes' feet and the sign that leads on.
internal static class ProgressPhaseTemplate
{
    private const float Middle = 360, Bar = 332;

    public static EndGamePhaseProgress Build(SceneObject panel)
    {
        var progress = panel.Add<EndGamePhaseProgress>();
        var road = progress.progressTrophy = panel.Part("Trophies", Middle, Bar, 700, 128).Add<ProgressTrophy>();
        road.bar = BuildBar(road.Owner, "Gold", 316, 470);
        road.badge = road.Owner.Picture("NextArena", "", 602, 68, new(124, 124));
        road.badge.PreservesAspect = true;
        road.arenaText = road.Owner.Tag("ToArena", 316, -16, 380, 48, "Trophy");
        // Tag returns its label, whose parent is the whole tag; the icon in it is found under its
        // own name. Another icon above needs another name here, or the lookup gives null.
        road.smallBadge = road.arenaText.Owner.Parent!.Find("Trophy")!.Get<Image>()!;
        // Next reward of the trophy road
        if (Templates.Build("Prefabs/Popups/Gameplay/RoadReward") is { } reward) road.Owner.With(reward).RectTransform.At(0, 0, 81, 64).Sized(470, 0);

        // Same place and size as the trophy display, so only one of the two can be read at a time.
        var garden = progress.progressDrumstick = panel.Part("Wings", Middle, Bar, 700, 128).Add<ProgressDrumstick>();
        garden.bar = BuildBar(garden.Owner, "Sky", 316, 470);
        garden.pumpkin = garden.Owner.Picture("Pumpkin", "GUI/CasualMode/Pumpkin_0", 602, 82, new(170, 170));

        progress.trophies = BuildTag(panel, "WonTrophies", "Trophy");
        progress.wings = BuildTag(panel, "WonWater", "WateringCan");
        // The same image serves the tag and the garden, so this must wait until the wings tag is
        // built.
        garden.can = progress.wings.icon;
        progress.gold = BuildTag(panel, "WonGold", "Coin");
        progress.pack = BuildTag(panel, "WonPack", "GUI/PackReward/SilverPack");
        progress.remark = panel.Panel("Remark", Middle, 0, 620, 104);
        progress.remarkText = progress.remark.Text("Text", 310, 52, 560, 78, Letters.OnPaper with { Size = 32 }, Letters.Ink).Block();
        return progress;
    }

    private static WonTag BuildTag(SceneObject panel, string name, string icon)
    {
        var text = panel.Tag(name, Middle, 0, 210, 78, icon);
        // The style is copied with changes, so whatever is not named here stays as Tag set it.
        text.Style = text.Style with { Size = 42, SmallestSize = 15, Wraps = true, LineSpacing = 0.9f };
        var place = text.Owner.Parent!;
        // The name of the icon's object depends on how the icon was given: "Coin" is found as
        // Coin, but a path such as GUI/PackReward/SilverPack is found as Icon.
        var tag = place.Add<WonTag>();
        (tag.icon, tag.text, tag.number) = (place.Find(icon.Contains('/') ? "Icon" : icon)!.Get<Image>()!, text, text.Counting());
        return tag;
    }

    private static CustomProgressBar BuildBar(SceneObject parent, string tone, float x, float width)
    {
        // The board comes first so that the bar lies on it. It has a fixed size; x and width move
        // only the bar, which with 316 and 470 runs from 81 to 551.
        parent.Panel("Board", 350, 64, 640, 96);
        return parent.Bar("Bar", x, 64, width, 44, tone);
    }
}
