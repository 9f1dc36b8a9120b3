/*
 * Switches one entity between two maximum hp values as fights begin and end. After the base
 * update, FSMStateTrack compares State with lastState and calls WolfFormHandle or HumanFormHandle.
 * Damage, castle damage and attack delay are taken from the wolf card once, when deployment
 * completes, and are not switched back with the form.
 */
namespace Quarvel.Simulation;

/// A tailor who turns into a wolf when it comes to blows, and back when nobody is left to fight.
public class Troop1029Entity : BaseMeleeTroopEntity
{
    private const int WolfCard = 2029;
    private const int None = -1;

    private EntityStat wolfFormStat = null!;
    private float cacheHumanOriginHPValue;
    private int cacheEnemyUID = None;
    /// <summary>
    /// The state at the last change of form, not that of the previous update.
    /// </summary>
    private CharacterState lastState;
    private bool isOnWolfForm;
    private bool skillActivate;

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        // Without a wolf row skillActivate stays false, and the troop fights on with its own
        // values.
        if (GetWolfformConfigData() is not { } wolf)
            return;
        wolfFormStat = new EntityStat(cardLevel, wolf, Config, _battleSimulator.gameMode);
        EntityStat.damage = wolfFormStat.damage;
        EntityStat.castleDamage = wolfFormStat.castleDamage;
        EntityStat.delayAttackDuration = wolfFormStat.delayAttackDuration;
        cacheHumanOriginHPValue = EntityStat.hp.originalValue;
        skillActivate = true;
        ShowForm();
    }

    private CardConfigData? GetWolfformConfigData() => Config.GetCardConfigData(WolfCard);

    public override void Update(float dt)
    {
        base.Update(dt);
        if (skillActivate && State is not (CharacterState.UnderControlled or CharacterState.Deploy))
            FSMStateTrack();
    }

    private void FSMStateTrack()
    {
        if (State == CharacterState.Attack && lastState != CharacterState.Attack)
        {
            if (EnemyTargetuid >= 1 && EnemyTargetuid != cacheEnemyUID)
                WolfFormHandle();
        }
        else
        {
            // Approaching an enemy still counts as fighting, and so does having one in view range,
            // so the wolf does not turn back between two targets.
            var isFightOver = State is not (CharacterState.ApproachingEnemy or CharacterState.Attack)
                && lastState == CharacterState.Attack && !HasEnemyInRange();
            if (isFightOver || (State == CharacterState.Retreat && isOnWolfForm))
                HumanFormHandle();
        }
        ShowForm();
    }

    private bool HasEnemyInRange() =>
        _pickTargetModule.HasAnyTargetInRange(this, EntityStat.configData.Viewrange, 1 - TeamId, true);

    private void WolfFormHandle()
    {
        SetMaxHp(wolfFormStat.hp.originalValue);
        lastState = CharacterState.Attack;
        cacheEnemyUID = EnemyTargetuid;
        isOnWolfForm = true;
    }

    private void HumanFormHandle()
    {
        SetMaxHp(cacheHumanOriginHPValue);
        lastState = State;
        cacheEnemyUID = None;
        isOnWolfForm = false;
    }

    // Both forms are equally hurt.
    private void SetMaxHp(float maxHp)
    {
        // With 50 of 100 hp, a new maximum of 200 gives 100 of 200. workValue must be scaled
        // first, because the ratio needs the old maximum.
        var hp = EntityStat.hp;
        hp.workValue *= maxHp / hp.originalValue;
        hp.originalValue = maxHp;
        EntityStat.reverseMaxHp = 1 / maxHp;
    }

    private void ShowForm() => SetCustomValue(isOnWolfForm ? 1 : 0, EntityCustomValueType.valueSmallerThan_2);

    public override void OnDead()
    {
        skillActivate = false;
        base.OnDead();
    }
}
