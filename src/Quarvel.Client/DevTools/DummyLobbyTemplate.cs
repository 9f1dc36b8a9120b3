using System.Numerics;
using Quarvel.Art.Interface;
using static Quarvel.Client.HudParts;

namespace Quarvel.Client;

/// <summary>Stands where the game's first screens will be.</summary>
[Template("Scenes/FirstScene")]
[Template("Scenes/LobbyScene")]
internal static class DummyLobbyTemplate
{
    private const float Middle = 360;

    public static SceneObject Build()
    {
        var scene = new SceneObject("DeveloperLobby");
        var camera = scene.With(new("Camera")).Add<Camera>();
        camera.Background = Color.Hex("#5A8FA0");
        var canvas = scene.With(SceneObject.Rect("Canvas"));
        canvas.Add<Canvas>().Camera = camera;
        canvas.Backdrop("GUI/LobbyBackground/Battle");

        var screen = canvas.With(SceneObject.Rect("Screen"));
        screen.RectTransform.Sized(720, 1280);
        var lobby = screen.Add<DummyLobbyController>();
        screen.Text("Title", Middle, 1190, 660, 80, OverStreet with { Size = 54, Outline = 6 }).Text = "Quarvel";
        BuildModes(lobby, screen);
        BuildChoices(lobby, screen);
        screen.Sign("BattleButton", Meaning.Main, Middle, 190, 420, Ui.LargeSign).Named("Battle").Clicked += lobby.OnPlayOfflineNewAiBtnClicked;
        screen.Sign("PracticeButton", Meaning.Neutral, Middle, 80, 300).Named("Practice").Clicked += lobby.OnPlayOfflineBtnClicked;
        screen.Sign("SwitchesButton", Meaning.Neutral, 660, 1210, 76, 70, icon: "Gear").Clicked += () => TestConfigMono.Instance.Open();
        return scene;
    }

    private static void BuildModes(DummyLobbyController lobby, SceneObject screen)
    {
        var group = screen.Add<ToggleGroup>();
        foreach (var mode in Enum.GetValues<GameplayMode>())
        {
            var x = 88 + (int)mode * 136;
            var light = screen.Picture(mode + "Light", "GUI/Hud/Light", x, 970, new(230, 320));
            var poster = screen.Part(mode.ToString(), x, 970, 126, 176).Add<Image>();
            // They take seconds at the very first start.
            poster.Alpha = 0;
            Resources.LoadInBackground<Sprite>("GUI/CasualMode/Vertical_" + mode).OnDone(picture => (poster.Sprite, poster.Alpha) = (picture, 1));
            var toggle = poster.Owner.Add<Toggle>();
            (toggle.Group, toggle.Mark) = (group, light);
            lobby.gameModes.Add(toggle);
            screen.Text(mode + "Name", x, 860, 132, 40, OverStreet with { Size = 21, SmallestSize = 13 }).Says("TITLE_MODE_HEADER_" + mode);
        }
    }

    private static void BuildChoices(DummyLobbyController lobby, SceneObject screen)
    {
        // Later rows are built first, so that what unfolds lies above them.
        screen.ChoiceTitle("Map", 350);
        lobby.mapInput = screen.Field("MapNumber", 300, 350, 90, 52);
        (lobby.mapInput.Accepts, lobby.mapInput.Limit, lobby.mapInput.Text) = (char.IsAsciiDigit, 4, $"{CacheTool.mapId}");
        lobby.botFriendlyBattleToggle = BuildSwitch(screen, "All cards at level 9", 82, 420);
        lobby.chooseRandomBotDeckToggle = BuildSwitch(screen, "Random bot deck", 432, 420);
        lobby.FowToggle = BuildSwitch(screen, "Fog", 432, 350);
        lobby.botIntensionDropdown = screen.Choice("Bot deck", 500);
        lobby.botAIDropdown = screen.Choice("Practice bot", 580);
        lobby.arenaDropdown = screen.Choice("Arena", 660);
    }

    private static Toggle BuildSwitch(SceneObject screen, string title, float x, float y)
    {
        screen.Text(title + "Title", x + 174, y, 230, 40, OverStreet with { Size = 21, Align = TextAlign.Left }).Text = title;
        return screen.Switch(title, x, y);
    }
}
