using Quarvel.Art.Interface;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

[Template("Prefabs/Popups/RoadmapPopup")]
internal static class RoadmapTemplate
{
    private static SceneObject Build()
    {
        var page = Ui.FullScreen<RoadmapPopup>(out var popup);
        var night = page.With(SceneObject.Rect("Night"));
        night.RectTransform.Stretch();
        var dark = night.Add<Image>();
        (dark.Color, dark.IsOpaque) = (Color.Hex("#3A3A5C"), true);
        var road = popup.arenaTabScrollViewController = page.Add<ArenaTabScrollViewController>();
        var window = page.With(SceneObject.Rect("Window"));
        window.RectTransform.Stretch();
        window.TouchArea();
        window.Add<RectMask>();
        road.scroller = window.Add<RecycledList>();
        (road.scroller.Source, road.scroller.Ahead) = (road, 600);
        var column = page.With(SceneObject.Rect("Column"));
        (column.RectTransform.AnchorMin, column.RectTransform.AnchorMax, column.RectTransform.SizeDelta) = (new(0.5f, 0), new(0.5f, 1), new(720, 0));
        road.timeLineRewardProgressBar = TimeLineRewardProgressBar.Build(column);

        // Cards and places slide under it, not between the purse's signs.
        var awning = page.With(SceneObject.Rect("Awning"));
        awning.RectTransform.At(0.5f, 1, 0, 14).Sized(960 + 24, 170);
        var cloth = awning.Add<Image>();
        (cloth.Sprite, cloth.BlocksTouches) = (Resources.Load<Sprite>("GUI/Kit/Awning_Blue"), false);
        var head = page.With(SceneObject.Rect("Head"));
        head.RectTransform.At(0.5f, 1, 0, -Header.Height).Sized(720, 80);
        head.Ribbon(440).Get<Label>()!.Says("TITLE_TROPHY_ROAD");
        head.Find("Ribbon")!.RectTransform.At(0, 1, -6, -6);
        var way = head.CloseSign();
        way.RectTransform.AnchoredPosition = new(-48, -40);
        way.Clicked += popup.OnBackPressed;
        page.LobbyHeader();
        return page;
    }
}
