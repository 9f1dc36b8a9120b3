/*
 * Lists situations that are rare in normal play, each with a name and an action. TestConfigMono
 * makes a button of every entry, closes the panel at a click and calls the action with the typed
 * number. Short actions publish a message, open a popup or change local data right in the table,
 * and longer ones have a method below it. Entries that don't need the number discard it.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;

namespace Quarvel.Client.DevTools;

/// What a player meets only now and then, to be had at once. Some take the number beside them.
internal static class TestMoments
{
    /// <summary>
    /// Asks for the manager at each use. The table is built once, when the class is first needed,
    /// and shouldn't hold on to a manager from that time.
    /// </summary>
    private static PopupManager Popups => PopupManager.Instance;

    /// <summary>
    /// The order is the order on the page, three to a row, so a new entry in the middle shifts the
    /// buttons after it. The name without its blanks also becomes the name of the button's object.
    /// </summary>
    public static readonly (string Name, Action<int> Begin)[] All =
    [
        ("Gems", _ => MessageBus.Publish(new RequestAddGem())),
        ("Pack slot", _ => MessageBus.Publish(new RequestAddChest())),
        ("Pack no.", OpenPack),
        ("Trophies", count => ChangeRoad(() => Player.Me.trophy = count)),
        ("Most trophies", count => ChangeRoad(() => RoadmapLocalData.Now.currentTrophyMax = count)),
        ("Road claimed", step => ChangeRoad(() => RoadmapLocalData.Now.gotRewardCheckPoint = step)),
        ("Free turns", count => LuckySpinLocalData.Now.SetFreeTurnAmount(count)),
        ("Hero no.", PickHero),
        ("Offer no.", offer => OpenShop(new SelectOfferEvent(offer))),
        ("Shelf no.", shelf => OpenShop(new SelectShopEvent((ShopGroupId)shelf))),
        ("Letter", _ => Write()),
        ("Quests", GiveQuests),
        ("Draw deals", _ => DrawDeals()),
        ("Check deals", _ => CheckDeals()),
        ("Challenge", _ => ChallengeBattleLocalData.Now.AddItemIntoQueue(new($"test name {Random.Shared.Next(10)}", ChallengeBattleLocalData.Nobody))),
        ("Keys", _ => Popups.ShowKeyInfoPopup()),
        ("Out of keys", _ => Popups.ShowOutOfKeyPopup(false, true)),
        ("Coins fly", _ => Popups.GuiEffectManager.CastEffectIncrease(ResourceType.Gold, 10, default, new(0, 6, 0), 1.5f, null, 0.05f)),
        ("Season's end", _ => Popups.ShowSeasonResultPopup()),
        ("News", _ => Popups.ShowNewsPopup()),
        ("Forget news", _ => UserNewsLocalData.Now.SetUserNewsVersionLocal(0)),
        ("Nest", _ => Popups.ShowDailyRewardPopup()),
        ("Stars", _ => AskForStars()),
        ("Video", _ => PlatformServicesProvider.Instance.gameAdReward?.ShowRewardVideo(isSeen => LogMessage.Log("Test ad reward result nothing happened " + isSeen))),
        ("Video for slot", ShortenWait),
        ("Video's gift", _ => MessageBus.Publish(new ResponseClaimAdReward())),
        ("Sign-in", _ => Popups.ShowRegisterPopup()),
        ("Lessons no.", version => GameSingleton.Instance.TutorialManager.SetMode(version)),
        ("Menu", _ => Popups.ShowPopup(PopupType.MenuPopup)),
        ("Maintenance", _ => Popups.ShowPopup(PopupType.MaintenancePopup)),
        ("Waiting", _ => TestConfigMono.Instance.ShowWaiting()),
        ("Pings", _ => Measurements.Ping()),
        ("Benchmark no.", Measurements.GetBenchMarkPoint),
        ("Elsewhere", _ => Popups.ShowQuitWithMessPopup(Ui.Local("TITLE_ALERT_ANOTHER_DEVICE"))),
    ];

    private static void OpenPack(int number)
    {
        // Numbers that stand for no pack are ignored without a message. The pack itself is
        // requested later, when the popup calls back with an id.
        if (!Enum.IsDefined((CardPackType)number)) return;
        Popups.ShowCardPackPopup((CardPackType)number, id => MessageBus.Publish(new TestRequestCardPack((CardPackType)number, id)));
    }

    /// Players pay gems when they can't wait for a pack; the server would take a video, too.
    private static void ShortenWait(int slot) => PlatformServicesProvider.Instance.gameAdReward?.ShowRewardVideo(isSeen =>
    {
        // A video that was broken off shortens nothing. By how much the wait shrinks comes from
        // the game's configuration; the typed number says which slot. Without a service for videos
        // the button does nothing.
        if (isSeen) MessageBus.Publish(new RequestReduceUnlockTime(slot, GameSingleton.Instance.GameConfigManager.GetUnlockChestReduceTimeByPlayingAds()));
    });

    private static void ChangeRoad(Action change)
    {
        // The change has to come before the message, so that whoever redraws the road on hearing
        // it reads the new values.
        change();
        MessageBus.Publish(new OnChangeDataRoadMap());
    }

    private static void PickHero(int hero)
    {
        // The message tells the running game, and the two lines after it record the choice
        // locally. The number goes on as typed, so it has to be that of a hero.
        MessageBus.Publish(new PickHeroEvent(hero));
        PickHeroLocalData.Now.SetPickedHero();
        PickHeroLocalData.Now.SetPickedHeroID(hero);
    }

    private static void OpenShop<T>(T wish)
    {
        // Until the tutorial is over the button does nothing at all.
        if (!GameSingleton.Instance.TutorialManager.TutorialOver) return;
        MessageBus.Publish(new OpenTabInLobbyTrigger(LobbyTabCode.Shop));
        // Waits a frame, so that the tab opened by the message before can be there to hear the
        // wish.
        Timers.AfterFrames(1, () => MessageBus.Publish(wish));
    }

    /// As the server would on a day without a gift, but nobody sells them.
    private static void DrawDeals() => GameSingleton.Instance.ShopDataManager.OnGetDailyDealDataFromServer(DrawnDeals(), 0, 0, 0);

    private static void CheckDeals()
    {
        // Deals are drawn at random, so one draw proves little. Each bad draw is logged by itself,
        // and the loop goes on.
        for (var draw = 0; draw < 100; draw++)
        {
            var deals = DrawnDeals();
            // A draw is bad if two of its deals are equal or if one has a quantity or price below
            // 1. The log then gets the whole draw, not just the deal at fault.
            if (deals.Distinct().Count() < deals.Length || deals.Any(deal => deal.quantity < 1 || deal.priceInGold < 1)) LogMessage.LogError("These are no deals: " + string.Join(", ", deals.Select(deal => $"{deal.quantity} of {deal.dealType} {deal.contentId} for {deal.priceInGold}")));
        }
        // Appears after bad draws as well; the verdict stands in the log.
        Popups.ShowToastPopup(new("100 draws are over", NotificationIconType.None, true));
    }

    /// <summary>
    /// DrawDeals and CheckDeals share this, so what is checked is drawn by the same rules as what
    /// the shop shows.
    /// </summary>
    private static DailyDealData[] DrawnDeals() => GameSingleton.Instance.Data.Rules.Deals.GetDailyDealArray(false, 1);

    /// A long one, and so many short ones.
    private static void GiveQuests(int count)
    {
        var quests = GameSingleton.Instance.QuestManager;
        var rows = GameSingleton.Instance.Data.Sheets.Get<QuestConfig>().dataArray;
        // One long quest comes first, then as many short ones as typed, but at least one: 3 makes
        // four quests in all, and 0 or an empty field makes two.
        quests.OnGetQuestDataFromServer([Some(QuestType.LongTerm), .. Enumerable.Range(0, Math.Max(count, 1)).Select(_ => Some(QuestType.ShortTerm))]);

        QuestDataModel Some(QuestType type)
        {
            // Every quest is drawn by itself, so the same row can come up twice. The sheet needs
            // at least one row of each type, because GetItems throws on an empty array.
            var row = Random.Shared.GetItems(Array.FindAll(rows, row => row.QUESTTYPE == type), 1)[0];
            var (id, target) = (row.Id, row.Targetquantity);
            // Next leaves out its upper bound, hence the + 1: a target of 10 gives 5 to 10. At 10
            // the quest is complete, below that it is still being done, so both states turn up.
            var progress = Random.Shared.Next(target / 2, target + 1);
            return new()
            {
                Id = id, progress = progress, status = progress == target ? QuestState.Complete : QuestState.Doing,
                rewardData = new() { rewardType = Random.Shared.Next(2) == 0 ? RewardType.Gold : RewardType.Gem, rewardQuantity = Random.Shared.Next(1, 100) },
            };
        }
    }

    private static void AskForStars()
    {
        // Set for this one call and taken back right after it, so that later attempts follow the
        // usual conditions again.
        TestConfig.Instance.TestRateGamePopup = true;
        Popups.TryToShowRateGamePopup();
        TestConfig.Instance.TestRateGamePopup = false;
    }

    /// Some only tell something.
    private static void Write()
    {
        // In spite of the name these are keys half of the time. The amount lies between 1 and 999,
        // as the upper bound is left out.
        var coins = new MailRewardData(Random.Shared.Next(2) == 0 ? RewardType.Key : RewardType.Gold, -1, Random.Shared.Next(1, 1000));
        // Four kinds of letter with equal chances: no gift, one pack, coins or keys, and 1 to 99
        // copies of a card from 1000 to 1003.
        MailRewardData[][] gifts = [[], [new(RewardType.Pack, Random.Shared.Next(7), 1)], [coins], [new(RewardType.Card, 1000 + Random.Shared.Next(4), Random.Shared.Next(1, 100))]];
        var gift = Random.Shared.GetItems(gifts, 1)[0];
        // The type follows from the gift: the empty list makes a notification, any other a reward.
        MailboxLocalData.Now.AddRealData(new()
        {
            type = gift.Length > 0 ? MailboxType.Reward : MailboxType.Notification, Title = "For someone awesome", Content = "A letter to try the mailbox with. Gifts in it are only painted on.",
            Timestamp = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(), listReward = [.. gift],
        });
    }
}
