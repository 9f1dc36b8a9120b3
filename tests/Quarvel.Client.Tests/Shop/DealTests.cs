using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public sealed class DealTests
{
    private static ShopDataManager Shop => GameSingleton.Instance.ShopDataManager;

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // the game hasn't heard of them yet
    public void Nobody_pays_or_swaps_gems_for_a_deal_of_yesterday(bool haveOthersCome)
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var line = new OwnLine(server => new ShopConnector(server), server => new PurseConnector(server));
        Player.Me.gem = 500;
        Tell(30);
        PopupManager.Instance.ShowBuyItemPopup(new(Shop.DailyDealItems[0], default));
        GameLoop.Find<BaseConfirmBuyItemPopup>()!.OnBuyItem();
        run.Seconds(1);
        Assert.NotNull(GameLoop.Find<NotEnoughResourcesPopup>());
        PopupManager.Instance.ShowBuyItemPopup(new(Shop.DailyDealItems[0], default));
        run.Seconds(1);
        Assert.NotNull(GameLoop.Find<BaseConfirmBuyItemPopup>());

        if (haveOthersCome) Tell(20);
        else GameTime.Pass(TimeSpan.FromHours(1));
        run.Seconds(1);
        Assert.Null(GameLoop.Find<NotEnoughResourcesPopup>());
        Assert.Null(GameLoop.Find<BaseConfirmBuyItemPopup>());
        Assert.Equal(haveOthersCome ? [] : [OperationsCode.UserDailyDeal], line.Asked.Select(wish => wish.Operation));
        Assert.Empty(run.Errors);

        static void Tell(int copies) => Shop.OnGetDailyDealDataFromServer([new() { slotId = 1, contentId = 1000, quantity = copies, priceInGold = 240 }], GameTime.UtcNow.AddHours(1).Ticks, 0, 0);
    }

    [Fact]
    public void After_a_video_the_next_change_is_free_again_as_soon_as_it_may_be()
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        Player.Me = new("Ann", 0) { matchCount = 1, winCount = 1 };
        UserNewsLocalData.Now.SetUserNewsVersionLocal(run.Config.ConstantsConfig.Usernewsversion);
        run.Game.UserOfferManager.OnOfferPopupShown();
        run.Load(SceneName.LobbyScene);
        PlatformServicesProvider.Instance.CreateServices();
        run.Config.platformData.devBranch = true;
        VideoRewardLocalData.Now.SetTimeUseFeature(RewardType.RefreshDailyDeal);
        Shop.OnGetDailyDealDataFromServer([new() { slotId = 1, contentId = 1000, quantity = 5, priceInGold = 40 }], GameTime.UtcNow.AddHours(1).Ticks, 1, 0);
        run.Play("press Shop/Touch\nwait 0.5");
        var price = GameLoop.Find<DailyDealBar>()!.Owner.Find("Gems", deep: true)!;
        Assert.True(price.Active);
        // The device's clock goes on, too.
        var pause = VideoRewardLocalData.Now.GetConfigTimeDelay(RewardType.RefreshDailyDeal);
        GameTime.Pass(TimeSpan.FromSeconds(pause));
        run.Seconds(pause);
        Assert.False(price.Active);

        run.Config.platformData.devBranch = false;
        VideoRewardLocalData.Now.SetTimeUseFeature(RewardType.RefreshDailyDeal);
        GameLoop.Find<DailyDealBar>()!.RefreshUi();
        Assert.False(price.Active);
        Assert.Empty(run.Errors);
    }
}
