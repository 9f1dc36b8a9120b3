using System.Net;
using Quarvel.Simulation;

namespace Quarvel.Server.Lab;

/// Two who become friends, fight each other and part, again and again. Whatever breaks off half way, they must be able to go on.
internal sealed class Couple : ILife
{
    private static readonly TimeSpan Again = TimeSpan.FromSeconds(0.2), Grace = TimeSpan.FromSeconds(2), LongestCall = TimeSpan.FromSeconds(5);
    private const int MostTries = 50;

    private readonly Half ann = new(), bob = new();

    /// Nothing as long as one of them has asked for a change and was not answered.
    private bool? areFriends = false;

    public int Accounts => ann.Id == "" ? 0 : 2;
    public int Answered { get; private set; }
    public int Unanswered { get; private set; }
    public int Faults { get; private set; }

    /// A battle dies with its server.
    public int LostBattles { get; private set; }

    public async Task Live(IPEndPoint lobby)
    {
        try
        {
            await Enter(lobby);
            while (true)
            {
                await Befriend();
                await Fight();
                await Part();
            }
        }
        catch (IOException broken)
        {
            LostBattles += broken is LostBattle ? 1 : 0;
            Unanswered += areFriends is null || ann.OpenBattles > 0 ? 1 : 0;
        }
        Leave();
    }

    public async Task Settle(IPEndPoint lobby)
    {
        await Enter(lobby);
        Leave();
    }

    private async Task Enter(IPEndPoint lobby)
    {
        foreach (var one in new[] { ann, bob })
        {
            one.Player = (await Client.Enter(lobby, one.Id)).Client;
            one.Id = one.Player.UserId;
            var battles = one.Player.Battles;
            if (battles < one.Battles || battles > one.Battles + one.OpenBattles)
                Complain($"{one.Id} had {one.Battles} battles, and perhaps {one.OpenBattles} more, and now {battles}");
            (one.Battles, one.OpenBattles) = (battles, one.OpenBattles - Math.Max(battles - one.Battles, 0));
        }
        if (areFriends is { } known && await AreFriends() is var now && now != (known, known))
            Complain($"were {(known ? "" : "no ")}friends, and now {now}");
    }

    private void Leave()
    {
        ann.Player?.Dispose();
        bob.Player?.Dispose();
    }

    private async Task Befriend()
    {
        areFriends = null;
        // The second time when the last change reached only one of them.
        foreach (var (one, other) in new[] { (ann, bob), (bob, ann) })
            if (await AreFriends() != (true, true))
            {
                await one.Player!.Ask(new(OperationsCode.AddFriend) { [ParameterCode.UserId] = other.Id, [ParameterCode.FriendType] = 1 });
                await other.Player!.Ask(new(OperationsCode.AcceptFriend) { [ParameterCode.UserId] = one.Id });
            }
        if (await AreFriends() is var now && now != (true, true))
            Complain("can't become friends: " + now);
        areFriends = true;
        Answered += 2;
    }

    private async Task Part()
    {
        areFriends = null;
        await ann.Player!.Ask(new(OperationsCode.DeleteFriend) { [ParameterCode.UserId] = bob.Id });
        areFriends = false;
        Answered++;
    }

    private async Task<(bool, bool)> AreFriends()
    {
        async Task<bool> Knows(Half one, Half other) => (await one.Player!.Ask(new(OperationsCode.ListFriends))).Text(ParameterCode.Friends).Contains(other.Id);
        return (await Knows(ann, bob), await Knows(bob, ann));
    }

    private async Task Fight()
    {
        foreach (var one in new[] { ann, bob })
            if (one.Player!.Called is { IsCompletedSuccessfully: true } old)
            {
                one.Player.Called = Task.FromCanceled<Message>(new(true));
                await one.Surrender(old.Result, one.ExpectEnd());
            }

        var called = (ann.Player!.Next(EventCode.Matching), bob.Player!.Next(EventCode.Matching));
        if (!await Agree())
            return;
        var match = await Soon(called.Item1);
        await Soon(called.Item2);
        await Task.WhenAll(ann.Surrender(match, ann.ExpectEnd()), bob.End(bob.ExpectEnd()));
        Answered += 2;
    }

    /// Not at once, when the last battle is not counted yet, or when a server has just died.
    private async Task<bool> Agree()
    {
        for (var tries = 0; ; tries++)
        {
            var asked = await ann.Player!.Ask(new(OperationsCode.Challenge) { [ParameterCode.UserId] = bob.Id, [ParameterCode.Param_1] = false });
            var accepted = asked.ReturnCode != 0 ? asked : await Accept();
            if (accepted.ReturnCode == 0)
                return true;
            if (tries == MostTries)
            {
                Complain("can't fight: " + accepted.DebugMessage);
                return false;
            }
            await Task.Delay(Again);
        }
    }

    /// The battle may come although nobody answers: it is open until he is refused.
    private async Task<Message> Accept()
    {
        ann.OpenBattles++;
        bob.OpenBattles++;
        var accepted = await bob.Player!.Ask(new(OperationsCode.ChallengeAccept) { [ParameterCode.UserId] = ann.Id, [ParameterCode.Param_1] = false });
        if (accepted.ReturnCode != 0)
        {
            ann.OpenBattles--;
            bob.OpenBattles--;
        }
        return accepted;
    }

    /// The server that was to open the battle may be dead.
    private async Task<Message> Soon(Task<Message> call) =>
        await Task.WhenAny(call, Task.Delay(LongestCall)) == call ? await call : throw new LostBattle();

    private void Complain(string what)
    {
        Faults++;
        Console.WriteLine($"  {ann.Id} and {bob.Id} {what}");
    }

    private sealed class LostBattle() : IOException("The battle is lost");

    private sealed class Half
    {
        public string Id { get; set; } = "";
        public Client? Player { get; set; }
        public int Battles { get; set; }

        /// Battles that were agreed on and whose end he hasn't heard: they may count later or never.
        public int OpenBattles { get; set; }

        public Task<Message> ExpectEnd() => Player!.Next(EventCode.GameOver, EventCode.CancelBattleAfterLackReady, EventCode.TableDestroy);

        /// Asks to begin until it does, as the game does; so it hears, too, when the battle is gone.
        public async Task End(Task<Message> end)
        {
            while (await Task.WhenAny(end, Task.Delay(Again)) != end)
                if ((await Player!.Ask(new(OperationsCode.ReadyBattle))).ReturnCode != 0 && await Task.WhenAny(end, Task.Delay(Grace)) != end)
                    throw new LostBattle();
            Battles += (await end).Event == EventCode.GameOver ? 1 : 0;
            OpenBattles--;
        }

        public async Task Surrender(Message match, Task<Message> end)
        {
            var counted = End(end);
            while (await Task.WhenAny(counted, Task.Delay(Again)) != counted)
                Player!.Send(new(OperationsCode.InputUnit) { [ParameterCode.InputUnit] = DataPacker.CreateInputData(new(UserInputType.Surrender, match.Int(ParameterCode.TeamId))) });
            await counted;
        }
    }
}
