namespace Quarvel.Client.Battle;

/// A hedge that walks, until a thief jumps out of it.
public sealed class Troop1024ViewController : BaseTroopMeleeViewController
{
    private const int Hidden = 1;

    private bool isInvisible;

    private Troop1024AnimationController? Moves => characterMediator?.animationController as Troop1024AnimationController;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        isInvisible = false;
        base.InitializeView(contexts, entity);
    }

    /// Nobody finds him in his hedge, not even to help him.
    public override void PlayHelpedEffect()
    {
        if (!isInvisible) base.PlayHelpedEffect();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (entity is not { hasEntityData: true } || entity.entityData.value.customValue == Hidden == isInvisible) return;
        isInvisible = !isInvisible;
        Moves?.PlayAnimation(entity.characterState.value, GetTroopSide(), entity.isCharacterFlipX);
        if (entity.characterState.value != CharacterState.Deploy) HideWithUnit(poolService.Spawn("Prefabs/FX/HedgeRustles", null, Position));
    }
}
