/*
 * Follows card packs from winning or buying them to opening, keeping, passing and confirming them.
 * Tests put a pack into the record or win it with `TakeWinReward`, then send requests and compare
 * answers with the record. The uid in a request ties repeats together: the same uid shows the same
 * pack again at no cost, while a new one asks for another pack. `Open` reads the waiting pack from
 * the record when it is called, so the pack must be won first.
 */
using Quarvel.Simulation;

namespace Quarvel.Tests.Economy;

public class PackTests
{
    /// <summary>
    /// Rich enough that only the tests which empty the purse or the keys meet a shortage.
    /// </summary>
    private readonly TestAccount account = new() { Record = { Purse = { Gold = 1000, Gems = 5000 } } };

    [Fact]
    public void A_won_pack_opens_once_however_often_it_is_asked_for()
    {
        account.Ask(new(OperationsCode.ChestSlot));
        account.Do(player => player.TakeWinReward());
        var keys = account.Record.Keys.Count;
        var first = account.Ask(Open("a"));
        Assert.Equal([OperationsCode.OpenLootBox, OperationsCode.ChestSlot], first.Take(2).Select(message => message.Operation));
        // At least one key must go, whatever the pack costs.
        Assert.InRange(account.Record.Keys.Count, 0, keys - 1);

        // Taken after the first opening, so that the repeat is measured alone.
        var (gold, left) = (account.Record.Purse.Gold, account.Record.Keys.Count);
        var again = Assert.Single(account.Ask(Open("a")));
        Assert.Equal(first[0].Text(ParameterCode.ContentPack), again.Text(ParameterCode.ContentPack));
        Assert.Equal((gold, left), (account.Record.Purse.Gold, account.Record.Keys.Count));
        // Nothing waits any more, so a new uid has no pack to open.
        Assert.Equal(ErrorCode.InvalidRequest, account.Refused(Open("b")));
    }

    [Fact]
    public void A_video_adds_to_its_own_pack_once()
    {
        // Two packs are opened, "a" and then "b", so the film for "a" must find its pack by uid
        // and not simply take the latest.
        for (var lesson = 0; lesson < 2; lesson++)
        {
            // Filled up each time, so that a lack of keys cannot stop the opening.
            account.Record.Keys.Count = 6;
            account.Do(player => player.TakeWinReward());
            account.Ask(Open(lesson == 0 ? "a" : "b"));
        }
        var bonus = RecordJson.Read<CardPackContentData>(account.Record.OpenedPacks[0].Content)!.bonusCardData![0];
        // Looks the card up afresh at each call and counts 0 while the player does not own it,
        // since the bonus may be a new card.
        int Copies() => account.Record.Cards.Find(card => card.CardId == bonus.unitId)?.Numb ?? 0;
        var (before, film) = (Copies(), new Message(OperationsCode.ClaimVideoReward) { [ParameterCode.Reward] = RewardType.ExtraCard, [ParameterCode.PackUID] = "a" });
        account.Ask(film);
        Assert.Equal(before + bonus.quantity, Copies());
        Assert.Equal(ErrorCode.InvalidRequest, account.Refused(film));
    }

    /// The client counts its purse up to the balance that it knows.
    [Fact]
    public void The_balance_is_told_before_the_pack()
    {
        account.Do(player => player.TakeWinReward());
        // Runs the operation inside `Do` instead of going through `Ask`, and compares the messages
        // by their text.
        var told = account.Do(player => Operations.Run(player, Open("a")).GetAwaiter().GetResult()).Select(message => message.ToString()).ToList();
        // A missing message has index -1, so the range fails when either one is absent and not
        // only when the order is wrong.
        Assert.InRange(told.IndexOf("event UserBalance"), 0, told.IndexOf("operation OpenLootBox"));
    }

    [Fact]
    public void Packs_hold_what_the_lesson_says_and_later_what_chance_brings()
    {
        // Wins and opens one pack and returns its content as text. The new Guid keeps a call from
        // being taken for a repeat of an earlier one, which would only show the old content.
        string Win(int? lesson)
        {
            account.Record.Keys.Count = 6;
            account.Do(player => player.TakeWinReward(lesson));
            return account.Ask(Open(Guid.NewGuid().ToString()))[0].Text(ParameterCode.ContentPack);
        }
        Assert.Equal(Win(0), Win(0));
        // Chance may bring the same pack twice, so six different ones out of ten are enough.
        Assert.True(Enumerable.Range(0, 10).Select(_ => Win(null)).Distinct().Count() > 5);
    }

    [Fact]
    public void An_unopened_pack_waits_behind_the_next_one_and_the_login_tells_it()
    {
        account.Record.Keys.Count = 6;
        // The pack of lesson 0 is left unopened while the next is won; the later one then stands
        // in `Won` and is the one the login tells.
        account.Do(player => player.TakeWinReward(0));
        var lesson = account.Record.Packs.Won!;
        account.Do(player => player.TakeWinReward());
        var last = account.Record.Packs.Won!;
        Assert.Equal(ErrorCode.InvalidRequest, account.Refused(new(OperationsCode.OpenLootBox) { [ParameterCode.PackId] = (int)CardPackType.LegendaryPack, [ParameterCode.Param_1] = 0 }));
        Assert.Equal(last.packId, RecordJson.Read<WinRewardData>(Login().Text(ParameterCode.Reward))!.packId);
        account.Ask(Open("a"));
        // With the later pack opened, the earlier one moves back into `Won`.
        Assert.Equal((lesson, 100), (account.Record.Packs.Won, account.Record.Packs.WonInLesson));

        // Opened, but nobody has heard of it.
        Assert.Equal("a", Assert.Single(Unseen()).packUID);
        account.Ask(new(OperationsCode.ConfirmCardPack) { [ParameterCode.PackUID] = "a" });
        // This opens the lesson's pack, the last one waiting, which is why the login below has no
        // reward to tell.
        account.Ask(Open("b"));
        Assert.Equal("b", Assert.Single(Unseen()).packUID);
        Assert.False(Login().Has(ParameterCode.Reward));

        Parameters Login()
        {
            var login = new Parameters();
            account.Do(player => player.ShowWaitingPacks(login));
            return login;
        }

        // Opened packs are listed here until `ConfirmCardPack` names their uid.
        UnseenPack[] Unseen() => RecordJson.Read<UnseenPack[]>(Login().Text(ParameterCode.ContentPack))!;
    }

    [Fact]
    public void Missing_keys_cost_gems()
    {
        // No keys, and the recovery clock starts now, so none can have grown back in the meantime.
        account.Record.Keys = new() { LastKey = account.Now };
        account.Do(player => player.TakeWinReward());
        Assert.Equal(ErrorCode.InvalidRequest, account.Refused(Open("a")));
        var told = account.Ask(Open("a", payMissingKeys: true));
        Assert.Contains(told, message => message.Kind == MessageKind.Event && message.Event == EventCode.UserBalance);
        Assert.True(account.Record.Purse.GemsSpent > 0);
    }

    [Fact]
    public void A_pack_without_keys_waits_at_home_until_all_slots_are_taken()
    {
        account.Record.Keys = new() { LastKey = account.Now };
        // Five packs for four slots: the first four fill slots 0 to 3, the fifth finds no room.
        for (var slot = 0; slot < 5; slot++)
        {
            account.Record.Packs.Won = new((int)CardPackType.GoldenPack, 3, 0);
            account.Ask(new(OperationsCode.SkipLootBox) { [ParameterCode.PackId] = (int)CardPackType.GoldenPack });
        }
        Assert.Equal([0, 1, 2, 3], account.Record.Chests.Select(chest => chest.Slot));
        Assert.All(account.Record.Chests, chest => Assert.Equal((CardPackType.GoldenPack, 3), (chest.Pack, chest.Arena)));
        // Who keeps a pack goes on to the next one; the fifth comes again.
        Assert.Equal(4, account.Record.Packs.Step);
    }

    [Fact]
    public void Only_who_could_open_a_pack_passes_it()
    {
        // With all four slots taken the pack cannot be kept, so skipping it means losing it.
        account.Record.Chests = [.. Enumerable.Range(0, 4).Select(slot => new Chest { Slot = slot })];

        // Returns the sum of both counters, which run on between calls. Without keys the sum stays
        // 0; with 6 keys the pass counts and it becomes 1. The pack is gone in both cases.
        int Skip(int keys)
        {
            account.Record.Keys = new() { Count = keys, LastKey = account.Now };
            account.Record.Packs.Won = new((int)CardPackType.GoldenPack, 1, 0);
            account.Ask(new(OperationsCode.SkipLootBox) { [ParameterCode.PackId] = (int)CardPackType.GoldenPack });
            Assert.Null(account.Record.Packs.Won);
            return account.Record.Packs.Step + account.Record.Packs.Skipped;
        }
        Assert.Equal((0, 1), (Skip(0), Skip(6)));
    }

    [Fact]
    public void A_bought_pack_is_confirmed_once_and_shown_every_time()
    {
        var told = account.Ask(Buy("a"));
        Assert.Equal([OperationsCode.BuyCardPack, OperationsCode.OpenLootBox], told.Take(2).Select(message => message.Operation));
        var spent = account.Record.Purse.GemsSpent;
        // The repeat brings the pack alone, without a second confirmation of the purchase.
        Assert.Equal(OperationsCode.OpenLootBox, Assert.Single(account.Ask(Buy("a"))).Operation);
        Assert.Equal(spent, account.Record.Purse.GemsSpent);
        // The uid is new, so this is a real purchase and meets the empty purse.
        account.Record.Purse.Gems = 0;
        Assert.Equal(ErrorCode.InsufficientGem, account.Refused(Buy("b")));
    }

    /// <summary>
    /// Names the pack that waits at this moment, or 0 if there is none; a message built before a
    /// win would ask for the wrong pack.
    /// </summary>
    private Message Open(string uid, bool payMissingKeys = false) => new(OperationsCode.OpenLootBox)
    {
        [ParameterCode.PackId] = account.Record.Packs.Won?.packId ?? 0,
        [ParameterCode.PackUID] = uid,
        [ParameterCode.Param_1] = payMissingKeys ? 1 : 0,
    };

    private static Message Buy(string uid) => new(OperationsCode.BuyCardPack)
    {
        [ParameterCode.PackId] = (int)ShopPackId.CardPack1,
        [ParameterCode.PackUID] = uid,
    };
}
