namespace Quarvel.Simulation;

public static class HealingTools
{
    // A little longer than a frame, so that the mark does not flicker between pulses.
    private const float MarkDuration = BattleConfigs.FRAME_DELTATIME + 0.1f;

    /// Heals the visible troops and heroes of the healer's side around it.
    public static void HealOwnSide(BaseGameEntity healer, PickTargetModule pickTargetModule, float radius, int mostUnits, float value)
    {
        var friends = pickTargetModule.GetListEntityInRange(healer.PositionInCirSystem, healer.TeamId, radius, mostUnits, false);
        for (var i = friends.Count - 1; i >= 0; i--)
            if (friends[i].TroopType is TroopType.Troop or TroopType.Hero && friends[i].IsTargetable(false))
                friends[i].TakeEffect(new HpRegenEffect(friends[i], MarkDuration, value));
    }
}
