/*
 * Simulates one player's economy day by day on the server's own rules, within this process, with
 * battles decided by chance. Live goes through the days on which Habit has sessions, and Play
 * spends each session on battles, packs, chests, claims, upgrades and the shop. Changes go through
 * Do, which puts a new Server.Player around the one lasting `record` at the simulated time `now`;
 * Ask runs an operation that way and turns a refusal into false. `packs`, `packsLeft` and `treats`
 * are counted on the way and end up in each Day.
 */
using Quarvel.Rules;
using Quarvel.Simulation;

namespace Quarvel.Server.Lab.Economy;

/// Claims everything, upgrades what it can, its deck first, saves gems for treats and watches no videos.
internal sealed class Account
{
    /// Against an equal deck, and what each level more adds to it.
    private const double Wins = 0.55, LevelWorth = 0.03;
    private const int MinutesOfBattle = 4, GoldToKeep = 300;
    private static readonly TimeSpan FirstSession = TimeSpan.FromHours(9), Pause = TimeSpan.FromHours(5);
    private static readonly DateTime Start = new(2026, 6, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly Habit habit;
    private readonly BattleSamples battles;
    private readonly Random random;
    private readonly AccountRecord record = new();
    private DateTime now;
    /// <summary>
    /// `requests` numbers battles and requests alike, so each gets a new id. `treats` runs on over
    /// the whole life, while the two pack counts start again each day.
    /// </summary>
    private int requests, packs, packsLeft, treats;

    public Account(Habit habit, BattleSamples battles, int seed)
    {
        (this.habit, this.battles, random) = (habit, battles, new(seed));
        // They begin on different days of a week.
        now = Start.AddDays(seed % 7);
    }

    public static GameData Data { get; } = new();

    /// When he entered an arena, and what he played with.
    public Dictionary<int, (int Day, int Castle, ILookup<Rarity, int> Cards)> Entries { get; } = [];

    public List<Day> Live(int days)
    {
        var life = new List<Day>();
        var (first, still) = (now.Date, 0);
        for (var number = 1; number <= days; number++)
        {
            var today = first.AddDays(number - 1);
            var sessions = habit.Sessions(today.DayOfWeek);
            // A day without sessions gives no entry, so the list may be shorter than `days`;
            // `number` still counts that day.
            if (sessions.Length == 0)
                continue;
            // What is held plus what was spent is all that ever came in, so spending doesn't lower
            // a day's income: from 200 + 800 to 100 + 1100 gold it is 200.
            var before = (record.Purse.Gold + record.Purse.GoldSpent, record.Purse.Gems + record.Purse.GemsSpent, Progress());
            (packs, packsLeft) = (0, 0);
            for (var session = 0; session < sessions.Length; session++)
            {
                // Sessions begin at 9:00, 14:00, 19:00 and so on. The time is set afresh because
                // Play has moved it on.
                now = today + FirstSession + session * Pause;
                Play(sessions[session]);
            }
            // Adds up the played days that brought no new arena, level, card or card level; a
            // better day doesn't reset it.
            still += Progress() == before.Item3 ? 1 : 0;
            life.Add(new(
                number, record.Battles.Arena, record.Level, record.Cards.Count, Deck().Average(card => card.Level),
                record.Purse.Gold + record.Purse.GoldSpent - before.Item1, record.Purse.Gold, record.Purse.Gems + record.Purse.GemsSpent - before.Item2,
                packs, packsLeft, treats, still));
        }
        return life;
    }

    private (int, int, int, int) Progress() => (record.Battles.Arena, record.Level, record.Cards.Count, record.Cards.Sum(card => card.Level));

    private void Play(int minutes)
    {
        var end = now.AddMinutes(minutes);
        if (!record.HasHero)
            Begin();
        Do(player =>
        {
            player.EnterSeason();
            player.Greet();
        });
        TendChests();
        Claim();
        // A battle begins as long as any time is left, so a session of 10 minutes holds three, at
        // minutes 0, 4 and 8.
        for (; now < end; now = now.AddMinutes(MinutesOfBattle))
        {
            Fight();
            TendChests();
            Claim();
            Upgrade(Deck);
        }
        Shop();
        // What nobody plays gets what is left over.
        Upgrade(() => Deck().Concat(record.Cards));
    }

    private void Begin()
    {
        Do(player =>
        {
            Server.Account.Create(player, "LAB", "Lab");
            player.PickHero(random.Next(2));
        });
        // OpenWonPack takes the one pack in Packs.Won, so each is opened before the next lesson is
        // won.
        for (var lesson = 0; lesson < Server.Player.LessonPacks; lesson++)
        {
            Ask(new(OperationsCode.GameOverTutorial) { [ParameterCode.Result] = DataType.SnapZeroWin });
            OpenWonPack();
        }
    }

    private void Fight()
    {
        // Equal decks win 0.55 of the battles, five levels more give 0.55 + 0.15 = 0.70, and ten
        // fewer 0.25. Sums below 0 or above 1 need no clamping, as NextDouble lies from 0 to just
        // under 1.
        var hasWon = random.NextDouble() < Wins + LevelWorth * LevelsAhead();
        // The result goes straight to the rules as a GameOver event with no battle behind it. Only
        // the result and the drawn quest deeds differ from one battle to the next.
        Do(player => player.EndBattle("battle " + ++requests, new(EventCode.GameOver)
        {
            [ParameterCode.SnapShot] = Array.Empty<int>(),
            [ParameterCode.Result] = hasWon ? Rules.BattleResult.Win : Rules.BattleResult.Lose,
            [ParameterCode.TableId] = new MatchKind(GameplayMode.BridgeOfDeath, true, false).ToString(),
            [ParameterCode.UserId] = "",
            [ParameterCode.Quest] = battles.Draw(random, hasWon),
            [ParameterCode.UserScore] = 0f,
            [ParameterCode.Param_1] = 0f,
            [ParameterCode.TotalPlayTime] = 0,
            [ParameterCode.Quantity] = 0,
            [ParameterCode.BattleCount] = "",
            [ParameterCode.RetreatCount] = "",
            [ParameterCode.Cards] = "",
        }));
        // Looked at after the battle is booked, so an arena reached by this very win counts from
        // now; coming back to it later changes nothing. Days count from 1: 50 hours after the
        // start is day 2 + 1 = 3.
        if (!Entries.ContainsKey(record.Battles.Arena))
            Entries[record.Battles.Arena] = ((now - record.Created).Days + 1, record.Level, Deck().ToLookup(card => Data.Config.GetCardConfigData(card.CardId)!.RARITY, card => (int)card.Level));
        if (hasWon)
            OpenWonPack();
    }

    /// By how many levels his deck is stronger than that of the bot whom the server would choose.
    private int LevelsAhead()
    {
        var (config, arena) = (Data.Config, record.Battles.Arena);
        var cards = Deck().ConvertAll(card => new CardData(card.CardId, card.Level));
        var hero = cards.Find(card => config.GetCardConfigData(card.cardId)!.RARITY == Rarity.Hero)!;
        // The list is a copy made by ConvertAll, so taking out the hero, whom DeckData wants
        // apart, leaves the record alone.
        cards.Remove(hero);
        var mine = new DeckData(hero, cards);
        var intention = Opponents.GetBotIntention(Opponents.GetForm(arena, record.Battles.Trophies, record.Battles.Step, record.Battles.LastResults).WinStreak);
        var bot = new AIDeckLevels(config, new CustomRandomService(random.Next()))
            .MakeDeck(config.aiPositionScoreSearchHelper.GetAIDeckData(config.aIValueSearchHelper.GetRandomAIDeck(intention, mine, arena)), intention, mine, arena);
        // Called for its effect on the decks, so it has to stay ahead of the comparison.
        Data.Rules.Opponents.FitLevels(bot, mine);
        return Opponents.GetLevels(mine) - Opponents.GetLevels(bot);
    }

    private void OpenWonPack()
    {
        // Both are read before the first request, because requests change the record.
        var (pack, waiting) = (record.Packs.Won!.packId, record.Chests.Count);
        if (Ask(new(OperationsCode.OpenLootBox) { [ParameterCode.PackId] = pack, [ParameterCode.Param_1] = 0 }))
            return;
        // Opening was refused. If skipping adds a chest, say from 3 to 4, the pack has found a
        // place; if the count stays the same, it is counted as left behind.
        Ask(new(OperationsCode.SkipLootBox) { [ParameterCode.PackId] = pack });
        packsLeft += record.Chests.Count == waiting ? 1 : 0;
    }

    /// Those that have opened by themselves are unpacked, and the next one begins.
    private void TendChests()
    {
        // FindAll makes a list of its own, so the requests may change the chests during the loop.
        // A chest not yet begun has no Ready, which compares as false.
        foreach (var chest in record.Chests.FindAll(chest => chest.Ready <= now))
            Ask(new(OperationsCode.UnlockChestSlotByGem) { [ParameterCode.IdSlot] = chest.Slot });
        if (record.Chests.Find(chest => chest.Ready is null) is { } next)
            Ask(new(OperationsCode.OpenSlot) { [ParameterCode.IdSlot] = next.Slot });
    }

    private void Claim()
    {
        Ask(new(OperationsCode.Quest));
        foreach (var quest in record.Quests.Quests.FindAll(quest => quest.status == QuestState.Complete))
            Ask(new(OperationsCode.QuestReward) { [ParameterCode.QuestId] = quest.Id });
        foreach (var letter in record.Letters.Unread.ToArray())
            Ask(new(OperationsCode.MailReward) { [ParameterCode.DateTime] = letter.Timestamp });
        // Looked up afresh after each claim, as it depends on RoadStep; the loop ends when the
        // highest trophies allow no further step.
        while (Data.Rules.Road.GetNext(record.RoadStep + 1, record.RoadStep, record.Battles.MaxTrophies) is { } step)
            Ask(new(OperationsCode.Roadmap) { [ParameterCode.Roadmap] = step.Id });
        if (record.Season.IsRewardWaiting)
            Ask(new(OperationsCode.ClaimSeasonReward));
        if (record.Nest.IsOpen(now))
            Ask(new(OperationsCode.ClaimDailyReward));
        if (now >= record.Wheel.NextFreeSpin)
            Ask(new(OperationsCode.DailySpin) { [ParameterCode.SpinType] = DailySpinType.FreeSpin, [ParameterCode.Quantity] = 1 });
    }

    /// Gifts, deals of what is in the deck, and whatever gems can buy.
    private void Shop()
    {
        var deck = Deck().Select(card => (int)card.CardId).ToHashSet();
        // A free deal is always asked for. A card at 500 gold needs more than 500 + 300, so 801
        // will do and 800 won't.
        foreach (var deal in record.Deals.Deals.Where(deal => !deal.isItemCollected))
            if (deal.priceInGold == 0 || deal.dealType == DailyDealItemType.Card && deck.Contains(deal.contentId) && record.Purse.Gold > deal.priceInGold + GoldToKeep)
                Ask(new(OperationsCode.BuyDailyDeal) { [ParameterCode.PackId] = deal.slotId, [ParameterCode.DailyDeal] = RecordJson.Write(deal) });

        // Offers are numbered from 0, and the first missing number ends the loop. A purchase
        // counts as a treat only if it isn't refused.
        for (var offer = 0; Data.Rules.Offers.GetOffer(offer) is { } row; offer++)
        {
            Ask(new(OperationsCode.CheckUserOffer) { [ParameterCode.Status] = 1, [ParameterCode.OfferId] = "[" + offer + "]" });
            if (row.Cost <= record.Purse.Gems && Ask(new(OperationsCode.BuyOffer) { [ParameterCode.OfferId] = offer }))
                treats++;
        }
        // Goes on buying until the rules refuse.
        while (Ask(new(OperationsCode.BuyCardPack) { [ParameterCode.PackId] = (int)ShopPackId.CardPack2 }))
            treats++;
    }

    private void Upgrade(Func<IEnumerable<InventoryCard>> cards)
    {
        // The cards are fetched again after each upgrade, since a new level can change the deck
        // and its order. A card without a price compares as false and is passed over.
        while (cards().FirstOrDefault(card => Data.Rules.Upgrades.PriceOf(card)?.goldRequire <= record.Purse.Gold) is { } card)
            Ask(new(OperationsCode.UpgradeCard) { [ParameterCode.IdCard] = card.CardId });
    }

    /// The strongest hero and the six strongest cards, the weakest first.
    private List<InventoryCard> Deck()
    {
        // Numb decides between equal levels. The key is true for heroes, and a key that is missing
        // gives an empty sequence, not an error.
        var strongest = record.Cards.OrderByDescending(card => card.Level).ThenByDescending(card => card.Numb).ToLookup(card => Data.Config.GetCardConfigData(card.CardId)!.RARITY == Rarity.Hero);
        // With the weakest first, Upgrade raises the lowest level it can pay for and keeps the
        // deck even.
        return [.. strongest[true].Take(1).Concat(strongest[false].Take(6)).OrderBy(card => card.Level)];
    }

    /// False when it is refused.
    private bool Ask(Message request)
    {
        if (request.Operation != OperationsCode.UpgradeCard)
            request[ParameterCode.PackUID] = "request " + ++requests;
        try
        {
            // GetResult waits for the operation and throws its Refusal as it is, not wrapped in an
            // AggregateException, so the catch below meets it.
            var answers = Do(player => Operations.Run(player, request).GetAwaiter().GetResult());
            packs += answers.Count(answer => answer.Kind == MessageKind.Operation && answer.Has(ParameterCode.ContentPack));
            return true;
        }
        catch (Refusal)
        {
            return false;
        }
    }

    private Message[] Do(Action<Server.Player> deed)
    {
        // A player serves for one deed, as it is given `now` when it is made; what must last is
        // kept in `record`.
        var player = new Server.Player("lab", record, Data, now);
        deed(player);
        return player.Conclude();
    }
}
