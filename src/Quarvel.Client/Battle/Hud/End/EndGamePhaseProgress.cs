using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// What the battle did to the player's trophies, or in the playground to the wings.
public sealed class EndGamePhaseProgress : Component
{
    // Pieces of the template
    public SceneObject buttonTapToSkipPhase = null!, buttonTapToContinue = null!;
    public Image valley = null!;
    public ProgressTrophy progressTrophy = null!;
    public ProgressDrumstick progressDrumstick = null!;
    public float delayToShowProgressbar = 0.4f, progressbarDuration = 1.2f;

    private EndGamePopup endGamePopup = null!;
    private EndGamePopupData endGamePopupData;

    public void Init(EndGamePopup popup, EndGamePopupData data)
    {
        (endGamePopup, endGamePopupData) = (popup, data);
        Show(true);
        valley.Sprite = Resources.Load<Sprite>(EndGamePhaseResult.Valley(data.state));
        buttonTapToContinue.SetActive(false);
        buttonTapToSkipPhase.SetActive(false);
        progressTrophy.Show(false);
        progressDrumstick.Show(false);
        if (!data.isTutorialOver)
        {
            popup.ShowNextPhase();
            return;
        }
        CallAfter(delayToShowProgressbar, () => buttonTapToSkipPhase.SetActive(true));
        var hasPack = data.winRewardData is { packId: >= 0 };
        if (data.gameplayScoreMode == GameplayScoreMode.Ranking && data.trophyBefore != data.trophyAfter) Run(ShowBar(() => progressTrophy.Init(endGamePopupData)));
        else if (data.gameplayScoreMode == GameplayScoreMode.Playground && data.drumStickAfter > data.drumStickBefore) Run(ShowBar(() => progressDrumstick.Init(endGamePopupData)));
        else if (hasPack) popup.ShowNextPhase();
        else popup.OnClick_ButtonHome();
    }

    public void Show(bool isEnable) => Owner.SetActive(isEnable);

    public void OnClick_SkipPhase()
    {
        LogMessage.Log("Endgame progress skip phase!");
        buttonTapToSkipPhase.SetActive(false);
        buttonTapToContinue.SetActive(true);
    }

    public void OnClick_ContinueButton()
    {
        LogMessage.Log("Endgame progress next phase!");
        endGamePopup.ShowNextPhase();
    }

    private IEnumerator ShowBar(Action show)
    {
        yield return Wait.Seconds(delayToShowProgressbar);
        show();
        yield return Wait.Seconds(progressbarDuration);
        buttonTapToSkipPhase.SetActive(false);
        buttonTapToContinue.SetActive(true);
    }
}

/// Trophies won or lost, on the way to the next arena.
public sealed class ProgressTrophy : Component
{
    private const float Seconds = 1;
    private const int Ticks = 8;

    public Label trophyTextProgress = null!;
    public CustomProgressBar bar = null!;
    public RewardItemGold rewardItemGold = null!;

    /// With so many trophies: the road's next reward tells it, which hangs on the bar.
    public Predicate<int>? isRewardReached;

    public void Init(EndGamePopupData data)
    {
        Show(true);
        ShowGold(data);
        var (change, isWin) = (Math.Abs(data.trophyAfter - data.trophyBefore), data.state == GameState.Win);
        trophyTextProgress.Text = isWin ? $"+{change}" : data.state == GameState.Lose ? $"-{change}" : "";
        trophyTextProgress.Transform.PunchScale(new(0.25f), 0.3f);
        bar.fillImage!.Color = isWin ? Color.White : Color.Hex("#FF7A6A");
        if (isRewardReached?.Invoke(data.trophyAfter) is true)
        {
            bar.SetNormal(1, 1, ProgressType.CurrentAndMax, ProgressBarType.Linear);
            bar.textProgress?.Set($"{data.trophyAfter:N0}");
            return;
        }
        bar.SetProgressUp(data.trophyBefore, data.trophyAfter, Math.Max(1, data.trophyThreshold), Seconds, ProgressType.CurrentAndMax);
        Run(Tick(isWin ? 1 : -1));
    }

    private void ShowGold(EndGamePopupData data)
    {
        if (data is not { state: GameState.Win, winRewardData.gold: >= 0 and var gold }) rewardItemGold.Show(false);
        else if (gold > 0) rewardItemGold.Set(gold);
        else rewardItemGold.SetWarning();
    }

    private static IEnumerator Tick(int direction)
    {
        for (var tick = 0; tick < Ticks; tick++)
        {
            GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_StatCounter)?.Raise(direction * tick / 12f);
            yield return Wait.Seconds(Seconds / Ticks);
        }
    }

    public void Show(bool enable) => Owner.SetActive(enable);
}

/// One more can of water for the pumpkin in the garden.
public sealed class ProgressDrumstick : Component
{
    private const float Seconds = 1, TipSeconds = 0.25f, PourSeconds = 0.55f;

    public Label drumstickChange = null!;
    public CustomProgressBar bar = null!;
    public Image can = null!, pumpkin = null!;

    public void Init(EndGamePopupData data)
    {
        Show(true);
        var required = GameSingleton.Instance.Data.Rules.GiantQuest.Needed;
        drumstickChange.Text = "+1";
        GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_StatCounter);
        bar.SetProgressUp(data.drumStickBefore, data.drumStickAfter, required, Seconds, ProgressType.CurrentAndMax);
        pumpkin.Sprite = Pumpkin.Picture(data.drumStickBefore, required);
        can.Transform.LocalAngles = default;
        can.Transform.RotateTo(new(0, 0, -38), TipSeconds).Eased(Ease.OutBack);
        CallAfter(PourSeconds, () =>
        {
            pumpkin.Sprite = Pumpkin.Picture(data.drumStickAfter, required);
            pumpkin.Transform.PunchScale(new(0.25f), 0.4f);
            can.Transform.RotateTo(default, TipSeconds);
        });
    }

    public void Show(bool enable) => Owner.SetActive(enable);
}
