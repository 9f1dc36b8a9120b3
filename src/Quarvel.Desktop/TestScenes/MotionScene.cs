/*
 * Shows the tweens of the engine side by side, so that their motion can be compared. OnCreated
 * makes a labelled token for each value of Ease, then five for the special motions, and keeps
 * every tween in _tweens. The button at the bottom restarts that whole list. Box makes all the
 * objects and puts them on _canvas, which must therefore exist before the first call.
 */
using Quarvel.Art.Interface;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// Every ease as a running token, and below them what swings, hops and follows a path. The button starts all again.
[TestScene("motion")]
internal sealed class MotionScene : Component
{
    private static readonly Color[] Colors = [Color.Hex("#F2B33D"), Color.Hex("#5FB7E8"), Color.Hex("#E8695F")];

    private readonly List<Tween> _tweens = [];
    private SceneObject _canvas = null!;

    protected override void OnCreated()
    {
        // A default font that is already set stays; the labels below need one.
        Font.Default ??= new(() => FontFiles.Inter("Bold"));
        _canvas = TestScreen.Canvas("#2E4A5E").Enter();

        foreach (var ease in Enum.GetValues<Ease>())
        {
            // The number of the ease gives its line and colour: 0 stands at 600 in the first
            // colour, 4 at 600 - 144 = 456 in the second.
            var y = 600 - (int)ease * 36;
            Write($"{ease}", -250, y);
            _tweens.Add(Token(-130, y, Colors[(int)ease % 3]).MoveAnchoredXTo(280, 1).Eased(ease));
        }
        _tweens.Add(Shown("Punch", -260).PunchScale(new(0.6f), 0.8f));
        _tweens.Add(Shown("Turn", -130).PunchAngles(new(0, 0, 60), 0.8f));
        _tweens.Add(Shown("Shake", 0).ShakePosition(0.8f, new(20, 20, 0)));
        _tweens.Add(Shown("Jump", 130).JumpLocalTo(new(190, -320, 0), 60, 2, 1));
        _tweens.Add(Shown("Path", 260).FollowLocalPath([new(300, -320, 0), new(300, -260, 0), new(260, -260, 0), new(260, -320, 0)], 1));

        var button = Box("AgainButton", 0, -520, 240, 80);
        button.Add<Image>().Color = Color.Hex("#4FAE5B");
        // Restarts only what is in the list, so a new tween must be added there too.
        button.Add<Button>().Clicked += () => _tweens.ForEach(t => t.Restart());
        Write("Again", 0, -520, button);
    }

    private RectTransform Shown(string name, float x)
    {
        Write(name, x, -400);
        return Token(x, -320, Colors[0], 48);
    }

    private RectTransform Token(float x, float y, Color color, float size = 26)
    {
        var token = Box("Token", x, y, size, size);
        token.Add<Image>().Color = color;
        return token.RectTransform;
    }

    private void Write(string text, float x, float y, SceneObject? on = null)
    {
        var label = Box("Text", x, y, 200, 36).Add<Label>();
        label.Text = text;
        label.Style = TextStyle.Plain with { Size = 22 };
        // Box has already put the label on the canvas, for "Again" at the button's own 0, -520.
        // Only then is it handed to its new parent.
        if (on is not null) label.Owner.SetParent(on);
    }

    private SceneObject Box(string name, float x, float y, float width, float height)
    {
        var box = SceneObject.Rect(name);
        box.RectTransform.Sized(width, height).AnchoredPosition = new(x, y);
        return box.Enter(_canvas);
    }
}
