/*
 * Keeps the picture of a shape-changing troop in step with the simulation. OnUpdate compares the
 * entity's customValue with isOnWolfForm, and ChangeForm flips the flag and brings effect, health
 * bar, animation and sound in line with it.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A tailor who turns into a wolf when it comes to blows. The wolf has more to lose: his bar is longer.
public sealed class Troop1029ViewController : BaseTroopMeleeViewController
{
    private const int Wolf = 1;

    private bool isOnWolfForm;

    private Troop1029AnimationController? Moves => characterMediator?.animationController as Troop1029AnimationController;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        // Reset ahead of the base call, so that whatever the base asks during initialisation is
        // answered for the human form.
        isOnWolfForm = false;
        base.InitializeView(contexts, entity);
    }

    protected override HpBarType getHpBarType() => HpBarType.Troop_Short;
    protected override string GladMovement => isOnWolfForm ? "Cheer_Wolf" : "Cheer_Human";

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        // The comparison reads as (customValue == Wolf) != isOnWolfForm: value 1 with the flag
        // false changes the form, and the next update finds them equal. A change that comes during
        // Deploy or UnderControlled waits until that state ends.
        if (entity is { hasEntityData: true, characterState.value: not (CharacterState.Deploy or CharacterState.UnderControlled) } && entity.entityData.value.customValue == Wolf != isOnWolfForm) ChangeForm();
    }

    private void ChangeForm()
    {
        isOnWolfForm = !isOnWolfForm;
        HideWithUnit(EffectCasterSystem.Existing?.Cast(isOnWolfForm ? VFXId.HumanToWolf : VFXId.WolfToHuman, Position, true, Owner));
        if (healthBar is { isEnabled: true, hasHealthBar: true } bar) bar.healthBar.hpBarType = isOnWolfForm ? HpBarType.Troop_Long : HpBarType.Troop_Short;
        if (Moves is { } moves)
        {
            // The form must be set before PlayAnimation, or the movement would be chosen for the
            // old shape.
            moves.isWolfForm = isOnWolfForm;
            moves.PlayAnimation(GetTroopSide(), entity!.characterState.value == CharacterState.Attack ? TroopState.Idle : TroopState.Run, entity.isCharacterFlipX);
        }
        if (isOnWolfForm) PlaySFX(TroopSoundId.Deploy);
    }
}
