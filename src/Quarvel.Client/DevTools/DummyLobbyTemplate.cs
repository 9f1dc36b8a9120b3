using System.Numerics;
using static Quarvel.Client.HudParts;

namespace Quarvel.Client;

/// <summary>Stands where the game's first screens will be.</summary>
[Template("Scenes/FirstScene")]
[Template("Scenes/LobbyScene")]
internal static class DummyLobbyTemplate
{
    private const float Middle = 360;

    private static readonly TextStyle Small = OnSign with { Size = 22 };

    public static SceneObject Build()
    {
        var scene = new SceneObject("DeveloperLobby");
        var camera = scene.With(new("Camera")).Add<Camera>();
        camera.Background = Color.Hex("#5A8FA0");
        var canvas = scene.With(SceneObject.Rect("Canvas"));
        canvas.Add<Canvas>().Camera = camera;
        var back = canvas.With(SceneObject.Rect("Background"));
        back.RectTransform.Sized(960, 1560);
        back.Add<Image>().Sprite = Resources.Load<Sprite>("GUI/LobbyBackground/Battle");

        var screen = canvas.With(SceneObject.Rect("Screen"));
        screen.RectTransform.Sized(720, 1280);
        var lobby = screen.Add<DummyLobbyController>();
        screen.Text("Title", Middle, 1190, 660, 80, OverStreet with { Size = 54, Outline = 6 }).Text = "Quarvel";
        BuildModes(lobby, screen);
        BuildChoices(lobby, screen);
        Sign(screen, "BattleButton", "Main", Middle, 190, 420, 116, "Battle", 46).Clicked += lobby.OnPlayOfflineNewAiBtnClicked;
        Sign(screen, "PracticeButton", "Neutral", Middle, 80, 300, 70, "Practice", 28).Clicked += lobby.OnPlayOfflineBtnClicked;
        return scene;
    }

    private static void BuildModes(DummyLobbyController lobby, SceneObject screen)
    {
        var group = screen.Add<ToggleGroup>();
        foreach (var mode in Enum.GetValues<GameplayMode>())
        {
            var x = 88 + (int)mode * 136;
            var light = screen.Picture(mode + "Light", "GUI/Hud/Light", x, 970, new(230, 320));
            var poster = screen.Picture(mode.ToString(), "GUI/CasualMode/Vertical_" + mode, x, 970, new(126, 176));
            poster.BlocksTouches = true;
            var toggle = poster.Owner.Add<Toggle>();
            (toggle.Group, toggle.Mark) = (group, light);
            lobby.gameModes.Add(toggle);
            screen.Text(mode + "Name", x, 860, 132, 40, OverStreet with { Size = 21, SmallestSize = 13 }).Text =
                GameSingleton.Instance.GameConfigManager.GetLocalization("TITLE_MODE_HEADER_" + mode, mode.ToString());
        }
    }

    private static void BuildChoices(DummyLobbyController lobby, SceneObject screen)
    {
        // Later rows are built first, so that what unfolds lies above them.
        lobby.mapInput = BuildField(screen, "Map", 350);
        lobby.botFriendlyBattleToggle = BuildSwitch(screen, "All cards at level 9", 200, 420);
        lobby.chooseRandomBotDeckToggle = BuildSwitch(screen, "Random bot deck", 540, 420);
        lobby.FowToggle = BuildSwitch(screen, "Fog", 540, 350);
        lobby.botIntensionDropdown = BuildDropDown(screen, "Bot deck", 500);
        lobby.botAIDropdown = BuildDropDown(screen, "Practice bot", 580);
        lobby.arenaDropdown = BuildDropDown(screen, "Arena", 660);
    }

    public static Button Sign(SceneObject parent, string name, string meaning, float x, float y, int width, int height, string text, float size)
    {
        var picture = parent.Picture(name, $"GUI/Hud/button_{meaning}_{width}x{height}", x, y);
        var button = picture.Press();
        button.PressedSprite = Resources.Load<Sprite>($"GUI/Hud/pressed_{meaning}_{width}x{height}");
        picture.Owner.Add<GameButtonSound>();
        picture.Owner.Text("Text", picture.RectTransform.SizeDelta.X / 2, picture.RectTransform.SizeDelta.Y / 2 + 4, width - 40, height, OnSign with { Size = size }, Ink).Text = text;
        return button;
    }

    private static DropDown BuildDropDown(SceneObject screen, string title, float y)
    {
        screen.Text(title, 150, y, 220, 50, OverStreet with { Size = 24, Align = TextAlign.Right }).Text = title;
        var box = screen.Picture(title + "Choice", "GUI/Hud/button_Neutral_380x62", 470, y);
        box.BlocksTouches = true;
        var choice = box.Owner.Add<DropDown>();
        choice.Caption = box.Owner.Text("Caption", box.RectTransform.SizeDelta.X / 2, box.RectTransform.SizeDelta.Y / 2 + 3, 340, 50, Small, Ink);
        var list = box.Owner.Part("List", box.RectTransform.SizeDelta.X / 2, 0, 380, 420);
        list.RectTransform.Pivot = new(0.5f, 1);
        var paper = list.Add<Image>();
        paper.Color = Color.Hex("#F6E8CB");
        var scroll = list.Add<ScrollView>();
        list.Add<RectMask>();
        var rows = list.With(SceneObject.Rect("Rows"));
        rows.RectTransform.At(0.5f, 1).Sized(380, 100);
        rows.Add<ColumnLayout>();
        rows.Add<ContentFitter>();
        scroll.Content = rows.RectTransform;
        list.SetActive(false);
        (choice.List, choice.Rows, choice.Row) = (list, rows, BuildRow);
        return choice;
    }

    private static SceneObject BuildRow()
    {
        var row = SceneObject.Rect("Row");
        row.RectTransform.Sized(380, 52);
        row.TouchArea();
        row.Add<Button>();
        row.Text("Text", 190, 26, 350, 50, Small, Ink);
        return row;
    }

    private static Toggle BuildSwitch(SceneObject screen, string title, float x, float y)
    {
        var box = screen.Picture(title, "GUI/Hud/Switch", x - 110, y);
        box.BlocksTouches = true;
        var toggle = box.Owner.Add<Toggle>();
        toggle.Mark = box.Owner.Picture("On", "GUI/Hud/SwitchOn", box.RectTransform.SizeDelta.X / 2, box.RectTransform.SizeDelta.Y / 2);
        screen.Text(title + "Title", x + 40, y, 230, 40, OverStreet with { Size = 21, Align = TextAlign.Left }).Text = title;
        return toggle;
    }

    private static TextInput BuildField(SceneObject screen, string title, float y)
    {
        screen.Text(title, 150, y, 100, 40, OverStreet with { Size = 24, Align = TextAlign.Right }).Text = title;
        var box = screen.Picture("MapNumber", "GUI/Hud/button_Neutral_120x58", 280, y);
        box.BlocksTouches = true;
        box.Owner.Add<RectMask>();
        var field = box.Owner.Add<TextInput>();
        field.Accepts = char.IsAsciiDigit;
        field.Limit = 4;
        field.Label = box.Owner.Text("Text", box.RectTransform.SizeDelta.X / 2, box.RectTransform.SizeDelta.Y / 2 + 3, 90, 40, Small, Ink);
        field.Text = $"{CacheTool.mapId}";
        return field;
    }
}
