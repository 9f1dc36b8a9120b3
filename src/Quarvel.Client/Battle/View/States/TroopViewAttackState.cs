namespace Quarvel.Client.Battle;

/// Strikes when the simulation says so, and stands between two blows.
public sealed class TroopViewAttackState : BaseTroopViewState
{
    /// The call comes one frame after the given one: a blow that falls just on a frame must not wait for the next.
    private const float OnFrame = 0.01f;

    private readonly float speed = 1, attackduration, actionTime;
    private int blow;
    private bool isFlipX;

    public TroopViewAttackState(BaseTroopViewController troopView) : base(troopView)
    {
        attackduration = troopView.ArtConfig?.Attackduration ?? 0;
        // A movement longer than the pause between two blows is hurried, a shorter one never slowed down.
        if (troopView.CardConfig?.Deplaybtwattack is > 0 and var pause) speed = Math.Max(attackduration / pause, 1);
        actionTime = (troopView.ArtConfig?.Actionmoment ?? 0) / speed;
    }

    public override void OnEnter()
    {
        isFlipX = Unit.isCharacterFlipX;
        WaitToStartNextAttack();
        _troopView.targetPosition.Clear();
    }

    public override void OnUpdate()
    {
        if (Unit is not { isCharacterAttack: true, isDestroyed: false }) return;
        var game = Contexts.sharedInstance.game;
        if (game.GetEntityWithEntityUID(Unit.entityData.value.enemyId) is not { hasView: true, hasTroopView: true } target) return;
        _troopView.targetPosition.Enqueue(_troopView.GetHitPlace(target));
        isFlipX = Unit.isCharacterFlipX;
        _troopView.OnStartAttack(speed);
        // When snapshots are played faster, the next blow begins before the last one is over.
        var (unit, begun) = (Unit, ++blow);
        game.CreateEntity().AddTimerAction(attackduration / speed, () =>
        {
            if (_troopView.Entity == unit && blow == begun) WaitToStartNextAttack();
        });
        game.CreateEntity().AddTimerFrame(game.gameFrame.value + (int)(actionTime * BattleConfigs.SERVER_FPS - OnFrame), () => OnAttackAction(unit));
    }

    private void WaitToStartNextAttack()
    {
        if (Unit is { isEnabled: true, characterState.value: CharacterState.Attack }) Movements?.PlayAnimation(_troopView.GetTroopSide(), TroopState.Idle, isFlipX);
    }

    /// Who was stunned, fled or fell meanwhile doesn't strike.
    private void OnAttackAction(GameEntity unit)
    {
        if (_troopView.Entity == unit && unit is { isEnabled: true, hasEntityData: true, characterState.value: CharacterState.Attack or CharacterState.ApproachingEnemy or CharacterState.Enagage }) _troopView.OnActionMoment();
    }
}
