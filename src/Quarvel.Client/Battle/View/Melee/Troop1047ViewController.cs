/*
 * At each blow, sends a flame from the victim's body to the attacker's head and then shows a
 * healing effect on him.
 */
namespace Quarvel.Client.Battle;

/// The candle eater blows out whomever he hits, and swallows the flame.
public sealed class Troop1047ViewController : BaseTroopMeleeViewController
{
    private const float FlameSeconds = 0.3f;

    public override void OnActionMoment()
    {
        base.OnActionMoment();
        if (characterMediator is not { } eater || contexts.game.GetEntityWithEntityUID(entity!.entityData.value.enemyId) is not { hasView: true } victim) return;
        if (poolService.Spawn("Prefabs/FX/StolenFlame", null, victim.view.instance.BodyPosition) is not { } flame) return;
        flame.Transform.JumpTo(eater.GetCharacterPartPos(CharacterPartType.HeadPos), 0.25f, 1, FlameSeconds).For(flame);
        // The delay equals the length of the jump, so the healing shows as the flame arrives, at
        // the position he has by then.
        CallAfter(FlameSeconds, () => HideWithUnit(poolService.Spawn("Prefabs/FX/HealingFxOnTroop", null, Position)));
    }
}
