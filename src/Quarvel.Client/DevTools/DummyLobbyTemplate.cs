/*
 * Builds the developers' lobby in code and can put it where the game expects its lobby. TakePlace
 * registers Build under the name of the lobby's scene and then asks for that scene. Build makes
 * camera, canvas and controller, while BuildModes and BuildChoices hand the controller its
 * toggles, dropdowns and fields. All of these have to be set before DummyLobbyController.OnStart
 * runs, so Build returns the scene without entering it.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Client.Platform;
using static Quarvel.Client.Battle.HudParts;

namespace Quarvel.Client.DevTools;

/// Battles without a server. It takes the place of the lobby when a script says `open DeveloperLobby`, or the game starts with `--scene DeveloperLobby`.
[Template("Scenes/DeveloperLobby")]
public static class DummyLobbyTemplate
{
    public const string Scene = "DeveloperLobby";

    /// <summary>
    /// Half of the screen's width of 720, which Build sets.
    /// </summary>
    private const float Middle = 360;

    /// From now on this run has this lobby.
    public static void TakePlace()
    {
        FirstLoadingScene.WakeAll();
        // Has to precede the message below, which asks for the scene by this name.
        // DummyLobbyController asks for it by the same name before it looks for a match.
        Scenes.Register(nameof(SceneName.LobbyScene), () => Build().Enter());
        PolicyLocalData.Now.SetUserAcceptPolicy();
        // Accepting the policy in the line before doesn't take away a question that is already on
        // the screen.
        if (GameLoop.Find<PolicyRequestPopup>() is { } question) Pool.Recycle(question.Owner);
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }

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
        screen.Picture("Logo", "GUI/Kit/Logo", Middle, 1150);
        lobby.hero = screen.Part("Hero", Middle, 395, 10, 10).Add<FigureImage>();
        lobby.hero.Transform.LocalScale = new(1.9f);
        BuildModes(lobby, screen);
        // This button and the next differ in one thing: here the bot looks for a deck of its own,
        // there it doesn't. Both use the same dropdowns and switches.
        screen.Sign("BattleButton", Meaning.Main, Middle, 190, 420, Ui.LargeSign).Named("Battle").Clicked += lobby.OnPlayOfflineNewAiBtnClicked;
        screen.Sign("PracticeButton", Meaning.Neutral, Middle, 80, 300).Named("Practice").Clicked += lobby.OnPlayOfflineBtnClicked;
        // The controller keeps this button because ShowAccount hides it while nobody is logged in.
        lobby.serverButton = screen.Sign("ServerButton", Meaning.Neutral, 105, 80, 170).Named("Online");
        lobby.serverButton.Clicked += lobby.OnPlayOnlineBtnClicked;
        lobby.account = screen.Text("Account", Middle, 1255, 700, 36, OverStreet with { Size = 22 });
        BuildChoices(lobby, screen);
        return scene;
    }

    private static void BuildModes(DummyLobbyController lobby, SceneObject screen)
    {
        var group = screen.Add<ToggleGroup>();
        // GetValues returns the modes in ascending order, and the controller takes a toggle's
        // position for its mode. Leaving one out or sorting them otherwise would make posters
        // start the wrong mode.
        foreach (var mode in Enum.GetValues<GameplayMode>())
        {
            // Mode 0 stands at 88, mode 1 at 224 and mode 2 at 360, the middle of the screen.
            var x = 88 + (int)mode * 136;
            var light = screen.Picture(mode + "Light", "GUI/Hud/Light", x, 940, new(230, 320));
            var poster = screen.Part(mode.ToString(), x, 940, 126, 176).Add<Image>();
            // They take seconds at the very first start.
            poster.Alpha = 0;
            // The picture and its visibility are set together when loading is done, so no blank
            // poster shows before. The toggle works in the meantime.
            Resources.LoadInBackground<Sprite>("GUI/CasualMode/Vertical_" + mode).OnDone(picture => (poster.Sprite, poster.Alpha) = (picture, 1));
            var toggle = poster.Owner.Add<Toggle>();
            (toggle.Group, toggle.Mark) = (group, light);
            lobby.gameModes.Add(toggle);
            screen.Text(mode + "Name", x, 826, 124, 56, OverStreet with { Size = 21, SmallestSize = 15 }).Says("TITLE_MODE_HEADER_" + mode);
        }
    }

    /// What a developer may want to change lies behind the gear.
    private static void BuildChoices(DummyLobbyController lobby, SceneObject screen)
    {
        var paper = screen.Panel("Choices", Middle, 500, 690, 500);
        paper.CloseSign().Clicked += () => paper.SetActive(false);
        // Hidden, but complete: the controller fills and reads these controls whether or not the
        // paper was ever opened.
        paper.SetActive(false);
        screen.Sign("ChoicesButton", Meaning.Neutral, 650, 80, 76, 70, icon: "Gear").Clicked += () => paper.SetActive(true);

        // Later rows are built first, so that what unfolds lies above them.
        paper.Sign("SwitchesButton", Meaning.Neutral, 452, 70, 140, 62).Named("Panel").Clicked += TestConfigMono.Instance.Open;
        // Instance is read while the lobby is built, not at the click; the button stays bound to
        // that panel.
        paper.Sign("ServerChoice", Meaning.Neutral, 600, 70, 140, 62).Named("Server").Clicked += TestConfigMono.Instance.OpenServer;
        paper.ChoiceTitle("Map", 70, Letters.Ink);
        lobby.mapInput = paper.Number("MapNumber", 320, 70, 90, 52);
        (lobby.mapInput.Limit, lobby.mapInput.Text) = (4, $"{BattleSetup.Now.Map}");
        // Despite its name it carries the bot's full levels: OnStart sets it from
        // Bot.HasFullLevels, and PlayOffline passes it on as the last argument of the new Bot.
        lobby.botFriendlyBattleToggle = paper.TitledSwitch("All cards at level 9", 90, 220);
        lobby.chooseRandomBotDeckToggle = paper.TitledSwitch("Random bot deck", 420, 220);
        lobby.FowToggle = paper.TitledSwitch("Fog", 90, 150);
        // The dropdown rows follow at 290, 360 and 430, from the lowest to the highest, as the
        // order of building demands.
        lobby.botIntensionDropdown = paper.Choice("Bot deck", 290, Letters.Ink);
        lobby.botAIDropdown = paper.Choice("Practice bot", 360, Letters.Ink);
        lobby.arenaDropdown = paper.Choice("Arena", 430, Letters.Ink);
    }
}
