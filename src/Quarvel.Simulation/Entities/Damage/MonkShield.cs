/*
 * Scales down hits the unit takes by a fraction that Init reads from the skill config.
 */
namespace Quarvel.Simulation;

/// Blocks a share of every hit.
public class MonkShield() : BaseDamageModifier(ModifierId.MonkShield, TriggerCondition.TakeDamage)
{
    private const int MonkCardId = 2;

    private float shieldValue;

    public override void Init(BattleSimulator battleSimulator)
    {
        base.Init(battleSimulator);
        shieldValue = battleSimulator.ConfigManager.GetSkillSpellValue(MonkCardId, SkillValueType.ShieldValue, 1) / 100;
    }

    /// <summary>
    /// With a shieldValue of 0.3, a hit of 50 goes on as 35.
    /// </summary>
    public override void ProcessDamage(ref DamageData damageData) => damageData.Value *= 1 - shieldValue;
}
