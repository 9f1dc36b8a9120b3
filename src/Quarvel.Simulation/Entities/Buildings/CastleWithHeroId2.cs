/*
 * Adds a shield to the castle once Init has created its damageManager, and refuses all targets.
 */
namespace Quarvel.Simulation;

/// The healer's castle starts under a shield and never shoots.
public class CastleWithHeroId2 : CastleEntity
{
    private const int PassiveSkillId = 702;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        // A percentage read at level 1 whatever the castle's level: 20 on 3000 hit points gives
        // 600.
        var share = Config.GetSkillSpellValue(PassiveSkillId, SkillValueType.ShieldValue, 1) / 100;
        damageManager.AddModifier(new ShieldBlessModifier(this, share * EntityStat.hp.originalValue));
    }

    public override bool CanAttack(BaseGameEntity? entity) => false;
}
