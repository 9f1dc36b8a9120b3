using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public sealed class OfferTests
{
    [Fact]
    public void A_present_that_never_came_can_be_taken_later_but_only_once()
    {
        using var run = new GameRun();
        var (wishes, toasts) = (GameRun.Listen<RequestBuyOffer>(), GameRun.Listen<ToastPopupData>());
        var present = new OfferShopItem(run.Config.GetAllOfferConfig().First(offer => offer.Cost == 0), new() { endOfferTime = DateTime.UtcNow.AddDays(1).Ticks });
        var tile = OfferItemUi.MakeRow();
        SceneObject.Create("Shelf").With(tile.Owner.Parent!);
        tile.RefreshUi(present);
        var sign = tile.Owner.Find("BuyButton")!.Get<Button>()!;
        for (var i = 1; i <= 2; i++)
        {
            sign.Click();
            Assert.Equal(i, wishes.Count);
        }

        present.GetData().buyCount = 1;
        tile.RefreshUi(present);
        toasts.Clear();
        sign.Click();
        Assert.Equal(2, wishes.Count);
        Assert.Equal(Ui.Local("TITLE_Already_Purchased"), Assert.Single(toasts).notifyContent);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void What_is_taken_stays_where_it_was_until_the_stall_is_opened_again()
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        Player.Me = new("Ann", 0) { matchCount = 1, winCount = 1 };
        Player.Me.arenaData!.Init(1);
        UserNewsLocalData.Now.SetUserNewsVersionLocal(run.Config.ConstantsConfig.Usernewsversion);
        run.Game.UserOfferManager.OnOfferPopupShown();
        Tell(bought: 0);
        run.Load(SceneName.LobbyScene);
        run.Play("press Shop/Touch\nwait 1");
        Assert.Equal(["TITLE_OFFER_0", "TITLE_OFFER_1"], Names());
        Tell(bought: 1);
        run.Frames(2);
        Assert.Equal(["TITLE_OFFER_0", "TITLE_OFFER_1"], Names());
        run.Play($"check \"{Ui.Local("TITLE_Purchased")}\"\npress Home/Touch\nwait 1\npress Shop/Touch\nwait 1");
        Assert.Equal("TITLE_OFFER_1", Names()[0]);
        Assert.Empty(run.Errors);

        void Tell(int bought) => run.Game.UserOfferManager.UpdateOfferDataFromServer(
            [.. new[] { bought, 0 }.Select((count, id) => new OfferData { offerId = id, buyCount = count, endOfferTime = DateTime.UtcNow.AddHours(9).Ticks })]);

        string[] Names() => [.. GameLoop.Find<ShopUiManager>()!.Owner.GetAllInChildren<OfferItemUi>().OrderByDescending(offer => offer.Transform.Position.Y)
            .Select(offer => new[] { "TITLE_OFFER_0", "TITLE_OFFER_1" }.Single(key => offer.Owner.GetAllInChildren<Label>().Any(label => label.Text == Ui.Local(key))))];
    }

    [Theory]
    [InlineData(-1, false, new[] { 2, 1 })]
    [InlineData(2, false, new[] { 1 })]
    [InlineData(-1, true, new int[0])]
    public void The_two_offers_that_end_soonest_come_home_one_after_the_other_unless_the_player_is_at_something(int unwanted, bool isBusy, int[] expected)
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        Player.Me = new("Ann", 0) { matchCount = 1, winCount = 1 };
        Player.Me.arenaData!.Init(4);
        UserNewsLocalData.Now.SetUserNewsVersionLocal(run.Config.ConstantsConfig.Usernewsversion);
        run.Game.UserOfferManager.UpdateOfferDataFromServer([.. new[] { 9, 5, 2, 7 }.Select((hours, id) => new OfferData { offerId = id, endOfferTime = DateTime.UtcNow.AddHours(hours).Ticks })]);
        if (unwanted >= 0) run.Game.UserOfferManager.DoNotShowOfferToday(unwanted);
        run.Load(SceneName.LobbyScene);
        run.Play("wait 1\ncheck no Offer");
        if (isBusy) run.Play("press 0.5 0.6");
        run.Seconds(6);
        foreach (var offer in expected) run.Play($"check \"{Ui.Local("TITLE_OFFER_" + offer)}\"\npress CloseButton\nwait 1");
        run.Play("check no Offer");
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData(1000, 10, true)]
    [InlineData(1003, 5, false)]
    public void A_video_doubles_a_deal_and_not_the_card_of_an_offer_that_is_bought_after_it(int card, int copies, bool isDeal)
    {
        using var run = new GameRun();
        VideoRewardLocalData.Now.SetDailyDealBonusData(new() { slotId = 1, dealType = DailyDealItemType.Card, contentId = 1000, quantity = 10, bonusQuantity = 10 });
        var popup = PopupManager.Instance.ShowCardBoughtPopup(new(card, copies))!;
        run.Seconds(2);
        Assert.Equal(isDeal, popup.buttonBonus.Owner.Active);
    }
}
