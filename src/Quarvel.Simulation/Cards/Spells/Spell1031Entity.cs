/*
 * Shields own troops and heroes after the art config's action moment, or after a delay of 0
 * without one. BlessEveryBody picks those in the radius at that moment, passes over other types
 * such as castles and towers, and gives each the full shield value, not a share of it.
 */
namespace Quarvel.Simulation;

/// Wraps the own troops in a shield.
public class Spell1031Entity : BaseSkillEntity
{
    public override int GetSkillLevel() => cardLevel;

    public override float GetSelfDestructionDelay() => OwnValue(SkillValueType.LifeTime);

    public override int GetTargetCount() => 9999;

    private float GetShieldValue() => OwnValue(SkillValueType.ShieldValue);

    private float GetSkillRadius() => OwnValue(SkillValueType.Radius);

    public override void CustomAttackBehavior() =>
        _battleSimulator.AddCallback(this, EntityStat.artConfigData?.Actionmoment ?? 0, _ => BlessEveryBody());

    private void BlessEveryBody()
    {
        var friends = _pickTargetModule.GetListEntityInRange(PositionInCirSystem, TeamId, GetSkillRadius(), GetTargetCount(), false);
        for (var i = friends.Count - 1; i >= 0; i--)
            if (friends[i].TroopType is TroopType.Troop or TroopType.Hero)
                friends[i].damageManager.AddModifier(new ShieldBlessModifier(friends[i], GetShieldValue()));
    }
}
