namespace Quarvel.Simulation;

/// What a player may send. What depends on the moment (mana, hand, land) the simulator asks when it applies the input.
public static class InputRules
{
    public const int HeroSlot = 6;
    public const int HeroSkillSlot = 7;

    /// For every input of a human player, with the team that sent it.
    public static bool Allows(int senderTeam, UserInput? input) =>
        input is not null
        && input.TeamId == senderTeam
        // Only bots bring units; players play the cards of their hand. And no screen gives up: two who take turns would trade victories.
        && input.InputType is not (UserInputType.None or UserInputType.SpawnTroop or UserInputType.Surrender)
        && IsSound(input);

    /// Whether the simulator can work with it at all, whoever sent it.
    public static bool IsSound(UserInput input)
    {
        if (input.TeamId is not (0 or 1))
            return false;
        if (input.InputType is not (UserInputType.SpawnTroop or UserInputType.DeployCardInHand))
            return true;
        return input is DeployTroop { UId: >= 0 } deploy
            && float.IsFinite(deploy.Position.X) && float.IsFinite(deploy.Position.Y)
            && (input.InputType == UserInputType.SpawnTroop
                || deploy.TroopId is (>= 0 and < DataPacker.numOfCardInHand) or HeroSlot or HeroSkillSlot);
    }
}
