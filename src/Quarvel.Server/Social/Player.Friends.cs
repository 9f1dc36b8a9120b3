namespace Quarvel.Server;

internal partial class Player
{
    /// Somebody whom the player has asked is his friend now. Whoever is away hears it when he comes.
    public void HearYes(string friend)
    {
        if (IsOnline)
            TellNewFriend(friend);
        else
            Record.Circle.SaidYes.Add(friend);
    }

    private void TellNewFriend(string name) => Tell(new Message(EventCode.AcceptFriend) { [ParameterCode.UserName] = name });

    private void TellNewFriends()
    {
        Record.Circle.SaidYes.ForEach(TellNewFriend);
        Record.Circle.SaidYes.Clear();
    }
}
