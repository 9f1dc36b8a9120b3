/*
 * Fills a page with lobby parts: the header, four packs on shelves, a countdown, page dots, a
 * progress bar, panels of several sizes and a row of tabs. All of it is placed by fixed numbers
 * and fed with sample values. Only the packs go through a table, which pairs each type with the
 * pose or movement it is to show.
 */
using Quarvel.Client.Kit;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// What leads through the lobby, packs, and panels of all sizes.
internal static class StreetParts
{
    public static void Build(SceneObject page)
    {
        var header = page.Header();
        header.House.Show("Morvane", 12, 0.64f);
        header.Keys.Show(4);

        (CardPackType Type, Action<PackFigure> Do)[] packs = [(CardPackType.LegendaryPack, pack => pack.Stand()), (CardPackType.GoldenPack, pack => pack.Hop()), (CardPackType.ChampionPack, pack => pack.Open()), (CardPackType.PlatinumPack, pack => pack.Stand())];
        for (var i = 0; i < packs.Length; i++)
        {
            page.Shelf("Shelf", 96 + i * 176, 940, 170);
            var pack = page.Pack("Pack", 96 + i * 176, 942, 110);
            pack.Show(packs[i].Type);
            // The pack is given its type first, and only then told to stand, hop or open.
            packs[i].Do(pack);
        }

        page.Text("Time", 120, 850, 200, 40, Letters.OverPictures).Countdown().Begin(TimeSpan.FromSeconds(75));
        var dots = page.PageDots("Dots", 360, 890);
        dots.Show(1, 4);
        // 90 against 50 shows how the bar looks when the value has gone past its maximum.
        page.Bar("Over", 590, 850, 200, 30, "Green").SetNormal(90, 50, ProgressType.CurrentAndMax, ProgressBarType.Linear);

        // The four panels share a middle at 730 and grow from 70 to 160 in height, to show the
        // frame at each size.
        for (var i = 0; i < 4; i++) page.Panel("Low", 96 + i * 176, 730, 166, 70 + i * 30);
        page.Panel("Wide", 360, 600, 700, 90);
        var tabs = page.Tabs("Tabs", 360, 500, 690, ("Season", "TITLE_SETTING"), ("Fame", "TITLE_MAILBOX"), ("Friends", "TITLE_REGION"));
        tabs[0].IsOn = true;
    }
}
