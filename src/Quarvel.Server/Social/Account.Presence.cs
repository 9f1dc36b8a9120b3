namespace Quarvel.Server;

internal partial class Account
{
    private Presence shown = Presence.Offline;

    /// Friends hear it when a player comes, goes, begins a battle or ends it.
    private void ShowPresence()
    {
        var presence = new Player(Id, state.State, data, Now) { IsOnline = IsOnline }.Presence;
        if (presence == shown)
            return;
        shown = presence;
        var news = new Message(EventCode.StatusFriend) { [ParameterCode.UserId] = Id, [ParameterCode.Status] = (int)presence };
        foreach (var friend in state.State.Circle.Friends.Where(friend => Townsfolk.Find(friend) is null))
            GrainFactory.GetGrain<IAccount>(friend).Push([news]).Ignore();
    }

    /// Nobody shall accept the challenge of somebody who has gone.
    private async Task WithdrawChallenge()
    {
        if (state.State.Circle.Challenged is { Length: > 0 } friend)
            await Ask(new(OperationsCode.ChallengeCancel) { [ParameterCode.UserId] = friend });
    }
}
