using System.Numerics;

namespace Quarvel.Simulation;

/// Plays one card of the deck, whatever hand and mana say: lessons need their opponent on time.
public class SpecificDeployNode(int deployedCardIndex, bool isOffensiveDeploy, float offsetXFromCastle, float offsetYFromCastle) : TreeNode
{
    public override KestrelStatus Tick(float timeTick, AISimulatorContext context)
    {
        if (deployedCardIndex >= context.deck.Count)
            return KestrelStatus.Success;
        if (offsetXFromCastle != 0 || offsetYFromCastle != 0)
            context.DeployCard(deployedCardIndex, context.InFrontOfCastle + new Vector2(offsetXFromCastle, offsetYFromCastle));
        else if (context.CalculateCardPriority(deployedCardIndex, isOffensiveDeploy, out var place) >= 0)
            context.DeployCard(deployedCardIndex, place);
        return KestrelStatus.Success;
    }
}
