using System.Collections;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// A page of the lobby. It is made once, and shown and closed as the player leafs.
public abstract class BaseTab : Component
{
    /// Ends whenever the page closes.
    protected readonly Bag _disposable = new();

    private Action? _onActive;
    private bool isInited;

    public float durationTracking { get; private set; }

    public virtual LobbyTabCode GetTabCode() => LobbyTabCode.None;

    public virtual void Init()
    {
        if (isInited) return;
        isInited = true;
        RectTransform.Stretch();
        durationTracking = 0;
    }

    /// What is seen around the page.
    public Graphic? Wall { get; set; }

    /// Comes as soon as the page can be seen.
    public void SetActionOnActive(Action action) => _onActive = action;

    public virtual void Show()
    {
        Owner.SetActive(true);
        MessageBus.Publish(new OpenTabEvent(GetTabCode()));
        MessageBus.Publish(new EventScreenOpen(Owner.Name));
        durationTracking = 0;
        Run(Appear());
    }

    private IEnumerator Appear()
    {
        yield return Owner.HideUntilPainted(behind: Wall);
        _onActive?.Invoke();
    }

    public virtual void Close()
    {
        if (!Owner.ActiveSelf) return;
        var seconds = ScreenTime.WholeSeconds(durationTracking);
        if (seconds >= 1) MessageBus.Publish(new EventScreenClose(Owner.Name, seconds));
        Owner.SetActive(false);
    }

    protected override void OnUpdate() => durationTracking += ScreenTime.Frame;

    protected override void OnDisabled()
    {
        durationTracking = 0;
        _disposable.Clear();
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        _onActive = null;
    }
}
