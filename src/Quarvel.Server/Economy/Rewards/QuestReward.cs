/*
 * Claims a finished quest by its id, gives its reward and sends the quests anew.
 */
namespace Quarvel.Server;

/// Takes what a finished quest pays.
internal sealed class QuestReward : IOperation
{
    public void Run(Player player, Message request)
    {
        var id = request.Int(ParameterCode.QuestId);
        // The quest's id is part of the lookup, so a pack from one quest is not shown for another.
        if (player.ShowPackAgain(request, id.ToString(), unlessSeen: true))
            return;
        var reward = player.Data.Rules.Quests.Claim(player.Record.Quests, id);
        Refusal.If(reward is null, ErrorCode.InvalidRequest, "Quest " + id + " is not finished");

        player.Answer(OperationsCode.QuestReward, new() { [ParameterCode.QuestId] = id });
        player.Give(reward!.Value, request, id.ToString());
        // The next long one has come.
        player.TellQuests();
    }
}
