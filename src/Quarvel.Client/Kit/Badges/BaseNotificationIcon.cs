namespace Quarvel.Client.Kit;

/// A mark on a button: there is something new behind it.
public abstract class BaseNotificationIcon : Component
{
    public SetTextBlock? textContent;
    public SceneObject notificationObject = null!;

    protected readonly Bag _disposable = new();

    public abstract void Refresh();
    public virtual void SetTextContent(string text) => textContent?.Set(text);

    /// Without news there is no mark.
    protected void Show(int news)
    {
        notificationObject.SetActive(news > 0);
        if (news > 0) SetTextContent($"{news}");
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}

public static partial class Ui
{
    /// A badge at a corner of the sign, which knows by itself when to show.
    public static T News<T>(this SceneObject sign, float x, float y, string tone = "Red") where T : BaseNotificationIcon, new()
    {
        var badge = sign.Badge("News", x, y, tone);
        var news = sign.Add<T>();
        (news.notificationObject, news.textContent) = (badge.Owner.Parent!, badge.Block());
        return news;
    }
}
