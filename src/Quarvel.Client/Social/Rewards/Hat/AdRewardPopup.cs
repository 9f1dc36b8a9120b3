using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// After a video there are two hats, and what was won runs up to its double.
public sealed class AdRewardPopup : BasePopup
{
    private const float CountSeconds = 1;

    // Pieces of the template
    internal LuckySpinRewardItem reward = null!;
    internal LostHats firework = null!;
    internal SetTextBlock title = null!;

    private RewardType adID;
    private Reward[] _rewards = [];
    private Routine? _taking;

    private static VideoRewardLocalData Videos => VideoRewardLocalData.Now;

    public void CustomInit(RewardType adID)
    {
        Init(BasePopupType.Overlay);
        (this.adID, _rewards) = (adID, []);
        reward.Owner.SetActive(false);
        title.Set("");
        OpenPopup(bgCoverAlpha: 0);
        RectTransform.Stretch();
        OpenInTheDark();
        firework.Fall();
        DisplayReward();
        if (!IsOpen) return;
        GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_Card_Level_Up);
        GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_Upgrade_Card);
    }

    public void Take()
    {
        if (_taking is not { IsOver: false }) _taking = Run(PutAway());
    }

    private IEnumerator PutAway()
    {
        title.Set("");
        yield return firework.PutAway(reward);
        GainedCoins.Fly(_rewards, firework.Middle);
        ClosePopup();
    }

    private void DisplayReward()
    {
        LogMessage.Log("S267: show ad reward popup with id" + adID);
        switch (adID)
        {
            case RewardType.DoubleLuckySpinReward when Videos.GetSpinBonusData() is { } bonus:
                Show(bonus.Bonus, VideoRewardLocalData.GetConvertData(bonus.itemType));
                break;
            case RewardType.DoubleDailyDeal when Videos.GetDailyDealData() is { } deal:
                // A pack has shown itself already.
                if (deal.Bonus.Type == RewardType.Pack)
                {
                    ClosePopup();
                    break;
                }
                Show(deal.Bonus, deal.dealType);
                break;
            case RewardType.DoubleLuckySpinReward or RewardType.DoubleDailyDeal:
                LogMessage.LogError(adID == RewardType.DoubleLuckySpinReward ? "S267: Reward spin null!" : "S267: Reward daily deal null!");
                ClosePopup();
                return;
        }
        Videos.ClearBonusData();
    }

    private void Show(Reward bonus, object category)
    {
        _rewards = [bonus];
        title.Set(LuckySpinRewardItem.TitleOf(bonus));
        var before = Videos.GetCacheValueBeforeAds()?.Quantity ?? 0;
        reward.Owner.SetActive(true);
        reward.Init(bonus);
        (reward.targetPos, reward.targetScale) = (new(360, 864), LuckySpinRewardPopup.Single);
        reward.CountFrom(before, CountSeconds);
        reward.CastEffect(LostHats.CardSeconds);
        Report.Video(GameAnalyticsEvent.shop_rewarded_ad, category, bonus.Quantity, adID);
    }
}

[Template("Prefabs/Popups/Ads/AdRewardPopup")]
internal static class AdRewardTemplate
{
    private static SceneObject Build()
    {
        var page = Ui.FullScreen<AdRewardPopup>(out var popup);
        var place = page.With(SceneObject.Rect("Place"));
        place.RectTransform.Sized(720, 1280);
        popup.firework = LostHats.Build(page, place, 2);
        popup.title = place.Text("Name", 360, 1142, 620, 64, Letters.OverPictures with { Size = 46, Outline = 5, Wraps = false }).Block();
        popup.reward = LuckySpinRewardItem.Build(place, "Reward");
        place.Sign("TakeButton", Meaning.Main, 360, 93, 624, Ui.LargeSign, "TITLE_TAKE").Clicked += popup.Take;
        return page;
    }
}
