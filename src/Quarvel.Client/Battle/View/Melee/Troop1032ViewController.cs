/*
 * Replaces the usual farewell of a fallen unit with a pumpkin effect, which DestroyView spawns and
 * starts.
 */
namespace Quarvel.Client.Battle;

/// The pumpkin lad loses his head, and that takes root.
public sealed class Troop1032ViewController : BaseTroopMeleeViewController
{
    public override void DestroyView()
    {
        if (HasFallen && poolService.Spawn<Troop1032DieFxController>("Prefabs/FX/1032_Die", null, Position) is { } pumpkin)
        {
            HideWithUnit(pumpkin.Owner);
            // Side and flip are read from the entity before the base tears the view down.
            pumpkin.Init(GetTroopSide(), entity!.isCharacterFlipX, IsAlly);
        }
        base.DestroyView();
    }

    protected override void SayFarewell()
    {
        if (!HasFallen) base.SayFarewell();
    }
}
