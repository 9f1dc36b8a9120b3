using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Puts popups on the screen, darkens what lies behind them, and gives the back key to the one on top.
public sealed class ScreenCover : PersistentSingleton<ScreenCover>
{
    private const float DarkeningSeconds = 0.12f;

    private readonly Bag _disposable = new();

    /// From the lowest to the top.
    private readonly List<UiElementShowUp> _stackPopup = [];

    private UiElementShowUp? _overlay;
    private bool _isOverlayOnTop;
    private Canvas _coverCanvas = null!;
    private Image coverImage = null!;

    public bool isBackButtonEnable { get; private set; } = true;

    /// The one outside of the stack.
    public RectTransform? currentOverlayPopup => _overlay?.targetPopupTransform;

    public RectTransform? currentPopupOnTop => Top?.targetPopupTransform;

    public bool IsShown => _coverCanvas.Enabled;

    private UiElementShowUp? Top => _overlay is not null && (_isOverlayOnTop || _stackPopup.Count == 0) ? _overlay : _stackPopup.LastOrDefault();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Existing != this) return;
        var canvas = Owner.With(SceneObject.Rect("Popups"));
        _coverCanvas = canvas.Add<Canvas>();
        (_coverCanvas.SortingLayer, _coverCanvas.Order) = (SortingLayer.GUI, 2);
        var cover = canvas.With(SceneObject.Rect("Cover"));
        cover.RectTransform.Stretch();
        coverImage = cover.Add<Image>();
        coverImage.Color = Color.Black.Faded(0);

        MessageBus.Subscribe<UiElementShowUp>(OnUiElementShowUp).AddTo(_disposable);
        MessageBus.Subscribe<ShowCover>(OnShowCover).AddTo(_disposable);
        MessageBus.Subscribe<ClearAllPopups>(_ => ClearAll()).AddTo(_disposable);
        MessageBus.Subscribe<OnBackButtonFunctionChanged>(change => isBackButtonEnable = change.isEnable).AddTo(_disposable);
        Pool.Recycled += Forget;
        Scenes.Loaded += OnSceneLoaded;
        Refresh();
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        Pool.Recycled -= Forget;
        Scenes.Loaded -= OnSceneLoaded;
    }

    protected override void OnUpdate()
    {
        if (Keys.Back) OnBack();
    }

    /// A new scene begins without the popups of the last one.
    public void Refresh()
    {
        CameraUi.Show(_coverCanvas);
        ClearAll();
    }

    /// Whoever switched the back key off is gone with his scene.
    private void OnSceneLoaded(string scene)
    {
        Refresh();
        isBackButtonEnable = true;
    }

    private void OnUiElementShowUp(UiElementShowUp element)
    {
        if (element.targetPopupTransform is not { } target || !target.Owner.Exists()) return;
        if (!element.IsShow)
        {
            target.Owner.SetActive(false);
            Forget(target.Owner);
            return;
        }
        if (!element.IsStackLayer) ShowOverlay(element);
        else
        {
            if (!_stackPopup.Exists(known => known.targetPopupTransform == target)) _stackPopup.Add(element);
            SortStack();
            if (_stackPopup[^1].targetPopupTransform == target) _isOverlayOnTop = false;
        }
        Arrange();
    }

    private void ShowOverlay(UiElementShowUp element)
    {
        var last = _overlay;
        (_overlay, _isOverlayOnTop) = (element, true);
        if (last is not null && last.targetPopupTransform != element.targetPopupTransform) Pool.Recycle(last.targetPopupTransform!.Owner);
    }

    /// Equals keep the order in which they came: the newest lies on top.
    private void SortStack()
    {
        var sorted = _stackPopup.Order().ToArray();
        _stackPopup.Clear();
        _stackPopup.AddRange(sorted);
    }

    /// Whatever leaves the screen, however it does, leaves nothing behind.
    private void Forget(SceneObject thing)
    {
        var isKnown = _stackPopup.RemoveAll(known => known.targetPopupTransform!.Owner == thing) > 0;
        if (_overlay?.targetPopupTransform!.Owner == thing) (_overlay, isKnown) = (null, true);
        if (isKnown) Arrange();
    }

    /// Makes the screen show what the stack says.
    private void Arrange()
    {
        _stackPopup.RemoveAll(known => !known.targetPopupTransform!.Owner.Exists());
        if (_overlay?.targetPopupTransform!.Owner.Exists() == false) _overlay = null;
        if (Top is not { } top)
        {
            _coverCanvas.Enabled = false;
            coverImage.Color = Color.Black.Faded(0);
            return;
        }
        foreach (var element in _stackPopup)
        {
            Place(element);
            element.targetPopupTransform!.Owner.SetActive(!element.hideIfNotShown || element == top);
        }
        coverImage.Owner.MoveToFront();
        Place(top);
        top.targetPopupTransform!.Owner.SetActive(true);
        Darken(top.Alpha, top.allowClick);
        _coverCanvas.Enabled = true;
    }

    private void Place(UiElementShowUp element)
    {
        var (rect, canvas) = (element.targetPopupTransform!, _coverCanvas.Owner);
        if (rect.Owner.Parent != canvas)
        {
            rect.Owner.SetParent(canvas, keepWorldPlace: false);
            (rect.AnchoredPosition3D, rect.LocalScale) = (Vector3.Zero, Vector3.One);
            rect.Owner.SetLayer(canvas.Layer);
        }
        rect.Owner.MoveToFront();
    }

    private void Darken(float alpha, bool allowClick)
    {
        coverImage.BlocksTouches = !allowClick;
        Tweens.Kill(coverImage);
        coverImage.ColorTo(Color.Black.Faded(Math.Clamp(alpha, 0, 255) / 255), DarkeningSeconds).InRealTime();
    }

    /// The one on top is leaving: it gets as bright as it will be without it.
    internal void Brighten(RectTransform leaving)
    {
        if (currentPopupOnTop == leaving && _overlay is null) Darken(_stackPopup.Count > 1 ? _stackPopup[^2].Alpha : 0, !coverImage.BlocksTouches);
    }

    private void OnShowCover(ShowCover cover)
    {
        _coverCanvas.Enabled = cover.IsShow;
        Darken(cover.Alpha, cover.allowClick);
    }

    /// Popups may refuse to close, and closing one may open the next: those stay.
    private void ClearAll()
    {
        if (_overlay is { } overlay) Pool.Recycle(overlay.targetPopupTransform!.Owner);
        foreach (var element in _stackPopup.ToArray().Reverse())
        {
            if (!_stackPopup.Contains(element)) continue;
            if (element.targetPopupTransform!.Owner.Get<BasePopup>() is { } popup) popup.ClosePopup();
            else Pool.Recycle(element.targetPopupTransform!.Owner);
        }
        Arrange();
    }

    private void OnBack()
    {
        LogMessage.Log("Back");
        if (!isBackButtonEnable || GameSceneLoader.Instance.currentScene != SceneName.LobbyScene) return;
        if (Top?.targetPopupTransform!.Owner is not { } top)
        {
            AskToQuit();
            return;
        }
        if (top.Get<BasePopup>() is not { } popup) Pool.Recycle(top);
        else if (!popup.IsClosing) popup.OnBackPressed();
    }

    private static void AskToQuit() => PopupManager.Instance.ShowMessagePopup(new()
    {
        message = Ui.Local("TITLE_ASK_QUIT"),
        confirmBtnText = Ui.Local("TITLE_Confirm"), OnConfirmAction = Device.Quit,
        negativeBtnText = Ui.Local("TITLE_Cancel"),
    });
}
