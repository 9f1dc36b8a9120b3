/*
 * Builds the older card page and opens it. The template stacks the regions on one scrolling sheet,
 * from a blank header down to a blank footer, with the card wall between them. When the tab is
 * shown, it reports the visit, lets the base class show the page and then enters each region found
 * among its children.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.DevTools;

/// The older card page: today's lid, tray and tabs on one long sheet, with a tile for every card below them.
public sealed class CardManagerTab : BaseTab
{
    public override LobbyTabCode GetTabCode() => LobbyTabCode.CardManagerTab;

    public override void Show()
    {
        Report.Send(GameAnalyticsEvent.general_collection_screen);
        base.Show();
        foreach (var region in Owner.GetAllInChildren<TabCardMangerBaseCellView>()) region.Enter();
    }
}

[Template("Prefabs/Lobby/CardManagerTab")]
internal static class CardManagerTabTemplate
{
    private const float Header = 70;

    private static SceneObject Build()
    {
        var page = SceneObject.Rect("OlderCards");
        page.RectTransform.Stretch();
        page.Add<CardManagerTab>();
        // Anchored to the middle and to the full height: always 720 wide, as tall as the page.
        var column = page.With(SceneObject.Rect("Column"));
        (column.RectTransform.AnchorMin, column.RectTransform.AnchorMax, column.RectTransform.SizeDelta) = (new(0.5f, 0), new(0.5f, 1), new(720, 0));
        var sheet = column.Scroll("Sheet", spacing: 0).Content!.Owner;
        Place(SceneObject.Rect("Header"), Header);
        Place(TabCardMangerHeroRegionCellView.Build(), TabCardMangerHeroRegionCellView.Height);
        Place(TabCardManagerUserDeckInfoCellView.Build(), TabCardManagerUserDeckInfoCellView.Height);
        Place(TabCardManagerTabNavigationCellView.Build(), TabCardManagerTabNavigationCellView.Height);
        // Four cells fill the width exactly: 4 × 140 plus 3 gaps of 40 make 680. Change one of
        // these numbers and the others must follow.
        var wall = sheet.Grid("Collection", 680, new(140, 260));
        wall.Get<GridLayout>()!.Spacing = new(40, 10);
        // Has to sit on the grid itself, because it adds its tiles to its own owner.
        wall.Add<CardCollectionUi>();
        Place(SceneObject.Rect("Footer"), Drawer.Height);
        return page;

        void Place(SceneObject region, float height) => sheet.With(region).RectTransform.Sized(720, height);
    }
}
