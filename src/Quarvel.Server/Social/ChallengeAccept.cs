/*
 * Turns a waiting challenge into a friendly battle. Run checks that the challenge is on record;
 * Challenge calls Meet directly when both have asked each other. Meet writes to the friend, whose
 * Receive checks that he still waits and replies with his fighter, and the two descriptions become
 * FriendlyBattle.
 */
namespace Quarvel.Server;

/// Both hear it, then their battle begins. Whoever has stopped waiting is not called.
internal sealed class ChallengeAccept : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var friend = request.Text(ParameterCode.UserId);
        player.RefuseWhoCannotFight();
        Refusal.If(!player.Record.Circle.Challenges.Exists(challenge => challenge.senderId == friend), ErrorCode.ChallengeOffline, "No such challenge");
        await Meet(player, request);
    }

    /// Calls a friend who waits for this player.
    public static async Task Meet(Player player, Message request)
    {
        var friend = request.Text(ParameterCode.UserId);
        var circle = player.Record.Circle;
        var heroCooldown = request[ParameterCode.Param_1] is true;
        try
        {
            var challenger = await player.Write(friend, new(OperationsCode.ChallengeAccept) { [ParameterCode.Param_1] = heroCooldown });
            player.Wish = null;
            player.Answer(OperationsCode.ChallengeAccept);
            player.FriendlyBattle = [new(EventCode.TableInfo, challenger), Fighter.Describe(player, heroCooldown)];
            // Whoever else the player was waiting for must not accept now that he has a battle.
            if (circle.Challenged != friend)
                await player.WithdrawChallenge();
        }
        catch (Refusal gone)
        {
            player.Tell(Message.Refusal(gone.Error, gone.Message));
        }
        // Reached after a refusal too: a challenge that can't be met must not stay on either list.
        if (circle.Challenged == friend)
            circle.Challenged = "";
        circle.Challenges.RemoveAll(challenge => challenge.senderId == friend);
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        other.RefuseWhoCannotFight();
        Refusal.If(!other.IsOnline || other.Record.Circle.Challenged != sender, ErrorCode.ChallengeOffline, "He doesn't wait any more");
        // Cleared before he replies, so a second acceptance finds nobody waiting and is refused.
        other.Record.Circle.Challenged = "";
        other.Record.Circle.Challenges.RemoveAll(challenge => challenge.senderId == sender);
        other.Wish = null;
        other.Answer(OperationsCode.ChallengeAccept);
        return Fighter.Describe(other, letter.Bool(ParameterCode.Param_1));
    }
}
