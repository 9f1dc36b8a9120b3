using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// What opens the popups in which something is given to the player.
public static class RewardPopups
{
    private const float VideoPause = 0.5f, LongestLoading = 5;

    private static readonly PerRun<DailyRewardPopup?> Nests = new(() => null);
    private static readonly PerRun<LuckySpinRewardPopup?> Hat = new(() => null);

    extension(PopupManager popups)
    {
        public void ShowQuestPanel()
        {
            if (PopupManager.Spawn<QuestPanel>(PopupManager.Templates.questPanel) is not { } panel) return;
            panel.Init(BasePopupType.Overlay);
            panel.OpenPopup();
        }

        /// There is only one.
        public void ShowDailyRewardPopup()
        {
            if (Nests.Value is { IsOpen: true } last) Pool.Recycle(last.Owner);
            Nests.Value = PopupManager.Spawn<DailyRewardPopup>(DailyRewardPopup.Path);
            Nests.Value?.CustomInit();
        }

        public void OnCloseDailyRewardPopup() => Nests.Value = null;

        /// Shows what the server gave, as it comes out of a hat. What still lies beside it is taken first.
        public void ShowLuckySpinRewardPopup(Reward[] rewards, Action? actionOnClosePopup, int bonus = 0)
        {
            Hat.Value?.MakeRoom();
            Hat.Value = PopupManager.Spawn<LuckySpinRewardPopup>(PopupManager.Templates.luckySpinRewardPopup);
            Hat.Value?.CustomInit(rewards, actionOnClosePopup, bonus);
        }

        public void ShowPrizes(Gift gift)
        {
            popups.ShowLuckySpinRewardPopup(gift.Prizes, null, gift.Bonus);
            gift.Screen = Hat.Value;
        }

        /// What was claimed at that place: cards come out of the hat, coins and keys fly to the purse. A pack has shown itself already.
        public void ShowClaimed(IReadOnlyList<Reward> rewards, Vector3 place)
        {
            MessageBus.Publish(new ShowGifts());
            GainedCoins.Fly(rewards, place);
        }

        public void ShowAdRewardPopup(RewardType adID) => PopupManager.Spawn<AdRewardPopup>("Prefabs/Popups/Ads/AdRewardPopup")?.CustomInit(adID);

        /// The server gave what the last video was watched for.
        public void ShowVideoReward()
        {
            var video = GameSingleton.Instance.AdManager.currentAdID;
            popups.ShowLoadingPopup(LongestLoading);
            Timers.AfterSeconds(VideoPause, () =>
            {
                if (video is RewardType.DoubleDailyDeal or RewardType.DoubleLuckySpinReward) popups.ShowAdRewardPopup(video);
                popups.HideLoadingPopup();
            });
        }

        public void ShowNewsPopup() => PopupManager.Spawn<UserNewsPopup>("Prefabs/Popups/NewsUpdate/NewsPopup")?.Init(BasePopupType.Overlay);
    }
}
