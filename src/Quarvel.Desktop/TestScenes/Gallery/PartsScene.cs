/*
 * Puts five pages of screen parts behind a bar of tabs. Each entry of Pages gives a caption and
 * the method that fills an empty page. All pages are built up front and hidden, and each tab then
 * turns its own page on and off.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// What screens are made of, one page for each kind.
[TestScene("parts")]
internal sealed class PartsScene : Component
{
    private static readonly (string Name, Action<SceneObject> Build)[] Pages = [("Cards", CardParts.Build), ("Street", StreetParts.Build), ("People", PeopleParts.Build), ("Guild", GuildParts.Build), ("Road", RoadParts.Build)];

    protected override void OnCreated()
    {
        // The value is dropped; the singleton is only touched here, two frames before the parts
        // are built.
        _ = GameSingleton.Instance;
        Timers.AfterFrames(2, Build);
    }

    private static void Build()
    {
        var root = TestScreen.Canvas();
        root.Backdrop("GUI/Kit/Pegboard");
        var screen = root.Screen();
        var tabs = screen.Tabs("Pages", 360, 30, 716, [.. Pages.Select(page => (page.Name, ""))]);
        for (var i = 0; i < Pages.Length; i++)
        {
            // The tabs were made with empty texts, so the captions are written into their labels
            // here.
            tabs[i].Owner.Find("Text")!.Get<Label>()!.Text = Pages[i].Name;
            var page = screen.With(SceneObject.Rect(Pages[i].Name + "Page"));
            page.RectTransform.Stretch(0, 60, 0, 0);
            Pages[i].Build(page);
            page.SetActive(false);
            // Changed hands over the new state, which is just what SetActive takes, so leaving a
            // tab hides its page.
            tabs[i].Changed += page.SetActive;
        }
        // Waits until every page is hidden and connected, so that this switch shows the first one.
        tabs[0].IsOn = true;
        root.Enter();
    }
}
