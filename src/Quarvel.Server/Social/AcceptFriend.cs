/*
 * Run works for the player who says yes, Receive for the one who asked; each enters the other in
 * his own circle, and the letter between them carries the names.
 */
namespace Quarvel.Server;

/// Makes friends of two players, one of whom has asked.
internal sealed class AcceptFriend : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var id = request.Text(ParameterCode.UserId);
        var circle = player.Record.Circle;
        // A repeated answer finds them friends already.
        if (!circle.Friends.Contains(id))
        {
            Refusal.If(!circle.Requests.Contains(id), ErrorCode.UserNotFound, "He hasn't asked");
            circle.RefuseWhenFull(id);
            // The own circle is checked before the letter and changed after it: if Write throws,
            // this side has not befriended anybody.
            await player.Write(id, new(OperationsCode.AcceptFriend) { [ParameterCode.UserName] = player.Record.Name });
            circle.Befriend(id);
        }
        player.Answer(OperationsCode.AcceptFriend);
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        other.Record.Circle.RefuseWhenFull(sender);
        if (other.Record.Circle.Befriend(sender))
            other.HearYes(letter.Text(ParameterCode.UserName));
        return new() { [ParameterCode.UserName] = other.Record.Name };
    }
}
