/*
 * Keeps the developers' panel at hand in every scene. The first Open builds it, and later ones
 * just show it again, so the chosen tab and the typed number outlast closing. Build makes three
 * pages, has them filled by BuildMoments, TestSwitches and ConnectServerPanel, and lets the tabs
 * decide which one is active. If there is a TCPServer that doesn't connect by itself, the server
 * page opens at the start.
 */
using System.Collections;
using System.Globalization;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.DevTools;

/// The developers' panel, over every scene: Control and D open it.
public sealed class TestConfigMono : PersistentSingleton<TestConfigMono>
{
    /// <summary>
    /// Lower than the order of ErrorStrip in the same layer, so errors stay readable over the
    /// panel.
    /// </summary>
    private const int AboveAll = 100;
    private const float Width = 700, Height = 1060, PageHeight = Height - 220;

    /// How long the screen waits for nothing.
    private const float WaitingSeconds = 5;

    /// <summary>
    /// Null until the first Open. The tabs and the number field are set in Build as well, so what
    /// uses them has to come after it.
    /// </summary>
    private Canvas? panelTest;
    private Toggle[] _tabs = [];
    private TextInput _number = null!;

    /// <summary>
    /// An empty field counts as 0. The field takes six characters, so a typed number fits an int.
    /// </summary>
    private int Number => int.TryParse(_number.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var typed) ? typed : 0;

    public void Open()
    {
        panelTest ??= Build();
        panelTest.Owner.SetActive(true);
        CameraUi.Show(panelTest);
    }

    /// Where the server is chosen.
    public void OpenServer()
    {
        Open();
        // The server's tab has to stay the last one in Build. Open comes first because the array
        // is empty before that.
        _tabs[^1].IsOn = true;
    }

    public void Close() => panelTest?.Owner.SetActive(false);

    protected override void OnStart()
    {
        if (TCPServer.Existing is { autoConnect: false }) Run(AskForServer());
    }

    /// The game waits for the choice.
    private IEnumerator AskForServer()
    {
        // Open shows the canvas by way of CameraUi, whose camera may not be there yet when the
        // game starts.
        yield return Wait.Until(() => CameraUi.UiCamera is not null);
        OpenServer();
    }

    protected override void OnUpdate()
    {
        var isOpen = panelTest is { Owner.ActiveSelf: true };
        if (isOpen && Keys.WasPressed(Key.Space)) ShowWaiting();
        // Control has to be held while D goes down; the same keys close the panel again.
        if (!Keys.IsDown(Key.Control) || !Keys.WasPressed(Key.D)) return;
        if (isOpen) Close();
        else Open();
    }

    internal void ShowWaiting()
    {
        // The panel would otherwise lie over the popup that is to be seen.
        Close();
        PopupManager.Instance.ShowLoadingPopup(WaitingSeconds, () => LogMessage.Log("Nothing came"));
    }

    private Canvas Build()
    {
        var screen = Owner.With(SceneObject.Rect("Switches"));
        var canvas = screen.Add<Canvas>();
        (canvas.SortingLayer, canvas.Order) = (SortingLayer.Top, AboveAll);
        var panel = screen.Panel("Panel", 0, 0, Width, Height);
        panel.RectTransform.At(0.5f, 0.5f);
        panel.CloseSign().Clicked += Close;

        panel.Text("NumberTitle", 110, 70, 120, 50, Letters.OnPaper with { Size = 24, Align = TextAlign.Right }, Letters.Ink).Text = "Number";
        _number = panel.Number("Number", 245, 70, 130, 54);
        (_number.Limit, _number.Text) = (6, "1");
        panel.Sign("EndGameTest", Meaning.Neutral, 520, 70, 300, Ui.SmallSign).Named("End of a battle").Clicked += () => Pool.Spawn("Prefabs/Test/EndGame", screen);

        // Above those, so that what unfolds there covers them.
        _tabs = panel.Tabs("Pages", Width / 2 - 20, Height - 72, Width - 140, ("MomentsTab", ""), ("SwitchesTab", ""), ("ServerTab", ""));
        // In the order of the tabs above, since a tab's position picks its page. All pages start
        // hidden.
        var pages = new[] { Page("Moments"), Page("Switches"), Page("Server") };
        _tabs.WhenChosen(chosen =>
        {
            foreach (var (i, page) in pages.Index()) page.SetActive(i == chosen);
        });
        foreach (var (tab, page) in _tabs.Zip(pages)) tab.GetInChildren<Label>()!.Text = page.Name;

        BuildMoments(pages[0]);
        // Hands over a function instead of the number, so that the switches read what is typed at
        // that moment.
        TestSwitches.Build(pages[1], PageHeight, () => Number);
        ConnectServerPanel.Build(pages[2], PageHeight);
        // Comes last, when the pages are filled and the handler that shows them is attached.
        _tabs[0].IsOn = true;
        return canvas;

        SceneObject Page(string name)
        {
            var page = panel.Part(name, Width / 2, 110 + PageHeight / 2, Width, PageHeight);
            page.SetActive(false);
            return page;
        }
    }

    private void BuildMoments(SceneObject page)
    {
        for (var i = 0; i < TestMoments.All.Length; i++)
        {
            // Declared inside the loop, so each button keeps its own moment.
            var (name, begin) = TestMoments.All[i];
            // Three in a row, filled from the top: index 4 gets column 1 and row 1, which is x =
            // 136 + 214 = 350 and y = 840 - 50 - 64 = 726.
            page.Sign(name.Replace(" ", ""), Meaning.Neutral, 136 + i % 3 * 214, PageHeight - 50 - i / 3 * 64, 204, Ui.SmallSign).Named(name).Clicked += () =>
            {
                // Closes first, so that the panel doesn't cover what begins.
                Close();
                begin(Number);
            };
        }
    }
}
