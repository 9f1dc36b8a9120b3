/*
 * Plays some four thousand random requests against one account, with a clock that the test moves
 * itself, and checks after every one that nothing was doubled, lost or overdrawn. Wish draws a
 * request from the current state of the record, and Wealth and Spent photograph the account before
 * and after. A granted request may then be repeated unchanged by AskAgain, which must cost and
 * give nothing more, and a claim is tried once more under a new id by ClaimAnew, which must be
 * refused. The seed fixes the order of draws, so a change to any draw shifts those after it.
 */
using Quarvel.Simulation;

namespace Quarvel.Tests.Economy;

/// A player who asks for everything, in any order, whether it is due or not.
public class WeeksTests
{
    /// <summary>
    /// The nested initializers set values on the record and purse that TestAccount has already
    /// made; they do not replace them.
    /// </summary>
    private readonly TestAccount account = new() { Record = { Purse = { Gold = 1000, Gems = 1000 } } };
    private Random random = new();

    /// Each answer may get lost, and its request comes again, sometimes hours later.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Weeks_of_lost_answers_neither_double_nor_lose_anything(int seed)
    {
        random = new(seed);
        HashSet<OperationsCode> asked = [], answered = [];
        for (var step = 0; step < 4000; step++)
        {
            // A step takes 0 to 19 minutes, 9.5 on average, so 4000 steps make about 26 days, and
            // the repeats in AskAgain add more.
            account.Now += TimeSpan.FromMinutes(random.Next(20));
            account.Do(player => player.RefillKeys());
            // Steps 0, 50 and so on up to 3950 give 80 gifts, 24,000 gems in total, so that the
            // wishes which cost gems do not run dry.
            if (step % 50 == 0)
                account.Do(player => player.Earn(gems: 300));
            if (random.Next(3) == 0)
                account.Do(player => player.EndBattle("battle " + step, Battle()));

            var request = Wish("pack " + step);
            // Taken after the gifts, the keys and the battle of this step, so that a difference
            // can only come from the request.
            var (before, spent) = (Wealth(), Spent());
            var answers = account.Ask(request);
            asked.Add(request.Operation);
            // Stands before the check for a refusal, because a refused request must not overdraw
            // the account either.
            Assert.True(account.Record.Purse is { Gold: >= 0, Gems: >= 0 } && account.Record.Keys.Count >= 0);
            if (answers.Any(IsRefusal))
                continue;
            answered.Add(request.Operation);
            // Whoever has spent something must have got an answer of the Operation kind or have
            // more gold than before; a purchase that only pays out gold passes by the second
            // condition.
            if (Spent() != spent)
                Assert.True(answers.Any(answer => answer.Kind == MessageKind.Operation) || account.Record.Purse.Gold > before.Gold, request + " takes and gives nothing");
            // The repeat must come before ClaimAnew, which overwrites the id that marks the
            // request as the same one.
            if (answers.Any(IsPack) && random.Next(2) == 0)
                AskAgain(request);
            if (IsClaim(request))
                ClaimAnew(request);
        }
        // Every operation that was drawn must have been granted at least once. Otherwise a wish
        // that is refused throughout would pass unnoticed, since refusals skip the checks above.
        Assert.Empty(asked.Except(answered));
        Assert.InRange(account.Record.Level, 2, 100);
    }

    private Message Wish(string uid)
    {
        var record = account.Record;
        var quests = record.Quests.Quests;
        // Next(23) yields 0 to 22, and 22 falls to the last arm. Ids are taken from the record
        // where one is due, and otherwise made up: a quest id from 35 to 70 if none is complete,
        // or pack 0 if none was won. New arms need a higher bound here, or they are never drawn.
        var request = random.Next(23) switch
        {
            0 => new(OperationsCode.OpenLootBox) { [ParameterCode.PackId] = record.Packs.Won?.packId ?? 0, [ParameterCode.Param_1] = 0 },
            1 => new(OperationsCode.OpenLootBox) { [ParameterCode.PackId] = record.Packs.Won?.packId ?? 0, [ParameterCode.Param_1] = 1 },
            2 => new(OperationsCode.BuyCardPack) { [ParameterCode.PackId] = (int)ShopPackId.CardPack1 + random.Next(3) },
            3 => new(OperationsCode.BuyGoldPack) { [ParameterCode.PackId] = random.Next(3) },
            4 => new(OperationsCode.BuyKey) { [ParameterCode.KeyPack] = random.Next(1, 4) },
            5 => new(OperationsCode.SkipLootBox) { [ParameterCode.PackId] = record.Packs.Won?.packId ?? 0 },
            6 => new(OperationsCode.BuyGoldFree) { [ParameterCode.Gold] = random.Next(100) },
            7 => new(OperationsCode.Quest),
            8 => new(OperationsCode.QuestReward) { [ParameterCode.QuestId] = quests.Find(quest => quest.status == QuestState.Complete)?.Id ?? random.Next(35, 71) },
            9 => new(OperationsCode.BuyQuest),
            10 => new(OperationsCode.ClaimDailyReward),
            11 => new(OperationsCode.Roadmap) { [ParameterCode.Roadmap] = record.RoadStep + random.Next(3) },
            12 => new(OperationsCode.DailySpin) { [ParameterCode.SpinType] = random.Next(4), [ParameterCode.Quantity] = random.Next(2) * 4 + 1 },
            13 => new(OperationsCode.RefreshSpinReward) { [ParameterCode.Param_1] = random.Next(2) },
            14 => new(OperationsCode.UserDailyDeal),
            15 => Deal(random.Next(5)),
            16 => new(OperationsCode.RefreshDailyDeal) { [ParameterCode.Param_1] = random.Next(2) },
            17 => new(OperationsCode.CheckUserOffer) { [ParameterCode.Status] = random.Next(2), [ParameterCode.OfferId] = "[" + random.Next(12) + "]" },
            18 => new(OperationsCode.BuyOffer) { [ParameterCode.OfferId] = random.Next(12) },
            19 => new(OperationsCode.CasualModeClaimReward),
            20 => new(OperationsCode.ClaimVideoReward) { [ParameterCode.Reward] = random.Next(5, 11), [ParameterCode.PackId] = random.Next(1, 4) },
            21 => new(OperationsCode.ChestSlot),
            _ => new Message(OperationsCode.UpgradeCard) { [ParameterCode.IdCard] = record.Cards[random.Next(record.Cards.Count)].CardId },
        };
        // An upgrade goes out without a pack id; the other wishes carry one that is unique to
        // their step.
        if (request.Operation != OperationsCode.UpgradeCard)
            request[ParameterCode.PackUID] = uid;
        return request;
    }

    private void AskAgain(Message request)
    {
        // Up to 599 minutes pass, and the keys due for them are added before the snapshot.
        // Otherwise keys regained by waiting would look like a second payout.
        account.Now += TimeSpan.FromMinutes(random.Next(600));
        account.Do(player => player.RefillKeys());
        var (wealth, spent) = (Wealth(), Spent());
        // The repeat must bring exactly one answer, the pack again, without the side messages that
        // a first opening may have.
        Assert.True(IsPack(Assert.Single(account.Ask(request))));
        Assert.Equal((wealth, spent), (Wealth(), Spent()));
    }

    /// With the id of another pack, as if it were due once more.
    private void ClaimAnew(Message request)
    {
        // AskAgain may have moved the clock past midnight. A reward claimed at 23:50 and repeated
        // 20 minutes later is due once more, so a refusal cannot be demanded.
        if (request.Operation == OperationsCode.ClaimDailyReward && account.Record.Nest.LastClaim.Date < account.Now.Date)
            return;
        request[ParameterCode.PackUID] = "another";
        account.Refused(request);
    }

    /// <summary>
    /// The deal is sent along as it stands in the record at this moment. If no deal has the slot,
    /// Find returns the default value and that is written instead.
    /// </summary>
    private Message Deal(int slot) => new(OperationsCode.BuyDailyDeal)
    {
        [ParameterCode.PackId] = slot,
        [ParameterCode.DailyDeal] = RecordJson.Write(Array.Find(account.Record.Deals.Deals, deal => deal.slotId == slot)),
    };

    /// <summary>
    /// Three battles in five are won. One in three is in a mode from 1 to 3, the others are in
    /// BridgeOfDeath with the first flag set.
    /// </summary>
    private Message Battle() => new(EventCode.GameOver)
    {
        [ParameterCode.SnapShot] = new[] { 0 },
        [ParameterCode.Result] = random.Next(5) < 3 ? BattleResult.Win : BattleResult.Lose,
        [ParameterCode.TableId] = (random.Next(3) == 0 ? new MatchKind((GameplayMode)random.Next(1, 4), false, false) : new(GameplayMode.BridgeOfDeath, true, false)).ToString(),
        [ParameterCode.UserId] = "somebody",
        [ParameterCode.Quest] = "{\"35\":1,\"36\":1,\"37\":10,\"40\":12,\"53\":1,\"58\":1,\"70\":1}",
        [ParameterCode.UserScore] = 0f,
        [ParameterCode.Param_1] = 0.5f,
        [ParameterCode.TotalPlayTime] = 60,
        [ParameterCode.Quantity] = 0,
        [ParameterCode.BattleCount] = "[1,1]",
        [ParameterCode.RetreatCount] = "[0,0]",
        [ParameterCode.Cards] = "{}",
    };

    private static bool IsClaim(Message request) =>
        request.Operation is OperationsCode.QuestReward or OperationsCode.ClaimDailyReward or OperationsCode.Roadmap or OperationsCode.CasualModeClaimReward or OperationsCode.BuyDailyDeal;

    private static bool IsPack(Message answer) => answer is { Kind: MessageKind.Operation, Operation: OperationsCode.OpenLootBox };

    private static bool IsRefusal(Message answer) => answer is { Kind: MessageKind.Operation, Operation: OperationsCode.Error };

    /// <summary>
    /// Cards are counted by their copies, not their levels, so an upgrade lowers this sum.
    /// </summary>
    private (int Gold, int Gems, int Keys, int Cards) Wealth() =>
        (account.Record.Purse.Gold, account.Record.Purse.Gems, account.Record.Keys.Count, account.Record.Cards.Sum(card => card.Numb));

    private (int, int) Spent() => (account.Record.Purse.GoldSpent, account.Record.Purse.GemsSpent);
}
