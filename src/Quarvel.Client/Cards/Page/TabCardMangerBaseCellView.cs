using Quarvel.Client.App;

namespace Quarvel.Client.Cards;

/// A row of the card page that knows by itself what to show.
public abstract class TabCardMangerBaseCellView : Component
{
    protected readonly Bag _disposable = new();

    protected static CardManager Cards => GameSingleton.Instance.CardManager;

    public abstract void Refresh();

    /// The page was opened.
    public virtual void Enter() { }

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<RefreshDeckEvent>(_ => Refresh()).AddTo(_disposable);
        Refresh();
    }

    protected override void OnDisabled() => _disposable.Clear();

    /// A row as wide as the page; what lies on it keeps its place in wider windows.
    protected static T Make<T>(float height, out SceneObject row) where T : Component, new()
    {
        var cell = SceneObject.Rect(typeof(T).Name);
        row = cell.With(SceneObject.Rect("Row"));
        row.RectTransform.Sized(720, height);
        return cell.Add<T>();
    }
}
