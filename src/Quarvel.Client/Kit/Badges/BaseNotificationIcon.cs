namespace Quarvel.Client.Kit;

/// A mark on a button: there is something new behind it.
public abstract class BaseNotificationIcon : Component
{
    public SetTextBlock? textContent;

    protected readonly Bag _disposable = new();

    public virtual void Refresh() { }
    public virtual void SetTextContent(string text) => textContent?.Set(text);

    protected override void OnDestroyed() => _disposable.Dispose();
}
