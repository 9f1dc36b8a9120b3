namespace Quarvel.Client;

public enum EndGamePopupPhase { Result, Progress, CardPack }

/// <summary>The end of a battle: who won, what it brought, and the pack.</summary>
public sealed class EndGamePopup : HudPopup
{
    public EndGamePhaseResult endGamePhaseResult = null!;
    public EndGamePhaseProgress endGamePhaseProgress = null!;
    public EndGamePhaseCardPack endGamePhaseCardPack = null!;

    private EndGamePopupData endGamePopupData;

    public EndGamePopupPhase currentPhase { get; private set; }

    public void CustomInit(EndGamePopupData data)
    {
        Open();
        RectTransform.Stretch();
        endGamePopupData = data;
        ShowFirstPhase();
    }

    public void ShowFirstPhase()
    {
        currentPhase = EndGamePopupPhase.Result;
        endGamePhaseProgress.Show(false);
        endGamePhaseCardPack.Show(false);
        endGamePhaseResult.Init(this, endGamePopupData);
    }

    public void ShowNextPhase()
    {
        switch (currentPhase)
        {
            case EndGamePopupPhase.Result:
                endGamePhaseResult.Show(false);
                currentPhase = EndGamePopupPhase.Progress;
                endGamePhaseProgress.Init(this, endGamePopupData);
                break;
            case EndGamePopupPhase.Progress:
                endGamePhaseProgress.Show(false);
                currentPhase = EndGamePopupPhase.CardPack;
                endGamePhaseCardPack.Init(this, endGamePopupData);
                break;
        }
    }

    public void OnClick_ButtonHome()
    {
        ClosePopup();
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }

    /// <summary>The same battle once more, against the bot.</summary>
    public void OnClick_PlayAgain()
    {
        ClosePopup();
        CacheTool.endBattleInfo = new();
        MessageBus.Publish(new LoadSceneEvent(SceneName.Gameplay));
    }

    public override void ClosePopup()
    {
        if (!endGamePopupData.isTestData) GameSingleton.Instance.TutorialManager.OnBattleFinish();
        base.ClosePopup();
    }
}
