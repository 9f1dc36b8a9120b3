/*
 * Buys things from a running server through the popups' own handlers and checks that the purse
 * changes by just what the button said. The test signs a player in, fills her purse and goes from
 * keys and gold exchange through shop items and daily deals to a waiting chest. All of these
 * purchases end in Pays, which notes the purse, runs the purchase, waits for the answer and
 * compares. Pays relies on _ann and _packs, so both must be set before the first purchase.
 */
using System.Globalization;
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// What stands on a sign, and what a real server takes for it.
public sealed class PriceTests
{
    private GameRun _ann = null!;
    private List<PackDataResponseFromServer> _packs = null!;

    private static (int Gold, int Gems) Purse => (Player.Me.gold, Player.Me.gem);
    private static ShopDataManager Shop => GameSingleton.Instance.ShopDataManager;
    private static int Keys => GameSingleton.Instance.CardPackDataManager.GetCurrentKey();

    [Fact]
    public async Task Every_price_that_is_shown_is_charged()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        using var ann = _ann = GameRun.SignedIn(server.Address, () => TutorialViewController.skipTut = true);
        _packs = GameRun.Listen<PackDataResponseFromServer>();
        Tell(new(OperationsCode.GameOverTutorial) { [ParameterCode.Result] = 2, [ParameterCode.TutVer] = 4 });
        for (var i = 0; i < 3; i++) Tell(new(OperationsCode.AddGem));
        // Later steps need gems for the whole tour, daily deals to pick from and a lobby for the
        // popups, so the test waits for all of them together.
        ann.Until(() => Purse.Gems >= 3000 && Shop.DailyDealItems.Count > 0 && GameSceneLoader.Instance is { currentScene: SceneName.LobbyScene, isLoaded: true });
        MessageBus.Publish(new RequestOpenCardPackEvent(true, (CardPackType)Gifts.Now.WonPack!.packId, "won"));
        ann.Until(() => ann.Game.CardPackDataManager.MissingKeys == 1);

        PopupManager.Instance.ShowKeyInfoPopup();
        var keys = GameLoop.Find<KeyInfoPopup>()!;
        Pays(ResourceType.Gem, Read(keys.buyKeyGemButton), keys.RequestBuyKey);
        // The missing amount is also what the exchange must bring: at 21 the gold must rise by
        // exactly 21 while the gems fall by the price shown.
        foreach (var missing in new[] { 1, 20, 21, 100, 1000 })
        {
            MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gold, missing));
            var exchange = GameLoop.Find<NotEnoughResourcesPopup>()!;
            Pays(ResourceType.Gem, Read(exchange.exchange), exchange.OnClickButtonAction, gold: missing);
        }
        foreach (var item in Shop.ShopGoldItems.Concat(Shop.ShopCardPackItems)) Buy(item);
        // Free deals are left out because Pays demands a price above zero. ToArray picks the two
        // before the first purchase, so a list that changes through buying can't upset the loop.
        foreach (var deal in Shop.DailyDealItems.Where(deal => deal.itemData!.price > 0).Take(2).ToArray()) Buy(deal);

        var slot = new SlotData();
        // With place 0 emptied first, the wait below can end only with the chest that was just
        // asked for.
        HomeChestSlotData.Now.ClearChestSlotData(0);
        Tell(new(OperationsCode.AddChestSlot));
        ann.Until(() => (slot = HomeChestSlotData.Now.GetChestSlotData(0)) is not null);
        PopupManager.Instance.ShowCardPackInfor(slot!);
        var waiting = GameLoop.Find<CardpackInforPopup>()!;
        Pays(ResourceType.Gem, Read(waiting.buttonUnlockNow), () =>
        {
            waiting.OnClickButton_OpenNow();
            GameLoop.Find<ConfirmPopup>()!.Confirm();
        }, bringsPack: true);
        Assert.Null(HomeChestSlotData.Now.GetChestSlotData(0));
        Assert.Empty(ann.Errors);
    }

    /// Through the popup that asks once more.
    private void Buy(NormalShopItem item)
    {
        PopupManager.Instance.ShowBuyItemPopup(new(item, default));
        var popup = GameLoop.Find<BaseConfirmBuyItemPopup>()!;
        Pays(item.currencyTypeToBuyThisPack == CurrencyType.Gold ? ResourceType.Gold : ResourceType.Gem, Read(popup.buyButton), popup.OnBuyItem, item.GetItemType() == ShopItemType.CardPack,
            item.itemData!.Contents is { Type: RewardType.Gold } gold ? gold.Quantity : 0, item.itemData.Contents is { Type: RewardType.Gem } gems ? gems.Quantity : 0);
    }

    private void Pays(ResourceType currency, int price, Action buy, bool bringsPack = false, int gold = 0, int gems = 0)
    {
        // Purse builds a new tuple at each reading, so before keeps the old amounts.
        var (before, known) = (Purse, _packs.Select(pack => pack.currentTimePackUID).ToHashSet());
        Assert.True(price > 0);
        buy();
        if (bringsPack)
        {
            // A slow server is asked again and tells of the same pack twice.
            PackDataResponseFromServer? pack = null;
            _ann.Until(() => (pack = _packs.Find(pack => !known.Contains(pack.currentTimePackUID))) is not null);
            gold += pack!.packData.cardDatas.Where(card => card.cardType == CardType.Gold).Sum(card => card.quantity);
            gems += pack.packData.cardDatas.Where(card => card.cardType == CardType.Gem).Sum(card => card.quantity);
        }
        // The price comes off whatever the purchase brings. A pack bought for 500 gold with 30
        // gold inside must leave the purse 470 lower.
        if (currency == ResourceType.Gold) gold -= price;
        else gems -= price;
        _ann.Until(() => Purse != before);
        // The first change may be half of the story, since charge and gain can arrive apart. Half
        // a second more lets the rest in before the sums are compared.
        _ann.Seconds(0.5f);
        Assert.Equal((before.Gold + gold, before.Gems + gems), Purse);
        // A popup left open could be found by the next purchase in place of its own.
        while (GameLoop.Find<BasePopup>() is { } open && open.Owner.Active)
        {
            open.ClosePopup();
            _ann.Seconds(0.5f);
        }
    }

    /// <summary>
    /// Only digits and the culture's thousands separators are accepted, so a sign with other text
    /// on it fails the test here.
    /// </summary>
    private static int Read(Button sign) => int.Parse(sign.Owner.Find("Price")!.GetInChildren<Label>(true)!.Text, NumberStyles.AllowThousands, CultureInfo.CurrentCulture);

    private static void Tell(Message wish) => TCPServer.Instance.peer!.Send(wish);
}
