using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// The developers' switches, over every scene.
public sealed class TestConfigMono : PersistentSingleton<TestConfigMono>
{
    private const int AboveAll = 100;

    private Canvas? panelTest;

    public void Open()
    {
        panelTest ??= Build();
        panelTest.Owner.SetActive(true);
        CameraUi.Show(panelTest);
    }

    public void Close() => panelTest?.Owner.SetActive(false);

    private Canvas Build()
    {
        var screen = Owner.With(SceneObject.Rect("Switches"));
        var canvas = screen.Add<Canvas>();
        (canvas.SortingLayer, canvas.Order) = (SortingLayer.Top, AboveAll);
        var panel = screen.Panel("Panel", 0, 0, 600, 760);
        panel.RectTransform.At(0.5f, 0.5f);
        panel.CloseSign().Clicked += Close;
        var switches = TestConfig.Instance;
        (string Name, Action<bool> Set)[] rows =
        [
            ("Screen with a notch", on => GameSingleton.Instance.ReadWriteDataSetting.SetNotchSetting(on)),
            ("Short battle", on => switches.BurningSimulate = on),
            ("Own sheets", on => CacheTool.IsUseOfflineData = on),
            ("Interface test", on => switches.GameplayUITest = on),
            ("Damage numbers", on => switches.ShowTestDamageBlock = on),
            ("Bad line", on => switches.TestConnectionSuck = on),
            ("Battle requests", on => switches.TestAddBattleRequest = on),
            ("No packs from the server", on => switches.TestBlockPackFromServer = on),
            ("Fog", on => PlaygroundManager.Existing?.TurnFOW(on)),
        ];
        for (var i = 0; i < rows.Length; i++)
        {
            var (name, set) = rows[i];
            var y = 684 - i * 65;
            panel.Text(name + "Title", 340, y, 380, 50, Letters.OnPaper with { Align = TextAlign.Left }, Letters.Ink).Text = name;
            panel.Switch(name.Replace(" ", ""), 90, y).Changed += set;
        }
        panel.Sign("EndGameTest", Meaning.Neutral, 300, 90, 340, Ui.SmallSign).Named("End of a battle").Clicked += () => Pool.Spawn("Prefabs/Test/EndGame", screen);
        return canvas;
    }
}
