using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// One step of the start: how far it is, and what the game does meanwhile.
public readonly record struct LoadingProgress(int percent, string key_decs);

/// How far the start is. It measures nothing: each request takes it one step further.
public sealed class LoadingCanvas : Component
{
    public SetTextBlock? textStatus, textProgress;
    public LampStreet? street;
    public Image? valley;
    public LoadingProgress[] loadingProgressData = [new(14, "LOADING_LIGHT"), new(36, "LOADING_VALLEY"), new(64, "LOADING_GATE"), new(100, "LOADING_TEXT_3")];

    private readonly Bag _disposable = new();

    public int index { get; private set; }

    protected override void OnStart()
    {
        MessageBus.Subscribe<LoadingProgressRequest>(_ => OnLoadingProgressRequest()).AddTo(_disposable);
        MessageBus.Subscribe<PushBackToFirstSceneEvent>(_ => ResetIndex()).AddTo(_disposable);
        // Who only comes back takes fewer steps, and still leaves a lit street behind.
        MessageBus.Subscribe<LoadSceneEvent>(next =>
        {
            if (next.sceneName != SceneName.FirstScene && index < loadingProgressData.Length - 1) SetProgress(loadingProgressData.Length - 1);
        }).AddTo(_disposable);
        ResetIndex();
    }

    protected override void OnUpdate()
    {
        if (valley is { IsPainted: false } && ScreenCover.Instance.currentPopupOnTop is null) WaitingFlames.Tend();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    public void OnLoadingProgressRequest() => SetProgress(Math.Min(index + 1, loadingProgressData.Length - 1));
    public void ResetIndex() => SetProgress(0);

    public void SetProgress(int i)
    {
        index = i;
        ShowProgress(i);
    }

    public void ShowProgress(int i)
    {
        if (loadingProgressData.Length == 0) return;
        var step = loadingProgressData[Math.Clamp(i, 0, loadingProgressData.Length - 1)];
        textStatus?.Set(Ui.Local(step.key_decs));
        textProgress?.Set($"{step.percent / 100f:0%}");
        street?.Light(step.percent / 100f);
    }

    public void SetActive(bool visible) => Owner.SetActive(visible);
}
