/*
 * Shows the last error of the log in a strip on a canvas of its own. Hear can run on whatever
 * thread writes the log, so it just leaves the text in _news; OnUpdate picks it up and touches the
 * interface. A click hides the strip until the next error.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// Developers see the last error over every scene until they touch it.
public sealed class ErrorStrip : PersistentSingleton<ErrorStrip>
{
    private const int AboveAll = 200;

    private Canvas _canvas = null!;
    private Label _text = null!;

    /// Workers have errors too.
    private volatile string? _news;

    protected override void OnCreated()
    {
        base.OnCreated();
        var screen = Owner.With(SceneObject.Rect("Errors"));
        _canvas = screen.Add<Canvas>();
        (_canvas.SortingLayer, _canvas.Order) = (SortingLayer.Top, AboveAll);
        var strip = screen.Part("Strip", 0, 0, 700, 84).Add<Image>();
        strip.RectTransform.At(0.5f, 1, 0, -6);
        strip.Color = Letters.Bad.Faded(0.92f);
        strip.Press().Clicked += () => screen.SetActive(false);
        _text = strip.Owner.Text("Text", 350, 42, 676, 76, Letters.OnPaper with { Size = 20, SmallestSize = 11 });
        // Error texts can hold brackets that would otherwise be taken for tags.
        _text.ReadsTags = false;
        screen.SetActive(false);
        Log.Written += Hear;
    }

    protected override void OnUpdate()
    {
        if (_news is not { } news) return;
        _news = null;
        // Longer texts, such as stack traces, are cut to their first 300 characters.
        _text.Text = news.Length > 300 ? news[..300] : news;
        _canvas.Owner.SetActive(true);
        CameraUi.Show(_canvas);
    }

    protected override void OnDestroyed() => Log.Written -= Hear;

    private void Hear(string text, bool isError)
    {
        if (isError) _news = text;
    }
}
