using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Lobby;

/// The garden: each casual win waters the pumpkin. Ripe, it can be harvested; then the next one takes its time.
public sealed class CasualModeInfor : Component
{
    private const float AskAgainSeconds = 6;
    private static readonly Color Shadow = Color.Hex("#2E2740");

    // Pieces of the template
    public CustomProgressBar customProgressBar = null!;
    public SetTextBlock progressNum = null!, cooldownText = null!;
    public SceneObject progressPanel = null!, cardPackInfoButton = null!, claimRewardButton = null!, cooldownPanel = null!, questionMarkImage = null!;
    public PumpkinBed bed = null!;
    public PackFigure packVisual = null!;

    private float _untilAsking;
    private int _shownSeconds = -1;

    private static CasualModeLocalData Data => CasualModeLocalData.Now;
    private static GameSingleton Game => GameSingleton.Instance;
    private static TimeSpan CooldownLeft => Game.Data.Rules.GiantQuest.GetEnd(Data.giantQuestStartTime) - GameTime.UtcNow;

    public GiantQuestState giantQuestState { get; private set; }

    public void RefreshUI()
    {
        var (most, wins) = (Game.Data.Rules.GiantQuest.Needed, Data.currentChickenWing);
        giantQuestState = Data.giantQuestState = Data.rewardState != 0 ? GiantQuestState.Cooldown : wins >= most ? GiantQuestState.CanCollect : GiantQuestState.InProgress;
        progressPanel.SetActive(giantQuestState == GiantQuestState.InProgress);
        cardPackInfoButton.SetActive(giantQuestState == GiantQuestState.InProgress);
        claimRewardButton.SetActive(giantQuestState == GiantQuestState.CanCollect);
        cooldownPanel.SetActive(giantQuestState == GiantQuestState.Cooldown);
        questionMarkImage.SetActive(giantQuestState == GiantQuestState.Cooldown);
        packVisual.Show(CardPackType.PumpkinPack);
        packVisual.Color = giantQuestState == GiantQuestState.Cooldown ? Shadow : Color.White;
        if (giantQuestState == GiantQuestState.CanCollect) packVisual.Hop();
        else packVisual.Stand();
        customProgressBar.SetNormal(Math.Min(wins, most), most, ProgressType.CurrentAndMax, ProgressBarType.Linear);
        progressNum.Set($"{wins}/{most}");
        if (giantQuestState == GiantQuestState.Cooldown) bed.Show(0, most);
        else if (Data.seenChickenWing is { } seen && seen < wins) bed.Water(seen, wins, most);
        else bed.Show(wins, most);
        Data.seenChickenWing = giantQuestState == GiantQuestState.Cooldown ? null : wins;
        _shownSeconds = -1;
    }

    public void OnCardPackInfoButtonClick() => PopupManager.Instance.ShowCardPackInforV2(new() { PackId = (int)CardPackType.PumpkinPack, IdArena = Player.Me.Arena });

    public void OnClaimRewardButtonClick()
    {
        claimRewardButton.SetActive(false);
        bed.Harvest(Claim);
    }

    private void Claim()
    {
        claimRewardButton.SetActive(true);
        MessageBus.Publish(new ShowCardPackRequest(CardPackType.PumpkinPack, id => MessageBus.Publish(new RequestClaimGiantQuestReward(id))));
        Report.Send(GameAnalyticsEvent.core_receive_giant_quest, Report.Text(GameAnalyticsParameterName.reward_name, nameof(CardPackType.PumpkinPack)),
            Report.Whole(GameAnalyticsParameterName.total_reward_owned, Data.claimRewardCount), Report.Whole(GameAnalyticsParameterName.reward_value, 1),
            Report.Cup, Report.Arena, Report.HighestArenaNumber, Report.PlayTime, Report.GameStage);
        CachedPack.Remember(CardPackType.PumpkinPack, RequestType.CasualModeRewardRequest);
    }

    /// Once the next seed is due, or the cans are full again, the server is asked until it says so.
    protected override void OnUpdate()
    {
        if (giantQuestState == GiantQuestState.CanCollect) return;
        var left = CooldownLeft;
        var seconds = Math.Max((int)Math.Ceiling(left.TotalSeconds), 0);
        if (seconds != _shownSeconds && giantQuestState == GiantQuestState.Cooldown)
        {
            _shownSeconds = seconds;
            cooldownText.Set(Ui.Labelled("TITLE_RESET_IN", TimeSpan.FromSeconds(seconds).ToString(@"hh\:mm\:ss")));
        }
        if (seconds > 0 || (_untilAsking -= Time.UnscaledDelta) > 0) return;
        _untilAsking = AskAgainSeconds;
        MessageBus.Publish(new RequestUpdateCasualModeInformation());
    }
}
