/*
 * Plays one account after another and checks that the server neither loses a change nor makes it
 * twice, even if the connection breaks in the middle. `Change` and `Win` write into `asked` what
 * an answer would make true before they send, and move it to `known` when the answer comes.
 * `Enter` is the check: it compares what a login shows with both. After a break `Live` can be
 * called again, while `Settle` and `CheckAll` only look, apart from a pack still owed. The fields
 * carry the state from call to call without a lock, so the calls must follow one another.
 */
using System.Net;
using Quarvel.Simulation;

namespace Quarvel.Server.Lab;

/// Changes his account again and again, and remembers what it must be like.
internal sealed class Witness : ILife
{
    private const int PriceOfGold = 1, Lessons = 3;

    /// <summary>
    /// Accounts that ran out of gems, by id, as they were last known.
    /// </summary>
    private readonly Dictionary<string, Belongings> old = [];
    private string userId = "";

    /// What was answered, and what was asked but not answered: one of the two must be true.
    private Belongings? known, asked;

    /// A pack that he has asked for and not seen. Asked again, the server shows the same one, and gives it once.
    private Message? pack;

    public int Answered { get; private set; }
    public int Unanswered { get; private set; }
    public int Faults { get; private set; }
    public int Accounts => old.Count + (userId == "" ? 0 : 1);

    /// <summary>
    /// Ends when the connection breaks. The fields stay as they were, so the next call goes on with
    /// the same account and checks it first.
    /// </summary>
    public async Task Live(IPEndPoint lobby)
    {
        try
        {
            while (true)
            {
                using var player = await Enter(lobby);
                await TakeSeasonPack(player);
                while (known!.Gems >= PriceOfGold)
                    await Change(player);
                // He has nothing left to pay with: another one goes on.
                old[userId] = known;
                (userId, known) = ("", null);
            }
        }
        catch (IOException)
        {
            // A break between two changes leaves nothing open and isn't counted.
            Unanswered += asked is null && pack is null ? 0 : 1;
        }
    }

    public async Task Settle(IPEndPoint lobby)
    {
        if (userId != "")
            (await Enter(lobby)).Dispose();
    }

    public async Task CheckAll(IPEndPoint lobby)
    {
        await Settle(lobby);
        // `Settle` works on the fields, so each old account is put there in turn, with nothing
        // asked.
        foreach (var (id, belongings) in old)
        {
            (userId, known, asked) = (id, belongings, null);
            await Settle(lobby);
        }
        // The last one checked is now the current one, and `Accounts` would count it twice.
        old.Remove(userId);
    }

    private async Task<Client> Enter(IPEndPoint lobby)
    {
        var (player, login) = await Client.Enter(lobby, userId);
        if (pack is not null)
        {
            // The first login can't tell whether the pack was already given. So it is asked for
            // again, its content is added to `known`, and a second login is compared with that.
            using (player)
                await TakePack(player);
            (player, login) = await Client.Enter(lobby, userId);
        }
        var cards = RecordJson.Read<List<InventoryCard>>(login.Text(ParameterCode.Cards))!;
        var now = new Belongings(
            login.Int(ParameterCode.AvatarId), player.Balance.Int(ParameterCode.Gold), player.Balance.Int(ParameterCode.Gem),
            cards.Sum(card => card.Numb), login.Int(ParameterCode.TutV4Process));
        // What a lesson pays is told in the answer alone.
        if (known is not null && asked?.Lessons > known.Lessons)
            asked = asked with { Gold = now.Gold };
        // With 5 gold and 3 gems known and a purchase unanswered, 5 and 3 or 6 and 2 are right,
        // but 6 and 3 is a fault. What the server shows is then taken as known, so a fault is
        // counted once.
        if (known is not null && now != known && now != asked)
            Complain($"has {now}, but had {known}, and perhaps {asked}");
        (userId, known, asked) = (player.UserId, now, null);
        return player;
    }

    private async Task Change(Client player)
    {
        // Of 40 draws, 0 is a lesson until three are won, 1 to 4 buy gold, and the rest change the
        // avatar, which costs nothing. An account thus lasts for many changes before its gems are
        // gone.
        switch (Random.Shared.Next(40))
        {
            case 0 when known!.Lessons < Lessons:
                await Win(player);
                break;
            case <= 4:
                asked = known! with { Gold = known.Gold + 1, Gems = known.Gems - PriceOfGold };
                // Listens before it sends, so that the event can't slip by.
                var told = player.Next(EventCode.UserBalance);
                player.Send(new(OperationsCode.BuyGoldFree) { [ParameterCode.Gold] = 1 });
                await told;
                break;
            default:
                asked = known! with { Avatar = known.Avatar + 1 };
                await player.Ask(new(OperationsCode.ChangeAvatar) { [ParameterCode.AvatarId] = asked.Avatar });
                break;
        }
        (known, asked) = (asked ?? known, null);
        Answered++;
    }

    /// <summary>
    /// Settles `known` itself and leaves `asked` empty, which is why `Change` falls back on
    /// `known`. The lesson is settled before the pack is opened, so a break in between leaves only
    /// the pack open.
    /// </summary>
    private async Task Win(Client player)
    {
        asked = known! with { Lessons = known.Lessons + 1 };
        var won = player.Next(EventCode.WinReward);
        player.Send(new(OperationsCode.GameOverTutorial) { [ParameterCode.Result] = (int)DataType.SnapZeroWin });
        var reward = RecordJson.Read<WinRewardData>((await won).Text(ParameterCode.Reward))!;
        (known, asked) = (asked with { Gold = asked.Gold + reward.gold }, null);
        await OpenPack(player, OperationsCode.OpenLootBox, reward.packId);
    }

    private async Task TakeSeasonPack(Client player)
    {
        if (!await Waits())
            return;
        await OpenPack(player, OperationsCode.ClaimSeasonReward);
        // `Waits` asks the server anew, so this sees whether the claim has been noted.
        if (await Waits())
            Complain("could take the season's pack again");

        async Task<bool> Waits() => (await player.Ask(new(OperationsCode.SeasonRewardData))).Bool(ParameterCode.SeasonRewardStatus);
    }

    private Task OpenPack(Client player, OperationsCode operation, int? won = null)
    {
        // Kept whole with its `PackUID`, so that asking again after a break repeats the same
        // request instead of making another.
        pack = new(operation) { [ParameterCode.PackUID] = Guid.NewGuid().ToString(), [ParameterCode.PackId] = won, [ParameterCode.Param_1] = 0 };
        return TakePack(player);
    }

    private async Task TakePack(Client player)
    {
        var answer = await player.Ask(pack!, OperationsCode.OpenLootBox);
        if (answer.Operation == OperationsCode.Error)
            Complain("gets no pack: " + answer.DebugMessage);
        else
        {
            var things = RecordJson.Read<CardPackContentData>(answer.Text(ParameterCode.ContentPack))!.cardDatas;
            int Count(CardType type) => things.Where(thing => thing.cardType == type).Sum(thing => thing.quantity);
            known = known! with { Gold = known.Gold + Count(CardType.Gold), Gems = known.Gems + Count(CardType.Gem), Copies = known.Copies + Count(CardType.CardUnit) };
        }
        // Reached after a refusal too, but not if `Ask` throws: then the pack stays for the next
        // `Enter`.
        pack = null;
    }

    private void Complain(string what)
    {
        Faults++;
        Console.WriteLine($"  {userId} {what}");
    }

    private sealed record Belongings(int Avatar, int Gold, int Gems, int Copies, int Lessons);
}
