using Quarvel.Engine;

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
}
