using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

public sealed partial class PopupManager
{
    private readonly List<LoadingPopup> _loadingPopups = [];
    private ProgressPopup? progressPopup;

    public void ShowToastPopup(ToastPopupData data) => LifetimeElement.Instance.ShowToastPopup(data);
    public void HideToastPopup() => LifetimeElement.Instance.HideToastPopup();
    public void OnRequestScreenFadeOut(RequestScreenFadeOut data) => LifetimeElement.Instance.ShowScreenFadeOut(data.duration, data.Page);
    public void OnRequestScreenFadeIn(RequestScreenFadeIn data) => LifetimeElement.Instance.ShowScreenFadeIn();

    /// `failCallback`: Comes when the time is over.
    /// `showLoading`: Off, the screen is only locked.
    public void ShowLoadingPopup(float timeOut, Action? failCallback = null, bool showLoading = true)
    {
        if (Spawn<LoadingPopup>(Templates.loadingPopup) is not { } loading) return;
        if (!_loadingPopups.Contains(loading)) _loadingPopups.Add(loading);
        loading.Init(timeOut, failCallback, showLoading);
    }

    public void HideLoadingPopup()
    {
        foreach (var loading in _loadingPopups.ToArray()) loading.ClosePopup();
        _loadingPopups.Clear();
    }

    /// There is one: asked for again, it says something else.
    public void ShowProgressPopup(float time, string displayMess = "", string fallbackMess = "")
    {
        if (progressPopup is not { IsOpen: true }) progressPopup = Spawn<ProgressPopup>(Templates.progressPopup);
        progressPopup?.Init(time, displayMess, fallbackMess);
    }

    public void HideProgressPopup() => progressPopup?.ClosePopup();
}
