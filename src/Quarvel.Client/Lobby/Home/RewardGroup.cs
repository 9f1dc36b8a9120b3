/*
 * Picks the one reward to show at the end of the trophy road: the first stop that can be claimed,
 * or else the upcoming one. RewardGroup.Init works this out from the saved road data and hands the
 * choice to CurrentReward, which looks for a sprite and remembers whether it found one.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// The box at the end of the tape: what can be claimed now, or else what comes next.
public sealed class RewardGroup : Component
{
    public CurrentReward currentReward = null!;
    public SceneObject? mysteryNoti, rewardAmountObj, glow;
    public SetTextBlock? rewardAmountText;
    public Image? backgroundSprite;
    public Sprite? collectableSprite, cantCollectSprite;

    private static RoadmapRewardSearchHelper Road => GameSingleton.Instance.GameConfigManager.roadmapRewardSearchHelper;

    /// `trophies`: Just won, perhaps more than ever.
    public static List<RoadmapRewardConfigData> GetListRewardCanCollect(int trophies = 0)
    {
        var road = RoadmapLocalData.Now;
        // The best count ever decides, so trophies lost later don't take a stop away. With stop 4
        // claimed, a best of 300 and 350 passed in, stop 5 at 350 is already on the list.
        return Road.GetListRewardData().FindAll(stop => stop.Id > road.gotRewardCheckPoint && stop.Trophy <= Math.Max(trophies, road.currentTrophyMax));
    }

    public void Init()
    {
        var (ready, coming) = (GetListRewardCanCollect(), Road.GetUpcomingReward(RoadmapLocalData.Now.currentTrophyMax));
        currentReward.Init(ready.FirstOrDefault() ?? coming);
        backgroundSprite?.Sprite = ready.Count > 0 ? collectableSprite : cantCollectSprite;
        rewardAmountObj?.SetActive(ready.Count > 0);
        glow?.SetActive(ready.Count > 0);
        rewardAmountText?.Set($"{ready.Count}");
        // Shown only when the road has nothing upcoming and no picture was found. IsVisualOn is
        // set by currentReward.Init, which therefore has to run first.
        mysteryNoti?.SetActive(coming is null && !currentReward.IsVisualOn);
    }
}

/// The picture of one reward.
public sealed class CurrentReward : Component
{
    public SetImageBlock picture = null!;

    public bool IsVisualOn { get; private set; }

    public void Init(RoadmapRewardConfigData? data)
    {
        var sprite = data is null ? null : Find(data);
        IsVisualOn = sprite is not null;
        picture.Set(sprite);
    }

    private static Sprite? Find(RoadmapRewardConfigData data)
    {
        var visuals = GameSingleton.Instance.VisualDatabaseManager;
        // A card is drawn by the rarity of its first option alone. Without options, or without a
        // config row for that card, the case doesn't match and the result is null, as for the
        // types not named here.
        return data.REWARDTYPE switch
        {
            RewardType.Card when data.Rewardidoptions is [var card, ..] && GameSingleton.Instance.CardManager.GetCardConfigData(card) is { } row => visuals.GetCardIconByRarity(row.RARITY),
            RewardType.Gold => visuals.GetResourceSprite(ResourceType.GoldBattleTabProgress),
            RewardType.Gem => visuals.GetResourceSprite(ResourceType.GemBattleTabProgress),
            RewardType.Pack => visuals.GetPackRewardBattleTab((CardPackType)data.Rewardid),
            _ => null,
        };
    }
}
