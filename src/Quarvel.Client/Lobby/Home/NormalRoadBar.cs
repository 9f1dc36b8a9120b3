using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Lobby;

/// The tailor's tape: how far it is from the last claimed stop of the trophy road to the next, now and at best.
public sealed class NormalRoadBar : Component
{
    /// From the first trophy that lands to the last.
    private const float RunSeconds = 0.5f;

    public CustomProgressBar? currentTrophyBar, currentMaxTrophyBar;
    public SetTextBlock? currentToThresholdTrophy;
    public RewardGroup rewardGroup = null!;

    private IDisposable? _subscription;
    private bool _isMeasured;

    private static RoadmapRewardSearchHelper Road => GameSingleton.Instance.GameConfigManager.roadmapRewardSearchHelper;

    /// Trophies that are still to fly here don't count yet; those that come late do at once.
    private static int Landed =>
        EndBattleInfo.Last is { isWin: true, isIncreseTrophy: true } won && BattleSetup.Now.ScoreMode == GameplayScoreMode.Ranking ? Math.Max(Player.Me.trophy - won.winTrophyValue, 0) : Player.Me.trophy;

    public void Init()
    {
        _isMeasured = true;
        Show(Landed);
        rewardGroup.Init();
    }

    protected override void OnEnabled()
    {
        _subscription = MessageBus.Subscribe<ItemResourcePurchasedEvent>(gain =>
        {
            if (gain.currencyType == CurrencyType.Trophy) RunOut(Player.Me.trophy - EndBattleInfo.Last.winTrophyValue, gain.duration);
        });
        // Who looked elsewhere while they flew finds them counted.
        if (_isMeasured) Show(Landed);
    }

    protected override void OnDisabled()
    {
        _subscription?.Dispose();
        Tweens.Kill(this);
    }

    /// The tape runs out as the trophies arrive.
    private void RunOut(int from, float delay)
    {
        Tweens.Kill(this);
        Tweens.Whole(Math.Max(from, 0), Player.Me.trophy, RunSeconds, Show).For(this).Delayed(delay)
            .OnStart(() => GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_StatCounter));
    }

    private void Show(int trophies)
    {
        var most = RoadmapLocalData.Now.currentTrophyMax;
        var (from, to) = Stretch();
        if (!IsFull(trophies))
        {
            // Whoever fell behind his last stop has an empty tape.
            currentTrophyBar?.SetNormal(Math.Max(trophies - from, 0), to - from, ProgressType.CurrentAndMax, ProgressBarType.Linear);
            if (most < to) currentMaxTrophyBar?.SetNormal(Math.Max(most - from, 0), to - from, ProgressType.CurrentAndMax, ProgressBarType.Linear);
            else Fill(currentMaxTrophyBar);
        }
        else
        {
            Fill(currentTrophyBar);
            Fill(currentMaxTrophyBar);
        }
        currentToThresholdTrophy?.Set($"{trophies:N0}");
    }

    /// The next stop is reached, or the road ends here.
    private static bool IsFull(int trophies) => trophies >= Road.GetHighestTrophyCheckPoint() || trophies >= Stretch().To;

    private static void Fill(CustomProgressBar? bar) => bar?.SetNormal(1, 1, ProgressType.CurrentAndMax, ProgressBarType.Linear);

    /// From the last claimed stop to the one after it; without one there is nothing to measure.
    private static (int From, int To) Stretch()
    {
        var (stops, claimed) = (Road.GetListRewardData(), RoadmapLocalData.Now.gotRewardCheckPoint);
        var last = stops.FindIndex(stop => stop.Id == claimed);
        if ((claimed > 0 && last < 0) || last + 1 >= stops.Count) return default;
        return (last < 0 ? 0 : stops[last].Trophy, stops[last + 1].Trophy);
    }
}
