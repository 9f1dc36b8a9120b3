using System.Collections;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Covers the screen while the line is lost. Most lines come back in a moment, so at first it only spins.
public sealed class ReconnectPopup : Component
{
    private const float Patience = 1;

    public SceneObject fakeLoadingObj = null!;
    public SceneObject board = null!;

    private Routine? _showing;

    public void Init()
    {
        if (_showing is not null) return;
        _showing = GameSingleton.Instance.GetCommonTiming().Run(ShowBoardLater());
    }

    public void Show(bool isEnable)
    {
        Owner.SetActive(isEnable);
        if (isEnable) return;
        _showing?.Stop();
        _showing = null;
    }

    public void OnClick_FunctionButton()
    {
        LifetimeElement.Instance.HideReconnectPopup();
        GameSceneLoader.Instance.BackToFirstScene();
    }

    private IEnumerator ShowBoardLater()
    {
        fakeLoadingObj.SetActive(true);
        board.SetActive(false);
        Show(true);
        yield return Wait.Seconds(Patience);
        fakeLoadingObj.SetActive(false);
        board.SetActive(true);
    }
}
