using System.Net;
using Quarvel.Simulation;

namespace Quarvel.Server.Lab;

/// Two who become friends, fight each other and part, again and again. Whatever breaks off half way, they must be able to go on.
internal sealed class Couple : ILife
{
    private static readonly TimeSpan Again = TimeSpan.FromSeconds(0.2);

    private readonly Half ann = new(), bob = new();

    /// Nothing as long as one of them has asked for a change and was not answered.
    private bool? areFriends = false;

    public int Accounts => ann.Id == "" ? 0 : 2;
    public int Answered { get; private set; }
    public int Unanswered { get; private set; }
    public int Faults { get; private set; }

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
        catch (IOException)
        {
            Unanswered += areFriends is null || ann.IsFighting ? 1 : 0;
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
            if (battles != one.Battles && !(one.IsFighting && battles == one.Battles + 1))
                Complain($"{one.Id} had {one.Battles} battles, and now {battles}");
            (one.Battles, one.IsFighting) = (battles, false);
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

        var (ends, called) = ((ann.ExpectEnd(), bob.ExpectEnd()), (ann.Player!.Next(EventCode.Matching), bob.Player!.Next(EventCode.Matching)));
        var asked = await ann.Player.Ask(new(OperationsCode.Challenge) { [ParameterCode.UserId] = bob.Id, [ParameterCode.Param_1] = false });
        var accepted = await bob.Player.Ask(new(OperationsCode.ChallengeAccept) { [ParameterCode.UserId] = ann.Id, [ParameterCode.Param_1] = false });
        if (asked.ReturnCode != 0 || accepted.ReturnCode != 0)
        {
            Complain($"can't fight: {asked.DebugMessage}, {accepted.DebugMessage}");
            return;
        }
        (ann.IsFighting, bob.IsFighting) = (true, true);
        await Task.WhenAll(ann.Surrender(await called.Item1, ends.Item1), bob.End(await called.Item2, ends.Item2));
        Answered += 2;
    }

    private void Complain(string what)
    {
        Faults++;
        Console.WriteLine($"  {ann.Id} and {bob.Id} {what}");
    }

    private sealed class Half
    {
        public string Id { get; set; } = "";
        public Client? Player { get; set; }
        public int Battles { get; set; }

        /// A battle may have ended since the last count.
        public bool IsFighting { get; set; }

        public Task<Message> ExpectEnd() => Player!.Next(EventCode.GameOver, EventCode.CancelBattleAfterLackReady, EventCode.TableDestroy);

        public async Task End(Message match, Task<Message> end)
        {
            IsFighting = true;
            await Player!.Ask(new(OperationsCode.ReadyBattle));
            Battles += (await end).Event == EventCode.GameOver ? 1 : 0;
            IsFighting = false;
        }

        public async Task Surrender(Message match, Task<Message> end)
        {
            var counted = End(match, end);
            while (await Task.WhenAny(counted, Task.Delay(Again)) != counted)
                Player!.Send(new(OperationsCode.InputUnit) { [ParameterCode.InputUnit] = DataPacker.CreateInputData(new(UserInputType.Surrender, match.Int(ParameterCode.TeamId))) });
            await counted;
        }
    }
}
