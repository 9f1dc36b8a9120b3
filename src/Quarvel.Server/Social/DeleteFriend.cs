/*
 * Ends a friendship in both records through Part, the friend's first.
 */
namespace Quarvel.Server;

/// Ends a friendship, for both.
internal sealed class DeleteFriend : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var friend = request.Text(ParameterCode.UserId);
        Refusal.If(!player.Record.Circle.Friends.Contains(friend), ErrorCode.UserNotFound, "No friend");
        // If this throws, the friend is still on the player's own list and he can try again.
        await player.Write(friend, new(OperationsCode.DeleteFriend));
        player.Part(friend);
        player.Answer(OperationsCode.DeleteFriend);
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        // Part is false when they were no friends.
        if (other.Part(sender))
            other.Tell(new Message(EventCode.DeleteFriend));
        return null;
    }
}
