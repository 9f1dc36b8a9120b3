/*
 * Plays the part of the server for everything that has to do with packs, keys and the shop. Build
 * makes a player and a menu; each button fills the managers with invented data and then opens the
 * popup or page that reads them. Open is the one path that works in the other order: it shows the
 * popup first and sends the contents later, as an answer to it. The data lives in shared managers,
 * so it stays there after a popup is closed.
 */
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Desktop.TestScenes;

/// Packs of all kinds, opened without a server.
[TestScene("packs")]
internal sealed class PacksScene : Component
{
    protected override void OnCreated()
    {
        FirstLoadingScene.WakeAll();
        Timers.AfterFrames(2, Build);
    }

    private static void Build()
    {
        Player.Me = new("Morvane", 1962) { countryCode = "fr", gold = 12692, gem = 369 };
        Player.Me.arenaData!.Init(3);
        // No nest opens by itself here.
        DailyRewardLocalData.Now.listItems.Clear();
        var root = TestScreen.Canvas();
        root.Backdrop("GUI/LobbyBackground/Arena7");
        // The number after the pack type is a delay on top of the usual 1.6 seconds: Late gets its
        // cards only after 10.6, which shows how the popup waits. Trunk alone has a bonus list.
        root.Screen().Menu(700,
            ("Trunk", () => Open(CardPackType.MagicalPack, 0, [Gold(212), new(CardType.Gem, 4), Card(1007, 18), Card(2001, 15), Card(1014, 7), Card(1026, 1), Card(1033, 1)], [Card(1035, 4)])),
            ("Satchel", () => Open(CardPackType.LeatherPack, 0, [Gold(40), Card(1002, 3), Card(1003, 2)])),
            ("Late", () => Open(CardPackType.GiantPack, 9, [Gold(900), Card(1001, 40), Card(1002, 30), Card(1003, 20)])),
            ("Keys", () => ShowKeys(4)),
            ("AllKeys", () => ShowKeys(GameSingleton.Instance.GameConfigManager.ConstantsConfig.Maxkey)),
            ("List", () => PopupManager.Instance.ShowCardPackInforV2(new() { PackId = (int)CardPackType.MagicalPack, IdArena = 3 })),
            ("Hat", () => PopupManager.Instance.ShowCardPackInforV2(new() { PackId = (int)CardPackType.SuperMagicalPack, IdArena = 5 })),
            ("Bought", () => MessageBus.Publish(new ItemCardTroopPurchasedEvent(1014, 6))),
            ("Won", () => Win(5)),
            ("Short", () => Win(1)),
            ("Stall", () => ShowShop(root)),
            ("Bench", () => ShowBench(root)),
            ("NoKeys", () => PopupManager.Instance.ShowOutOfKeyPopup(true, false)));
        root.Enter();
    }

    private static void Win(int keys)
    {
        // Won and Short differ only in this number of keys, 5 or 1, so it must be in place before
        // the popup opens.
        GameSingleton.Instance.CardPackDataManager.GetDataFromServer(keys, "");
        BattleSetup.Coming = new();
        PopupManager.Instance.ShowEndGamePopup(new()
        {
            state = GameState.Win, isTestData = true, isTutorialOver = true, myData = Player.Me, opponentData = new("Tilda", 420),
            trophyBefore = 1931, trophyAfter = 1962, trophyThreshold = 2400, winRewardData = new((int)CardPackType.MagicalPack, 3, 0),
        });
    }

    /// One pack opens, one is ready, two wait for their turn.
    private static void ShowBench(SceneObject root)
    {
        // All four slots are filled before the group is spawned at the end.
        var slots = HomeChestSlotData.Now;
        // The only slot with time running: 4000 of 10800 seconds are left, a little over one hour
        // of three. The others give just their full time, 8 hours or 12.
        slots.SetChestSlotData(new() { Slot = 0, IdArena = 3, PackId = (int)CardPackType.SilverPack, State = StateChest.CountDown, SecondsTimeRemaining = 4000, TimeToOpenInSec = 10800 });
        slots.SetChestSlotData(new() { Slot = 1, IdArena = 3, PackId = (int)CardPackType.GoldenPack, State = StateChest.Waiting, TimeToOpenInSec = 28800 });
        slots.SetChestSlotData(new() { Slot = 2, IdArena = 3, PackId = (int)CardPackType.GiantPack, State = StateChest.Ready, TimeToOpenInSec = 28800 });
        slots.SetChestSlotData(new() { Slot = 3, IdArena = 3, PackId = (int)CardPackType.MagicalPack, State = StateChest.Waiting, TimeToOpenInSec = 43200 });
        // Above the signs.
        Pool.Spawn("Prefabs/Popups/BattleTab/ChestGroup", root)!.RectTransform.AnchoredPosition = new(0, -220);
    }

    private static void ShowKeys(int keys)
    {
        // Twenty minutes ago in UTC, as text with the day before the month. In such a format "/"
        // and ":" stand for the separators of the culture, so the invariant one is named to keep
        // them the same on every machine.
        GameSingleton.Instance.CardPackDataManager.GetDataFromServer(keys, DateTime.UtcNow.AddMinutes(-20).ToString("d/M/yyyy HH:mm:ss", System.Globalization.CultureInfo.InvariantCulture));
        PopupManager.Instance.ShowKeyInfoPopup();
    }

    /// With deals and offers that a server would have sent.
    private static void ShowShop(SceneObject root)
    {
        var game = GameSingleton.Instance;
        // Set before the shop is built, along with the deals and offers, so that the page finds
        // all of it when it starts.
        Player.Me.SetCurrentLevel(new(3, 30));
        // Each deal shows another case: no price given, a pack, one already collected, gems, and
        // one for 99000 gold, far more than the 12692 that the player starts with. All end
        // together in five hours, counted in UTC ticks.
        game.ShopDataManager.OnGetDailyDealDataFromServer(
        [
            new() { slotId = 1, dealType = DailyDealItemType.Card, contentId = 2001, quantity = 20 },
            new() { slotId = 2, dealType = DailyDealItemType.CardPack, contentId = 2, quantity = 1, priceInGold = 700 },
            new() { slotId = 3, dealType = DailyDealItemType.Card, contentId = 1014, quantity = 5, priceInGold = 400, isItemCollected = true },
            new() { slotId = 4, dealType = DailyDealItemType.Gem, quantity = 10, priceInGold = 300 },
            new() { slotId = 5, dealType = DailyDealItemType.Card, contentId = 1026, quantity = 1, priceInGold = 99000 },
        ], DateTime.UtcNow.AddHours(5).Ticks, 0, 1);
        // The ends lie on both sides of a day, 28 hours against 2 and 9, and the third offer has
        // been bought once.
        game.UserOfferManager.UpdateOfferDataFromServer(
        [
            new() { offerId = 1, endOfferTime = DateTime.UtcNow.AddHours(28).Ticks },
            new() { offerId = 2, endOfferTime = DateTime.UtcNow.AddHours(2).Ticks },
            new() { offerId = 3, endOfferTime = DateTime.UtcNow.AddHours(9).Ticks, buyCount = 1 },
        ]);
        var page = Pool.Spawn(PopupManager.Templates.shopManagerTab!, root)!.Get<BaseTab>()!;
        // The picture goes in front of the menu and then the page in front of the picture. The
        // other way round the picture would cover the page.
        root.Backdrop("GUI/LobbyBackground/Shop").Owner.MoveToFront();
        page.Owner.MoveToFront();
        // Init comes before Show, which needs a page that is set up.
        page.Init();
        page.Show();
    }

    /// <summary>
    /// Gold has no card number. In Card the number comes first, unlike in the constructor:
    /// Card(1007, 18) is eighteen copies of card 1007.
    /// </summary>
    private static CardFromCardPackData Gold(int quantity) => new(CardType.Gold, quantity);
    private static CardFromCardPackData Card(int card, int quantity) => new(CardType.CardUnit, quantity, card);

    private static void Open(CardPackType type, float seconds, List<CardFromCardPackData> cards, List<CardFromCardPackData>? bonus = null)
    {
        PopupManager.Instance.ShowCardPackPopup(type, _ => { });
        // Read after the popup has been asked for, since the answer must carry the mark of this
        // opening. The local keeps it for the delayed call, even if another pack is opened
        // meanwhile.
        var uid = GameSingleton.Instance.CurrentTimePackUID!;
        Timers.AfterSeconds(seconds + 1.6f, () => MessageBus.Publish(new PackDataResponseFromServer(new(type) { cardDatas = cards, bonusCardData = bonus }, uid)));
    }
}
