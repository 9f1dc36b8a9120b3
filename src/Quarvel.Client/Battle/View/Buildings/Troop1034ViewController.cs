/*
 * Adds three effects to a shooting building: a note at each shot, a wave where the shot lands and
 * a last note when the view goes. The last sound is played even where fog hides the building, but
 * its effect is not.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The steam organ: each note rolls over the field and pushes, and the last one is the loudest.
public sealed class Troop1034ViewController : Troop1002ViewController
{
    protected override void CreateProjectile(Vector3 startPosition, Vector2 targetPosition, float travelTime, float projectileSpeed)
    {
        base.CreateProjectile(startPosition, targetPosition, travelTime, projectileSpeed);
        poolService.Spawn("Prefabs/FX/OrganNote", null, GetCharacterPartPosition(CharacterPartType.HeadPos));
    }

    protected override void CreateBehit(float projectileTravelTime)
    {
        base.CreateBehit(projectileTravelTime);
        // Kept in a local, since enemyPos may already belong to another target when the delayed
        // call runs.
        var place = enemyPos;
        CallAfter(projectileTravelTime, () => poolService.Spawn("Prefabs/FX/OrganWave", null, place));
    }

    public override void DestroyView()
    {
        PlaySFX(TroopSoundId.Attack);
        if (IsSeenPresent) poolService.Spawn("Prefabs/FX/LastNote", null, Position);
        base.DestroyView();
    }
}
