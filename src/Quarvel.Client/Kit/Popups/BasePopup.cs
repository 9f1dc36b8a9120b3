using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Overlay popups open at once; of those in the queue one is open at a time.
public enum BasePopupType { Overlay, Queue }

/// How high something lies that opens by itself. `None` is for what the player or the server asks for now, which lies above all that.
public enum PopupPriorityEnum : byte { None, Low, Medium, High }

/// A window over the game. The same object serves for many showings: each begins in `Init`, opens once, and ends when the object goes back to the pool.
public abstract class BasePopup : Component
{
    private const float ClearSeconds = 0.2f, DoubleTapSeconds = 0.35f;

    public BasePopupType basePopupType;

    /// Hides it while another popup lies above.
    public bool HidePopupIfNotShown;

    /// Lives from `Init` to the end of the showing, also while the popup waits for its turn.
    protected readonly Bag _disposable = new();

    public float cachedBgCoverAlpha { get; private set; } = 200;
    public bool cachedAllowClickUnderCover { get; private set; }

    /// Shown, or waiting for its turn.
    public bool IsOpen { get; private set; }

    /// On its way out: it answers to nothing any more.
    public virtual bool IsClosing => _isLeaving;

    /// It tells why nothing comes over the line. While that is so, neither a scene nor a page takes it away.
    public virtual bool IsLastWord => false;

    /// The back key goes to what lies below.
    public virtual bool IgnoresBack => false;

    protected float durationTracking;
    private int _popupIndex;
    private PopupPriorityEnum _popupPriorityEnum;
    private bool _isLeaving;

    public virtual void Init(BasePopupType type)
    {
        _disposable.Clear();
        basePopupType = type;
        (_popupPriorityEnum, _popupIndex, durationTracking) = (PopupPriorityEnum.None, 0, 0);
        MessageBus.Publish(new EventScreenOpen(Owner.Name));
    }

    /// As it is, the screen darkens behind it and takes no touches.
    /// `isStack`: Off, it takes the place of the last popup that was opened this way.
    public void OpenPopup(bool addDarkBgCover = true, float bgCoverAlpha = 200, bool allowClickUnderCover = false, bool isStack = true)
    {
        cachedBgCoverAlpha = addDarkBgCover ? bgCoverAlpha : 0;
        cachedAllowClickUnderCover = allowClickUnderCover || !addDarkBgCover;
        durationTracking = 0;
        IsOpen = true;
        if (IsLastWord) LifetimeElement.Instance.HideReconnectPopup();
        if (basePopupType == BasePopupType.Overlay || PopupManager.Instance.TakeTurn(this)) DoSomethingWhenOpenPopup(isStack);
    }

    /// Now it is seen: at once, or when its turn comes. What moves or sounds begins here.
    public virtual void DoSomethingWhenOpenPopup(bool isStack)
    {
        if (NeedOpenSound()) GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_PopUp_Open, false);
        MessageBus.Publish(new UiElementShowUp(RectTransform, true, isStack, cachedBgCoverAlpha, cachedAllowClickUnderCover)
        {
            index = _popupIndex, priority = _popupPriorityEnum, hideIfNotShown = HidePopupIfNotShown,
        });
    }

    public virtual bool NeedOpenSound() => true;
    public virtual bool NeedCloseSound() => true;

    /// Closing what is closed does nothing.
    public virtual void ClosePopup() => CloseNow();

    /// The way that whole pages come: when they are painted the screen darkens, and clears with them. Such a page brings no dark of its own.
    protected void OpenInTheDark(float clearSeconds = ClearSeconds) => MessageBus.Publish(new RequestScreenFadeOut(clearSeconds) { Page = Owner });

    /// The way that whole pages go: the screen darkens, and clears without them.
    /// `unseen`: What else happens before it clears.
    protected void CloseInTheDark(Action? unseen = null)
    {
        if (!IsOpen || _isLeaving) return;
        _isLeaving = true;
        MessageBus.Publish(new RequestScreenFadeIn());
        Timers.AfterSeconds(ScreenFade.DarkenSeconds, () =>
        {
            _isLeaving = false;
            CloseNow();
            unseen?.Invoke();
            MessageBus.Publish(new RequestScreenFadeOut(ClearSeconds));
        }).AddTo(_disposable);
    }

    private void CloseNow()
    {
        if (!IsOpen) return;
        var seconds = ScreenTime.WholeSeconds(durationTracking);
        if (seconds >= 1) MessageBus.Publish(new EventScreenClose(Owner.Name, seconds));
        if (NeedCloseSound()) GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_PopUp_Close, false);
        Leave();
    }

    /// What the back key does while it lies on top.
    public virtual void OnBackPressed() => ClosePopup();

    /// A tap beside the popup. The second of a double tap was meant for what lay there before.
    public void OnCloseWithScreenCover()
    {
        if (durationTracking > DoubleTapSeconds) OnBackPressed();
    }

    public void SetPopupPriority(PopupPriorityEnum priority, int index) => (_popupPriorityEnum, _popupIndex) = (priority, index);

    /// Only switches its object.
    public void ShowPopupNormal(bool value) => Owner.SetActive(value);

    public void SetStrechRectTranform() => RectTransform.Stretch();

    /// Takes it from the screen and lets the next one in the queue have its turn.
    protected void Leave()
    {
        MessageBus.Publish(new UiElementShowUp(RectTransform, false, true, 200, false));
        Pool.Recycle(Owner);
    }

    /// However it went, nothing of this showing stays.
    internal virtual void EndShowing()
    {
        IsOpen = false;
        _disposable.Clear();
        if (!_isLeaving) return;
        // Somebody else was quicker.
        _isLeaving = false;
        MessageBus.Publish(new RequestScreenFadeOut(ClearSeconds));
    }

    protected override void OnUpdate() => durationTracking += ScreenTime.Frame;

    protected override void OnDestroyed() => _disposable.Dispose();
}
