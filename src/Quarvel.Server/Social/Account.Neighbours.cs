namespace Quarvel.Server;

internal partial class Account
{
    /// So long a neighbour looks for his mittens.
    private static readonly TimeSpan NeighbourComes = TimeSpan.FromSeconds(2.5);

    private DateTime neighboursSeen;

    /// While the player is there, neighbours answer him, go to bed and get up.
    private async Task FollowNeighbours()
    {
        var (last, now) = (neighboursSeen, Now);
        neighboursSeen = now;
        var circle = state.State.Circle;
        if (circle.Asked.Exists(asked => asked.Answers <= now))
            await Push(await Change("Neighbours", player =>
            {
                player.HearNeighbours();
                return Task.CompletedTask;
            }));
        if (last == default)
            return;
        await Push([.. circle.Friends.Select(Townsfolk.Find).OfType<Townsfolk>().Where(friend => friend.IsAwake(last) != friend.IsAwake(now)).Select(friend =>
            new Message(EventCode.StatusFriend) { [ParameterCode.UserId] = friend.UserId, [ParameterCode.Status] = (int)friend.PresenceAt(now) })]);
    }

    /// He accepts as everybody does, by a letter.
    private void Invite(Townsfolk neighbour, bool heroCooldown) => After(NeighbourComes, async () =>
    {
        var challenger = await Receive(neighbour.UserId, new(OperationsCode.ChallengeAccept) { [ParameterCode.Param_1] = heroCooldown });
        if (challenger.Operation != OperationsCode.Error)
            OpenFriendlyBattle([new(EventCode.TableInfo, challenger) { [ParameterCode.ChallengeInfo] = neighbour.UserId }]);
    });
}
