/*
 * Builds the scene of the map tool and, in a second template, the cell it consists of. Build gives
 * MapToolController its camera and number field and ties the buttons to its methods. The
 * controller spawns the cells by the path in MapCellTemplate's attribute, so the two have to
 * agree.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// The field above, the tools below.
public static class MapToolTemplate
{
    public static SceneObject Build()
    {
        var scene = new SceneObject("MapTool");
        var camera = scene.With(new("Camera")).Add<Camera>();
        camera.Background = Color.Hex("#3E6B48");
        var grid = scene.With(new("Grid"));
        // Raised to make room for the tools below. The controller converts the pointer into the
        // grid's own space, so clicks still meet the right cells.
        grid.Transform.Position = new(0, 0.9f, 0);
        var tool = grid.Add<MapToolController>();
        tool.view = camera;

        var screen = scene.With(SceneObject.Rect("Canvas"));
        screen.Add<Canvas>().Camera = camera;
        var paper = screen.Panel("Tools", 0, 0, 640, 220);
        paper.RectTransform.At(0.5f, 0);
        paper.RectTransform.AnchoredPosition = new(0, 14);
        paper.Text("MapTitle", 76, 160, 90, 44, Letters.OnPaper with { Size = 24 }, Letters.Ink).Text = "Map";
        tool.mapIdInputfield = paper.Field("MapNumber", 190, 160, 120);
        (tool.mapIdInputfield.Accepts, tool.mapIdInputfield.Limit, tool.mapIdInputfield.Text) = (char.IsAsciiDigit, 4, "1");
        paper.Sign("Load", Meaning.Neutral, 350, 160, 160, Ui.SmallSign).Named("Load").Clicked += tool.OnLoadMapBtnClicked;
        paper.Sign("Save", Meaning.Main, 530, 160, 160, Ui.SmallSign).Named("Save").Clicked += tool.OnSaveMapBtnClicked;
        var brush = paper.Sign("Brush", Meaning.Neutral, 120, 62, 182, Ui.SmallSign);
        // The sign was built without a caption, so it needs one before the first click.
        ShowBrush();
        brush.Clicked += () =>
        {
            // Switching comes first, because ShowBrush reads the new mode from the tool.
            tool.OnSwitchConfigModeClicked();
            ShowBrush();
        };
        paper.Sign("Ways", Meaning.Neutral, 320, 62, 182, Ui.SmallSign).Named("Find ways").Clicked += tool.OnCreateDirMapClicked;
        paper.Sign("Straight", Meaning.Neutral, 520, 62, 182, Ui.SmallSign).Named("Straight on").Clicked += tool.OnCreateDirTouchdownMapClicked;
        return scene;

        void ShowBrush() => brush.Named(tool.curConfigMode == MapObjectType.ManaTower ? "Lamps" : "Obstacles");
    }
}

[Template("Prefabs/Test/MapCell")]
internal static class MapCellTemplate
{
    /// <summary>
    /// Slightly smaller than the cell, which leaves a gap of 0.02 between neighbours as a grid
    /// line.
    /// </summary>
    private const float Side = BattleConfigs.rawMapCellLen - 0.02f;

    /// <summary>
    /// One white pixel serves all cells: Size stretches it, and SetObstacle gives it its colour.
    /// </summary>
    private static readonly Sprite Square = new(new Texture(1, 1, [255, 255, 255, 255]), 1);

    private static SceneObject Build()
    {
        var place = new SceneObject("Cell");
        var cell = place.Add<MapToolCell>();
        cell.sprite = place.Add<SpriteRenderer>();
        (cell.sprite.Sprite, cell.sprite.Size) = (Square, new(Side));
        // An object of its own, so that SetDirection turns the arrow and not the square. Its
        // picture has order 1 to lie above the square.
        var arrow = place.With(new("Arrow"));
        var picture = arrow.Add<SpriteRenderer>();
        (picture.Sprite, picture.FlipY, picture.Size, picture.Order) = (Resources.Load<Sprite>("GUI/Home/Arrow"), true, new(0.3f), 1);
        cell.arrow = arrow.Transform;
        return place;
    }
}
