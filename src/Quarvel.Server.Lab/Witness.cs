using System.Net;

namespace Quarvel.Server.Lab;

/// Changes his account again and again, and remembers what it must be like.
internal sealed class Witness
{
    private const int PriceOfGold = 1;

    private readonly Dictionary<string, Purse> old = [];
    private string userId = "";

    /// What was answered, and what was asked but not answered: one of the two must be true.
    private Purse? known, asked;

    public int Answered { get; private set; }
    public int Unanswered { get; private set; }
    public int Faults { get; private set; }
    public int Accounts => old.Count + (userId == "" ? 0 : 1);

    /// Until the server dies.
    public async Task Live(IPEndPoint lobby)
    {
        try
        {
            while (true)
            {
                using var player = await Enter(lobby);
                while (known!.Gems >= PriceOfGold)
                    await Change(player);
                // He has nothing left to pay with: another one goes on.
                old[userId] = known;
                (userId, known) = ("", null);
            }
        }
        catch (IOException)
        {
            Unanswered += asked is null ? 0 : 1;
        }
    }

    public async Task CheckAll(IPEndPoint lobby)
    {
        if (userId != "")
            (await Enter(lobby)).Dispose();
        foreach (var (id, purse) in old)
        {
            (userId, known, asked) = (id, purse, null);
            (await Enter(lobby)).Dispose();
        }
        old.Remove(userId);
    }

    private async Task<Client> Enter(IPEndPoint lobby)
    {
        var (player, login) = await Client.Enter(lobby, userId);
        var now = new Purse(login.Int(ParameterCode.AvatarId), player.Balance.Int(ParameterCode.Gold), player.Balance.Int(ParameterCode.Gem));
        if (known is not null && now != known && now != asked)
        {
            Faults++;
            Console.WriteLine($"  {userId} has {now}, but had {known}, and perhaps {asked}");
        }
        (userId, known, asked) = (player.UserId, now, null);
        return player;
    }

    private async Task Change(Client player)
    {
        if (Random.Shared.Next(10) > 0)
        {
            asked = known! with { Avatar = known.Avatar + 1 };
            await player.Ask(new(OperationsCode.ChangeAvatar) { [ParameterCode.AvatarId] = asked.Avatar });
        }
        else
        {
            asked = known! with { Gold = known.Gold + 1, Gems = known.Gems - PriceOfGold };
            var told = player.Next(EventCode.UserBalance);
            player.Send(new(OperationsCode.BuyGoldFree) { [ParameterCode.Gold] = 1 });
            await told;
        }
        (known, asked) = (asked, null);
        Answered++;
    }

    private sealed record Purse(int Avatar, int Gold, int Gems);
}
