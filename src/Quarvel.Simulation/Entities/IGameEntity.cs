/*
 * Names the operations that set a unit up, update it, hurt it, make it attack and take it out;
 * states and effects use members of these names on BaseGameEntity.
 */
namespace Quarvel.Simulation;

/// What the simulator, the states and other units may ask of a unit.
public interface IGameEntity
{
    void Init(BattleSimulator simulator);
    void CreateStateMachine();
    bool IsTargetable(bool trueSight);
    void Update(float dt);
    bool IsAlive();
    void OnDeploy();
    void OnDeployComplete();
    float SquareDistanceSelfToOtherEntity(BaseGameEntity other);
    /// <summary>
    /// Passed by value, so changes made to the hit inside do not reach the caller.
    /// </summary>
    void OnTakenDamage(DamageData damageData);
    bool IsUnderHardCc();
    void SetCC(EVisualEffect effect, bool hasCC);
    void Attack();
    void CustomAttackBehavior();
    void LateCustomAttackBehavior();
    bool IsInViewRange(BaseGameEntity? target);
    /// <summary>
    /// The chase asks with stretching false before it starts an attack; the attack state asks with
    /// true to keep one going.
    /// </summary>
    bool IsInAttackRange(BaseGameEntity target, bool stretching);
    bool CanAttack(BaseGameEntity? entity);
    float GetAttckActionSpeed();
    float GetActionmoment();
    void OnDead();
    void OnRetreat();
    void OnCancelRetreat();
    void OnRetreatComplete();
    /// <summary>
    /// Negative values take hit points away, as the burn effect does.
    /// </summary>
    void AddHp(float value);
    int GetTargetCount();
    void ApplyMoveSpeedValue(float value, bool baseWorkStat);
    void CreateAttackBehaviour();
}
