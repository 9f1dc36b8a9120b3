using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// The way to the next arena, with the road's next reward on it.
public sealed class ProgressTrophy : Component
{
    private const float Seconds = 1;
    private const int Ticks = 8;

    // Pieces of the template
    public CustomProgressBar bar = null!;
    public Image badge = null!, smallBadge = null!;

    /// How far the arena is, where the bar tells of a reward.
    public Label arenaText = null!;

    /// With so many trophies: the road's next reward tells it, which hangs on the bar.
    public Predicate<int>? isRewardReached;

    public void Init(EndGamePopupData data)
    {
        Show(true);
        Transform.LocalScale = default;
        Transform.ScaleTo(1, WonTag.Falls).Eased(Ease.OutBack);
        var (visuals, arena) = (GameSingleton.Instance.VisualDatabaseManager, Player.Me.Arena);
        var isLast = arena >= GameSingleton.Instance.GameConfigManager.arenaConfigDataSearchHelper.GetCurrentMaxArenaID();
        foreach (var picture in new[] { badge, smallBadge }) picture.Show(visuals.GetArenaSIcon(isLast ? arena : arena + 1));
        bar.read = isLast ? (trophies, _) => $"{trophies:N0}" : (trophies, most) => Ui.Local("RESULT_TO_ARENA", $"{Math.Max(0, most - trophies):N0}", Ui.Local($"ARENA_NAME_{arena + 1}"));
        bar.fillImage!.Color = Color.White;
        var isReady = isRewardReached?.Invoke(data.trophyAfter) is true;
        badge.Owner.SetActive(!isReady);
        arenaText.Owner.Parent!.SetActive(isReady);
        arenaText.Text = bar.read(data.trophyAfter, data.trophyThreshold);
        if (isReady)
        {
            bar.SetNormal(1, 1, ProgressType.CurrentAndMax, ProgressBarType.Linear);
            bar.textProgress?.Set(Ui.Local("RESULT_GIFT_WAITS"));
            return;
        }
        if (data.state == GameState.Lose && data.trophyAfter < data.trophyBefore) bar.fillImage.Color = Color.Hex("#FF7A6A");
        bar.SetProgressUp(data.trophyBefore, data.trophyAfter, Math.Max(1, data.trophyThreshold), Seconds, ProgressType.CurrentAndMax);
        if (data.trophyAfter != data.trophyBefore) Run(Tick(Math.Sign(data.trophyAfter - data.trophyBefore)));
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
