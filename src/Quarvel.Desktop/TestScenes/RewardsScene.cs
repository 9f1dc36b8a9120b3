/*
 * Answers the game's requests for rewards in place of a server. OnCreated subscribes to them on
 * the message bus; Build fills quests, daily rewards, wheel and mailbox and makes the menu that
 * opens their popups. A popup publishes a request, a handler here publishes the answer, mostly
 * after a short delay, and Pay adds what gold there is. The data lives in shared managers, and
 * _turns decides what the wheel gives next.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Rules;
using Quarvel.Simulation;

namespace Quarvel.Desktop.TestScenes;

/// Everything that is given to players, with a generous server.
[TestScene("rewards")]
internal sealed class RewardsScene : Component
{
    /// <summary>
    /// Counts the requests for spins that were answered, not the prizes. It is static and is not
    /// set back by Build, so the row of prizes goes on from one visit to the next.
    /// </summary>
    private static int _turns;

    private static PopupManager Popups => PopupManager.Instance;
    private static QuestManager Quests => GameSingleton.Instance.QuestManager;

    private static LuckySpinLocalData Wheel => LuckySpinLocalData.Now;

    /// <summary>
    /// The order counts: Spin picks by index and relies on there being eight, and FiveHats takes
    /// the first four.
    /// </summary>
    private static readonly SpinReward[] Prizes =
    [
        new(DailySpinItemType.Gold1, 0, 250), new(DailySpinItemType.CommonCard1, 1007, 12), new(DailySpinItemType.Gem, 0, 40), new(DailySpinItemType.RareCard, 1019, 4),
        new(DailySpinItemType.Gold2, 0, 900), new(DailySpinItemType.CardPack, 3, 1), new(DailySpinItemType.EHCard, 1014, 2), new(DailySpinItemType.CommonCard2, 1001, 8),
    ];

    private static readonly (string Name, Action Open)[] All =
    [
        ("Quests", Popups.ShowQuestPanel),
        ("Daily", Popups.ShowDailyRewardPopup),
        ("Clock", () => Popups.ShowPopup(PopupType.LuckySpinPopup)),
        ("Mail", () => Popups.ShowPopup(PopupType.Mailbox)),
        ("News", Popups.ShowNewsPopup),
        ("Hat", () =>
        {
            // Twelve cards and twelve more as a bonus. The prize is stored for the video reward
            // before the popup that offers it is shown.
            var won = new SpinReward(DailySpinItemType.CommonCard1, 1007, 12) { bonusQuantities = 12 };
            VideoRewardLocalData.Now.SetSpinBonusData(won);
            Popups.ShowLuckySpinRewardPopup([won.Reward], null, won.bonusQuantities);
        }),
        ("FiveHats", () => Popups.ShowLuckySpinRewardPopup([.. Prizes.Take(4).Select(prize => prize.Reward), new(RewardType.Card, 1014, 2)], null)),
        ("Russian", () => GameSingleton.Instance.ReadWriteDataSetting.SetLanguageSetting((int)LANGUAGE_KEY.RU)),
    ];

    protected override void OnCreated()
    {
        LobbyStandIn.Open(Build);
        _ = LobbyEntry.Instance;
        // The real server knows nothing of this player.
        TCPServer.Existing?.Owner.Destroy();
        PlatformServicesProvider.Instance.InitPlatformSdkServices();
        PlatformServicesProvider.Instance.CreateServices();
        // No video is played: the claim is granted at once. The two kinds for the wheel have
        // answers of their own, and all the rest share one.
        MessageBus.Subscribe<RequestClaimAdReward>(video =>
        {
            if (video.adID == RewardType.LuckySpinSpinAds) MessageBus.Publish(new OnWatchSpinAdsComplete());
            else if (video.adID == RewardType.LuckySpinRefeshAds) MessageBus.Publish(new OnWatchRefreshAdsComplete());
            else MessageBus.Publish(new ResponseClaimAdReward());
        });
        // The delay lets the asking code finish first, as with a real answer. The quest is
        // confirmed and then paid with 120 gold, whatever its own reward says.
        MessageBus.Subscribe<RequestQuestReward>(wish => Timers.AfterSeconds(0.1f, () =>
        {
            Quests.OnServerConfirmQuestComplete(wish.questId);
            Pay(120);
        }));
        // The same data is set up again, now as a day that no longer waits to be claimed.
        MessageBus.Subscribe<RequestClaimDailyReward>(_ => Timers.AfterSeconds(0.2f, () => ShowDays(false)));
        MessageBus.Subscribe<OnRequestClaimMessage>(wish => Timers.AfterSeconds(0.1f, () =>
        {
            MessageBus.Publish(new OnRespondClaimMessage(wish.data!));
            // Only gold is added up; a gift of another kind counts as 0. The letter with 500 gold
            // pays 500, the one with cards nothing.
            Pay(wish.data!.listReward.Sum(gift => gift.Reward is { Type: RewardType.Gold } gold ? gold.Quantity : 0));
        }));
        MessageBus.Subscribe<LuckySpinRequest>(wish => Timers.AfterSeconds(0.1f, () => Spin(wish)));
        MessageBus.Subscribe<LuckySpinRequestRefresh>(_ => Timers.AfterSeconds(0.1f, () =>
        {
            // Shuffled before it is announced, so that whoever hears the message reads the new
            // order.
            Wheel.ShufflePreviewDatas();
            MessageBus.Publish(new LuckySpinPreviewRewardRefresh());
        }));
    }

    private static void Build()
    {
        (Player.Me.gold, Player.Me.gem, Player.Me.arenaData) = (12480, 365, new() { currentArena = 3 });
        Player.Me.SetCurrentLevel(new(2, 40));
        // Only these prizes have the number of a card as their Id; for a pack it is the number of
        // the pack.
        foreach (var prize in Prizes.Select(prize => prize.Reward).Where(prize => prize.Type == RewardType.Card)) GameSingleton.Instance.CardManager.TakeCopies(prize.Id, prize.Quantity, "Test");
        // A mix of states: some under way, one complete, and some with a time at which they end.
        // Quest 58 is written out because the Quest helper takes no end time.
        Quests.OnGetQuestDataFromServer(
        [
            Newest(), Quest(53, 17, RewardType.Pack, 5, 1), Quest(37, 40, RewardType.Gold, 0, 120, QuestState.Complete), Quest(35, 2, RewardType.Pack, 1, 1),
            new() { Id = 58, progress = 3, rewardData = new() { rewardType = RewardType.Card, rewardId = 1014, rewardQuantity = 5 }, EndEpochTime = DateTimeOffset.UtcNow.AddDays(2).ToUnixTimeSeconds() },
        ]);

        ShowDays(true);
        // One free turn is there now, and the next comes in three hours, so both the free and the
        // waiting state can be seen in turn.
        Wheel.SetFreeTurnAmount(1);
        Wheel.SetPreviewDatas(Prizes);
        Wheel.SetNextTimeGetFreeSpin(DateTime.UtcNow.AddHours(3));
        // Three letters bring a gift each, of a different kind, and the last brings none. One of
        // the texts is long, to fill the page.
        Write("Sorry about the noise", "The bell tower struck all night. Please take this for your sleep.", new MailRewardData(RewardType.Card, 1007, 20));
        Write("Market day!", "Every stall has put something in the basket for you.", new MailRewardData(RewardType.Gold, 0, 500));
        Write("For the third place", "Harbour cup, last week. Well quarrelled! The whole quay is still talking about your geese. Please find a little something on the envelope.", new MailRewardData(RewardType.Pack, 3, 1));
        Write("Lamps out tonight", "We clean the lamps from 2 to 3. No quarrels then.");

        var root = TestScreen.Canvas();
        root.Backdrop("GUI/LobbyBackground/Arena3");
        root.Screen().Menu(1010, All);
        root.With(Templates.Build("Prefabs/Lobby/Purse")!);
        root.Enter();
    }

    private static void ShowDays(bool isWaiting)
    {
        var days = DailyRewardLocalData.Now;
        // The order matters: first the days, then which of them is the current one, then the
        // status worked out from both. The message comes last, as it makes the popup read the
        // result.
        days.SetDataConfig();
        days.SetCurrentDayData(9, isWaiting);
        days.RefreshListDataStatus();
        MessageBus.Publish(new RequestRefreshUIDailyReward());
    }

    private static void Spin(LuckySpinRequest wish)
    {
        // A request for no turns gets no answer, and it uses up neither the free turn nor a step
        // of _turns.
        if (wish.quantity == 0) return;
        Wheel.SetFreeTurnAmount(0);
        // The second turn strikes gold.
        var won = Enumerable.Range(_turns, wish.quantity).Select(i => Prizes[(i * 3 + 1) % 8]).ToArray();
        // Prizes are taken three apart, from index 1: single turns give 1, 4, 7, 2 and so on,
        // through all eight before one comes again. Five at once from the start give 1, 4, 7, 2,
        // 5. The count still rises by only one, so the next turn gives 4.
        _turns++;
        MessageBus.Publish(new LuckySpinRespond(won));
        // Paid after the answer, with other prizes counted as 0.
        Pay(won.Sum(prize => prize.Reward is { Type: RewardType.Gold } gold ? gold.Quantity : 0));
    }

    private static void Pay(int gold)
    {
        // The amount changes before the message, so that listeners read the new one. The message
        // goes out even when nothing was added.
        Player.Me.gold += gold;
        MessageBus.Publish(new OnPlayerCurrencyValueChanged(CurrencyType.Gold));
    }

    /// <summary>
    /// A letter with gifts is a reward, one without is a notification. The length of the title
    /// serves as the timestamp, 11 for "Market day!", so titles of different lengths give different
    /// times without a clock.
    /// </summary>
    private static void Write(string title, string text, params MailRewardData[] gifts) => MailboxLocalData.Now.AddRealData(new()
    {
        type = gifts.Length > 0 ? MailboxType.Reward : MailboxType.Notification, Title = title, Content = text, Timestamp = title.Length, listReward = [.. gifts],
    });

    /// The last of the sheet, for whoever has just written it.
    private static QuestDataModel Newest()
    {
        // Reads the last row, so the sheet must not be empty. Progress is half the target, rounded
        // down: 7 of 15. The reward comes from the game's own rules, so a new row shows here what
        // it really gives.
        var (data, rows) = (GameSingleton.Instance.Data, GameSingleton.Instance.Data.Sheets.Get<QuestConfig>().dataArray);
        return new()
        {
            Id = rows[^1].Id, progress = rows[^1].Targetquantity / 2, rewardData = data.Rules.Quests.GetReward(rows[^1], rows),
            EndEpochTime = DateTimeOffset.UtcNow.AddDays(5).ToUnixTimeSeconds(),
        };
    }

    /// <summary>
    /// Leaves the end time unset. The state is Doing unless the caller names another, as for the
    /// complete quest 37.
    /// </summary>
    private static QuestDataModel Quest(int id, int progress, RewardType type, int reward, int quantity, QuestState state = QuestState.Doing) =>
        new() { Id = id, progress = progress, status = state, rewardData = new() { rewardType = type, rewardId = reward, rewardQuantity = quantity } };
}
