/*
 * Fills a page of the test panel with switches in two columns and a choice of graphics below them.
 * Build wires both directions: a touch goes through Changed to the setting, flag or scene object
 * that owns the value, and a function that reads the value back is kept beside the toggle.
 * OnEnabled uses those functions to bring the toggles up to date. The component stores no switch
 * values itself, so the owners remain the only truth.
 */
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;

namespace Quarvel.Client.DevTools;

/// What developers switch on and off while the game runs.
internal sealed class TestSwitches : Component
{
    private readonly List<(Toggle Toggle, Func<bool> IsOn)> _rows = [];

    private static TestConfig Flags => TestConfig.Instance;
    private static ReadWriteDataSetting Settings => GameSingleton.Instance.ReadWriteDataSetting;

    /// `number`: The one beside the panel's signs.
    public static void Build(SceneObject page, float height, Func<int> number)
    {
        // `number` is called when the last switch is touched, not while the page is built, so the
        // pack type is the number shown at that moment. Build gives the toggles no state; that is
        // left to OnEnabled.
        var switches = page.Add<TestSwitches>();
        (string Name, Func<bool> IsOn, Action<bool> Set)[] rows =
        [
            ("Sound", () => Settings.GetSoundSetting(), on => Settings.SetSoundSetting(on ? 1 : 0)),
            ("Music", () => Settings.GetMusicSetting(), on => Settings.SetMusicSetting(on ? 1 : 0)),
            ("Screen with a notch", () => Settings.GetNotchSetting(), on => Settings.SetNotchSetting(on)),
            ("Signs of the lobby", () => IsLobbyShown, on => IsLobbyShown = on),
            ("Older card page", () => Flags.OlderCardPage, ShowOlderCardPage),
            ("Fog", () => BattleSetup.Now.HasFog, on => PlaygroundManager.Existing?.TurnFOW(on)),
            ("Short practice", () => Flags.BurningSimulate, on => Flags.BurningSimulate = on),
            ("Interface test", () => Flags.GameplayUITest, ShowBattlePanel),
            ("Damage numbers", () => Flags.ShowTestDamageBlock, on => Flags.ShowTestDamageBlock = on),
            ("Bad line", () => Flags.TestConnectionSuck, on => Flags.TestConnectionSuck = on),
            ("Answer mittens here", () => Flags.TestAddBattleRequest, on => Flags.TestAddBattleRequest = on),
            ("Packs stay empty", () => Flags.TestBlockPackFromServer, on => Flags.TestBlockPackFromServer = on),
            ("Packs look like no.", () => Flags.TestCardPackEnable, on => (Flags.TestCardPackEnable, Flags.TestCardPackType) = (on, (CardPackType)number())),
        ];
        for (var i = 0; i < rows.Length; i++)
        {
            var (name, isOn, set) = rows[i];
            // Even rows stand at 80 and odd ones at 405, and each pair sits 64 lower. Row 3 comes
            // to 405 and height - 114.
            var toggle = page.TitledSwitch(name, 80 + i % 2 * 325, height - 50 - i / 2 * 64);
            toggle.Changed += set;
            switches._rows.Add((toggle, isOn));
        }
        // The row count is rounded up to whole pairs: 13 switches take 7 lines, which puts the
        // choice at height - 538.
        var graphics = page.Choice("Graphics", height - 90 - (rows.Length + 1) / 2 * 64, Letters.Ink);
        graphics.SetOptions(Enum.GetNames<GameSettingOption>());
        // The value is set before Changed is subscribed, so showing the present level doesn't
        // apply it again. The casts need GameSettingOption to count from 0 without gaps, because
        // the choice works with positions in the list of names.
        graphics.Value = (int)GameSetting.Level;
        graphics.Changed += level => GameSetting.SetGraphic((GameSettingOption)level);
    }

    /// Others may have changed them meanwhile.
    protected override void OnEnabled()
    {
        // This must not raise Changed, or a mere refresh would write settings back and build
        // another battle panel.
        foreach (var (toggle, isOn) in _rows) toggle.SetQuietly(isOn());
    }

    /// Without its signs the valley is seen alone.
    private static bool IsLobbyShown
    {
        // A sign without a CanvasGroup counts as shown. Without a lobby the list is empty and the
        // answer is true.
        get => LobbySigns.All(sign => sign.Get<CanvasGroup>() is not { Alpha: 0 });
        set
        {
            foreach (var sign in LobbySigns)
            {
                // Touches are blocked or let through together with the alpha, so hidden signs
                // don't catch what is meant for the valley.
                var group = sign.GetOrAdd<CanvasGroup>();
                (group.Alpha, group.BlocksTouches) = (value ? 1 : 0, value);
            }
        }
    }

    private static IEnumerable<SceneObject> LobbySigns => GameMainUiCanvas.Instance?.Owner.Children.Where(part => part.Name != "Backdrop") ?? [];

    /// The lobby makes its pages when it opens.
    private static void ShowOlderCardPage(bool isShown)
    {
        // The flag goes first, since the reloaded lobby builds its pages from it. In other scenes
        // it simply waits for the next lobby.
        Flags.OlderCardPage = isShown;
        if (GameSceneLoader.Instance.currentScene == SceneName.LobbyScene) MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }

    /// <summary>
    /// Switching on builds a panel only while a battle's interface exists; elsewhere just the flag
    /// changes. Switching off removes the panel if one is found.
    /// </summary>
    private static void ShowBattlePanel(bool isShown)
    {
        Flags.GameplayUITest = isShown;
        if (!isShown) GameLoop.Find<GameplayUITest>()?.Owner.Destroy();
        else if (GameplayUIRoot.Existing is { Owner: var battle })
        {
            var panel = GameplayTestTemplate.Build();
            panel.SetLayer(battle.Layer);
            panel.Enter(battle);
        }
    }
}
