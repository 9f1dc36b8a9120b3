/*
 * Builds and runs a panel of test switches and buttons that begin chosen moments of the game.
 * Control and D open or close it; the first opening builds it, and later ones only show it again.
 * Switches write straight into TestConfig, the settings or the playground, while moments close the
 * panel and start with the number typed in the field.
 */
using System.Globalization;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// The developers' panel, over every scene: Control and D open it.
public sealed class TestConfigMono : PersistentSingleton<TestConfigMono>
{
    private const int AboveAll = 100;
    private const float Width = 700, Height = 1060;

    private Canvas? panelTest;
    private Label state = null!;
    private TextInput number = null!;

    public void Open()
    {
        // Built once and then kept, so the switches and the number stay as they were left. Only
        // the state text is read anew each time.
        panelTest ??= Build();
        panelTest.Owner.SetActive(true);
        CameraUi.Show(panelTest);
        state.Text = TestMoments.State();
    }

    public void Close() => panelTest?.Owner.SetActive(false);

    protected override void OnUpdate()
    {
        // Control may be held for long, but D counts only in the frame it goes down, or the panel
        // would flicker open and shut.
        if (!Keys.IsDown(Key.Control) || !Keys.WasPressed(Key.D)) return;
        if (panelTest is { Owner.ActiveSelf: true }) Close();
        else Open();
    }

    private Canvas Build()
    {
        var screen = Owner.With(SceneObject.Rect("Switches"));
        var canvas = screen.Add<Canvas>();
        (canvas.SortingLayer, canvas.Order) = (SortingLayer.Top, AboveAll);
        var panel = screen.Panel("Panel", 0, 0, Width, Height);
        panel.RectTransform.At(0.5f, 0.5f);
        panel.CloseSign().Clicked += Close;
        BuildSwitches(panel);
        // Hangs on the canvas beside the panel, so closing the panel hides it too.
        panel.Sign("EndGameTest", Meaning.Neutral, 520, 690, 300, Ui.SmallSign).Named("End of a battle").Clicked += () => Pool.Spawn("Prefabs/Test/EndGame", screen);
        BuildMoments(panel);
        state = panel.Text("State", Width / 2, 74, Width - 80, 100, Letters.OnPaper with { Size = 20, Align = TextAlign.Left }, Letters.Ink);
        return canvas;
    }

    private void BuildSwitches(SceneObject panel)
    {
        // Taken once, when the panel is built. The last row reads Number at the moment it is
        // flipped, so a number typed later has no effect until the next flip. The fog row does
        // nothing where there is no playground.
        var switches = TestConfig.Instance;
        (string Name, Action<bool> Set)[] rows =
        [
            ("Screen with a notch", on => GameSingleton.Instance.ReadWriteDataSetting.SetNotchSetting(on)),
            ("Short battle", on => switches.BurningSimulate = on),
            ("Own sheets", on => TestConfig.Instance.UseOwnSheets = on),
            ("Interface test", on => switches.GameplayUITest = on),
            ("Damage numbers", on => switches.ShowTestDamageBlock = on),
            ("Bad line", on => switches.TestConnectionSuck = on),
            ("Battle requests", on => switches.TestAddBattleRequest = on),
            ("No packs from the server", on => switches.TestBlockPackFromServer = on),
            ("Fog", on => PlaygroundManager.Existing?.TurnFOW(on)),
            ("Packs look like no.", on => (switches.TestCardPackEnable, switches.TestCardPackType) = (on, (CardPackType)Number)),
        ];
        for (var i = 0; i < rows.Length; i++)
        {
            var (name, set) = rows[i];
            // Two columns, at 80 and 405, filled row by row: the fourth switch (i = 3) is at 405,
            // 936. Ten of them reach down to 762, just above the row with the number; more would
            // run into it.
            var (x, y) = (80 + i % 2 * 325, Height - 66 - i / 2 * 58);
            panel.Text(name + "Title", x + 165, y, 220, 50, Letters.OnPaper with { Size = 22, Align = TextAlign.Left }, Letters.Ink).Text = name;
            panel.Switch(name.Replace(" ", ""), x, y).Changed += set;
        }
    }

    private void BuildMoments(SceneObject panel)
    {
        panel.Text("NumberTitle", 110, 690, 120, 50, Letters.OnPaper with { Size = 24, Align = TextAlign.Right }, Letters.Ink).Text = "Number";
        number = panel.Field("Number", 245, 690, 130, 54);
        (number.Accepts, number.Limit, number.Text) = (char.IsAsciiDigit, 6, "1");
        // Three columns: the fifth button (i = 4) stands at 350, 556.
        for (var i = 0; i < TestMoments.All.Length; i++)
        {
            var (name, begin) = TestMoments.All[i];
            panel.Sign(name.Replace(" ", ""), Meaning.Neutral, 136 + i % 3 * 214, 620 - i / 3 * 64, 204, Ui.SmallSign).Named(name).Clicked += () =>
            {
                // Closes first, so that the panel doesn't lie over what begins. The field keeps
                // its text while hidden, so Number can still be read.
                Close();
                begin(Number);
            };
        }
    }

    /// <summary>
    /// An empty field counts as 0. Six digits at most always fit an int.
    /// </summary>
    private int Number => int.TryParse(number.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var typed) ? typed : 0;
}
