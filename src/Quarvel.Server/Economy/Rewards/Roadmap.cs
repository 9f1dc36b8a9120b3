/*
 * Gives the reward of the trophy road's step that the request names, provided that GetNext finds a
 * row for it.
 */
namespace Quarvel.Server;

/// Takes the next step's reward on the trophy road.
internal sealed class Roadmap : IOperation
{
    public void Run(Player player, Message request)
    {
        var step = request.Int(ParameterCode.Roadmap);
        if (player.ShowPackAgain(request, step.ToString()))
            return;
        var (record, road) = (player.Record, player.Data.Rules.Road);
        var row = road.GetNext(step, record.RoadStep, record.Battles.MaxTrophies);
        Refusal.If(row is null, ErrorCode.RoadMap, "Step " + step + " is not the next one, or too high");

        // The step is stored before the reward is given, and the next request is measured against
        // it.
        record.RoadStep = step;
        var reward = road.GetReward(row!);
        // For a card the client gets the card's id here, for other rewards the step.
        player.Answer(OperationsCode.Roadmap, new() { [ParameterCode.Reward] = reward.Type == RewardType.Card ? reward.Id : step });
        player.Give(reward, request, step.ToString());
    }
}
