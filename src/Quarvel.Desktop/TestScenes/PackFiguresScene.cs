/*
 * Shows one kind of pack at a time and plays its opening. Show is the single way to a fresh, shut
 * pack: it stops a running opening, picks the type and resets flash, size and surprise. Open is a
 * routine that takes the pack through its steps at the times kept for its type. OnUpdate turns
 * keys into calls to these two, with _opening telling which of them Space means.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;
using Quarvel.Engine;
using Quarvel.Simulation;
using Key = Quarvel.Engine.Key;

namespace Quarvel.Desktop.TestScenes;

/// Every kind of pack by itself. Enter and Backspace leaf, Space opens it or shuts it again, X holds it still.
[TestScene("pack-figures")]
internal sealed class PackFiguresScene : Component
{
    private static readonly CardPackType[] Types = Enum.GetValues<CardPackType>();

    private PackFigure _pack = null!;
    private PackSurprise _surprise = null!;
    private Image _flash = null!;
    private Label _name = null!;
    private int _shown;
    /// <summary>
    /// Null while the pack is shut. It is not cleared when Open ends, so Space after a finished
    /// opening shuts the pack.
    /// </summary>
    private Routine? _opening;

    protected override void OnStart()
    {
        _ = GameSingleton.Instance;
        var root = TestScreen.Canvas("#1B2A4C");
        var screen = root.Screen();
        _name = screen.Text("Name", 360, 60, 680, 60, Letters.OverPictures with { Size = 34 });
        _pack = screen.Pack("Pack", 360, 150, 270);
        _surprise = screen.Part("Surprise", 0, 0, 0, 0).Add<PackSurprise>();
        // Added after the screen, so that the flash lies over the pack.
        _flash = root.With(SceneObject.Rect("Flash")).Add<Image>();
        _flash.RectTransform.Stretch();
        root.Enter();
        Show(0);
    }

    protected override void OnUpdate()
    {
        if (Keys.WasPressed(Key.Enter)) Show(_shown + 1);
        if (Keys.WasPressed(Key.Backspace)) Show(_shown - 1);
        if (Keys.WasPressed(Key.X)) _pack.IsFrozen = !_pack.IsFrozen;
        if (!Keys.WasPressed(Key.Space)) return;
        if (_opening is null) _opening = Run(Open());
        else Show(_shown);
    }

    private void Show(int pack)
    {
        // A routine left running would go on to open the next pack.
        _opening?.Stop();
        _opening = null;
        // Wraps at both ends. Adding the length first keeps a step back from 0 from being
        // negative: with ten types, -1 becomes 9 and 10 becomes 0.
        _shown = (pack + Types.Length) % Types.Length;
        var type = Types[_shown];
        _name.Text = $"{_shown} {type}";
        _flash.Alpha = 0;
        _pack.Show(type);
        _pack.Hop();
        // The default scale is zero, so the pack grows from nothing.
        _pack.Transform.LocalScale = default;
        _pack.Transform.ScaleTo(1, 0.25f);
        _surprise.Expect(type);
    }

    /// At the times that the lane keeps.
    private IEnumerator Open()
    {
        var times = GameSingleton.Instance.VisualDatabaseManager.GetCardPackTimeLine(Types[_shown])!;
        yield return Wait.Until(() => _pack.IsReady);
        _pack.Tremble();
        yield return Wait.Seconds(times.openPackTimeLine);
        _pack.Open();
        _surprise.Leap();
        // Both times count from the start of the trembling, so only their difference is left to
        // wait: with 1.2 and 1.5 that is 0.3 seconds.
        yield return Wait.Seconds(times.whiteFlashScreenTimeLine - times.openPackTimeLine);
        _flash.Alpha = 0.95f;
        _flash.FadeTo(0, 0.25f);
    }
}
