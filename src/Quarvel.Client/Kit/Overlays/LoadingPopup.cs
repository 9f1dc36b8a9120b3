namespace Quarvel.Client.Kit;

/// Locks the screen until an answer comes or its time is over.
public sealed class LoadingPopup : BasePopup
{
    public SceneObject loadingIconTrans = null!;

    private Action? failLoadingCallback;
    private float countdown;

    public void Init(float maxLoadingDuration, Action? failLoadingCallback, bool showLoading)
    {
        Init(BasePopupType.Overlay);
        (countdown, this.failLoadingCallback) = (maxLoadingDuration, failLoadingCallback);
        ShowLoadingAnim(showLoading);
        MessageBus.Publish(new OnBackButtonFunctionChanged(false));
        OpenPopup(addDarkBgCover: false);
    }

    public void ShowLoadingAnim(bool isShow) => loadingIconTrans.SetActive(isShow);

    public override bool NeedOpenSound() => false;
    public override bool NeedCloseSound() => false;
    public override void OnBackPressed() { }

    public override void ClosePopup()
    {
        if (IsOpen) Leave();
    }

    internal override void EndShowing()
    {
        if (IsOpen) MessageBus.Publish(new OnBackButtonFunctionChanged(true));
        base.EndShowing();
    }

    protected override void OnUpdate()
    {
        countdown -= Time.Delta;
        if (countdown >= 0 || !IsOpen) return;
        failLoadingCallback?.Invoke();
        ClosePopup();
    }
}

[Template("Prefabs/Popups/LoadingPopup")]
internal static class LoadingTemplate
{
    private static SceneObject Build()
    {
        var screen = Ui.FullScreen<LoadingPopup>(out var loading);
        loading.loadingIconTrans = screen.LateSign();
        loading.loadingIconTrans.Spinner();
        return screen;
    }
}
