using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Puts popups on the screen, darkens what lies behind them, and gives the back key to the one on top.
public sealed class ScreenCover : PersistentSingleton<ScreenCover>
{
    private const float DarkeningSeconds = 0.12f;

    private readonly Bag _disposable = new();

    private LobbyTabCode _page;

    /// From the lowest to the top.
    private readonly List<UiElementShowUp> _stackPopup = [];

    private Canvas _coverCanvas = null!;
    private Image coverImage = null!;
    private IDisposable? _shading;

    public bool isBackButtonEnable { get; private set; } = true;

    /// The one that makes room for the next of its kind.
    public RectTransform? currentOverlayPopup => Overlay?.targetPopupTransform;

    public RectTransform? currentPopupOnTop => _stackPopup.LastOrDefault()?.targetPopupTransform;

    public bool IsShown => _coverCanvas.Enabled;

    private UiElementShowUp? Overlay => _stackPopup.Find(element => !element.IsStackLayer);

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
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(page => _page = page.lobbyTabCode).AddTo(_disposable);
        MessageBus.Subscribe<ClearAllPopups>(_ => ClearAll()).AddTo(_disposable);
        MessageBus.Subscribe<OnBackButtonFunctionChanged>(change => isBackButtonEnable = change.isEnable).AddTo(_disposable);
        Pool.Recycled += Forget;
        Scenes.Loaded += OnSceneLoaded;
        Refresh();
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        _shading?.Dispose();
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
        (isBackButtonEnable, _page) = (true, LobbyTabCode.None);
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
        var last = element.IsStackLayer ? null : currentOverlayPopup;
        if (!_stackPopup.Exists(known => known.targetPopupTransform == target)) _stackPopup.Add(element);
        SortStack();
        if (last is not null && last != target) Pool.Recycle(last.Owner);
        Arrange();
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
        if (_stackPopup.RemoveAll(known => known.targetPopupTransform!.Owner == thing) > 0) Arrange();
    }

    /// Makes the screen show what the stack says.
    private void Arrange()
    {
        _stackPopup.RemoveAll(known => !known.targetPopupTransform!.Owner.Exists());
        _coverCanvas.Enabled = _stackPopup.Count > 0;
        // A cloth that a friend throws in from above leaves the dark, and the touches, to the popup below it.
        var lead = _stackPopup.FindLastIndex(element => element.WantsCover);
        if (lead < 0) coverImage.Owner.MoveToFront();
        for (var i = 0; i < _stackPopup.Count; i++)
        {
            if (i == lead) coverImage.Owner.MoveToFront();
            Place(_stackPopup[i]);
            _stackPopup[i].targetPopupTransform!.Owner.SetActive(!_stackPopup[i].hideIfNotShown || i >= lead);
        }
        if (lead >= 0) Darken(_stackPopup[lead].Alpha, _stackPopup[lead].allowClick);
        else if (_coverCanvas.Enabled) Darken(0, true);
        else
        {
            _shading?.Dispose();
            coverImage.Color = Color.Black.Faded(0);
        }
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
        _shading?.Dispose();
        // The frame in which a popup is built takes long: counted with it, the dark would come at once.
        _shading = Timers.AfterFrames(1, () => coverImage.ColorTo(Color.Black.Faded(Math.Clamp(alpha, 0, 255) / 255), DarkeningSeconds).InRealTime());
    }

    /// It is leaving: the screen gets as bright as it will be without it.
    internal void Brighten(RectTransform leaving)
    {
        var covering = _stackPopup.FindAll(element => element.WantsCover);
        if (covering.LastOrDefault()?.targetPopupTransform == leaving) Darken(covering.Count > 1 ? covering[^2].Alpha : 0, !coverImage.BlocksTouches);
    }

    private void OnShowCover(ShowCover cover)
    {
        _coverCanvas.Enabled = cover.IsShow;
        Darken(cover.Alpha, cover.allowClick);
    }

    /// Popups may refuse to close, and closing one may open the next: those stay.
    private void ClearAll()
    {
        if (currentOverlayPopup is { } overlay) Pool.Recycle(overlay.Owner);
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
        if (_stackPopup.FindLast(element => element.Popup is not { IgnoresBack: true })?.targetPopupTransform!.Owner is not { } top)
        {
            // Other pages lie before home.
            if (_page is LobbyTabCode.CardManagerTab or LobbyTabCode.Shop or LobbyTabCode.Social) MessageBus.Publish(new OpenTabInLobbyTrigger(LobbyTabCode.BattleTab));
            else AskToQuit();
            return;
        }
        if (top.Get<BasePopup>() is not { } popup) Pool.Recycle(top);
        else if (!popup.IsClosing) popup.OnBackPressed();
    }

    private static void AskToQuit() => PopupManager.Instance.ShowMessagePopup(new()
    {
        title = Ui.Local("QUIT_TITLE"), message = Ui.Local("TITLE_ASK_QUIT"),
        confirmBtnText = Ui.Local("QUIT_LEAVE"), OnConfirmAction = Device.Quit,
        negativeBtnText = Ui.Local("QUIT_STAY"), isDanger = true,
    });
}
