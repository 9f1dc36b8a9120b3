/*
 * Shows the gallery: a painted valley, a scrolling list over it and a bar of tabs. Three tabs are
 * toggles in one group, and switching one on makes its page the source of the single shared list.
 * The other four are plain buttons that leave for another scene. OnCreated builds the list before
 * the tabs, because the tabs' handlers use it.
 */
using Quarvel.Art.Film;
using Quarvel.Art.Interface;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// All figures, effects, controls and sounds of the game.
[TestScene("gallery")]
internal sealed class GalleryScene : Component
{
    /// From tab to tab.
    private const float Step = 98;

    private readonly Kit _kit = new();
    private RecycledList _list = null!;

    protected override void OnCreated()
    {
        // A font that is already set stays; the font file is asked for only through the delegate.
        Font.Default ??= new(() => FontFiles.Inter("Bold"));
        var store = new PictureStore(Path.Combine(DataFolder.Default, "cache", "pictures"));
        var canvas = TestScreen.Canvas("#7FB2B8").Enter();

        var valley = Kit.Box(canvas, "Valley", 0, 0, 0, 0);
        valley.RectTransform.Stretch();
        valley.Add<Image>().Sprite = Kit.Draw(720, 1280, paint => Valley.Draw(paint, Valley.Morning, 300));
        _list = MakeList(canvas);
        // The pages are made once and live as long as their tabs' handlers, so what they have
        // loaded is still there when a tab is chosen again.
        MakeTabs(canvas, ("Figures", new FiguresPage(store, _kit)), ("Effects", new EffectsPage(store, _kit)), ("Sounds", new SoundsPage(Owner.Add<AudioSource>(), _kit)));
    }

    private static RecycledList MakeList(SceneObject canvas)
    {
        var window = Kit.Box(canvas, "List", 0, 0, 0, 0);
        window.RectTransform.Stretch(20, 0, 20, 130);
        window.Add<RectMask>();
        var list = window.Add<RecycledList>();
        (list.Spacing, list.Padding) = (6, (10, 30));
        return list;
    }

    private void MakeTabs(SceneObject canvas, params (string Name, GalleryPage Page)[] pages)
    {
        var bar = Kit.Box(canvas, "Tabs", 0, 0, 0, 0);
        bar.RectTransform.At(0.5f, 1, 0, -24).Sized(Kit.Width, 86);
        var group = bar.Add<ToggleGroup>();
        for (var i = 0; i < pages.Length; i++)
        {
            var (name, page) = pages[i];
            var tab = AddButton(bar, name, i).Add<Toggle>();
            (tab.Group, tab.Mark) = (group, Chosen(tab.Owner, name));
            tab.Changed += on =>
            {
                // The tab that is left reports a change too; only the one switched on may set the
                // source.
                if (!on) return;
                _list.Source = page;
                // The source alone is not enough: the rows on view belong to the page before, so
                // the list is told to build them again.
                _list.Reload();
            };
            // Comes after the handler is attached, so that switching on the first tab can bring up
            // its page.
            tab.IsOn = i == 0;
        }
        // The plain buttons take the places after the toggles, 3 to 6, and stay outside the group,
        // as they have no lasting state.
        AddButton(bar, "Controls", pages.Length).Add<Button>().Clicked += () => Scenes.Load("controls");
        AddButton(bar, "Popups", pages.Length + 1).Add<Button>().Clicked += () => Scenes.Load("popups");
        AddButton(bar, "Parts", pages.Length + 2).Add<Button>().Clicked += () => Scenes.Load("parts");
        AddButton(bar, "Blocks", pages.Length + 3).Add<Button>().Clicked += () => Scenes.Load("blocks");
    }

    private static SceneObject AddButton(SceneObject bar, string name, int place)
    {
        // Place 3 is the middle of seven, so x runs from -294 to 294 in steps of 98. Each button
        // is 94 wide, which leaves a gap of 4. More tabs would need another middle.
        var button = Kit.Box(bar, name, (place - 3) * Step, 0, Step - 4, 80);
        button.Add<Image>().Sprite = Sign(Meaning.Confirm, name);
        return button;
    }

    private static Sprite Sign(Meaning meaning, string name) => Kit.Draw(Step - 4, 80, paint =>
    {
        paint.Button(Brush.At(4, 4, Step - 12, 68), meaning);
        paint.Print(name, Brush.At(12, 4, Step - 28, 62), 30, Tone.Chalk);
    });

    /// <summary>
    /// Makes the picture that marks a tab as chosen: the same sign at the same size, painted with
    /// the main meaning, so it covers the plain one exactly.
    /// </summary>
    private static Image Chosen(SceneObject tab, string name)
    {
        var mark = Kit.Box(tab, "Chosen", 0, 0, Step - 4, 80).Add<Image>();
        mark.Sprite = Sign(Meaning.Main, name);
        // The mark lies over the whole tab and would otherwise catch the presses meant for the
        // toggle.
        mark.BlocksTouches = false;
        return mark;
    }
}
