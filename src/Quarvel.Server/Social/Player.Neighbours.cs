namespace Quarvel.Server;

internal partial class Player
{
    /// Asks somebody who lives on the server to be friends. He thinks about it.
    public void AskNeighbour(Townsfolk neighbour)
    {
        var asked = Record.Circle.Asked;
        Refusal.If(asked.Exists(other => other.UserId == neighbour.UserId), ErrorCode.SameRequest, "Asked already");
        asked.Add(new(neighbour.UserId, neighbour.AnswersAt(Now)));
    }

    /// Who says no says nothing, like everybody.
    public void HearNeighbours()
    {
        var circle = Record.Circle;
        foreach (var asked in circle.Asked.FindAll(asked => asked.Answers <= Now))
        {
            circle.Asked.Remove(asked);
            if (circle.Friends.Count < Circle.MostFriends && Townsfolk.Find(asked.UserId) is { } neighbour && neighbour.LikesPeople(asked.Answers) && circle.Befriend(neighbour.UserId))
                TellNewFriend(neighbour.Name);
        }
    }
}
