using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A kite finds somebody, and so does the lightning.
public sealed class Troop1025ViewController : BaseSkillViewController
{
    private const float HitDelay = 0.4f;

    private SceneObject? effectGameObject;

    protected override void CallEventPreview() { }

    protected override void PlaySkillEffect()
    {
        var victim = entity!.entityData.value.enemyId;
        // Where nobody is it strikes the ground.
        if (victim > 0)
        {
            if (contexts.game.GetEntityWithEntityUID(victim) is not { hasTransform: true } enemy) return;
            entity.transform.position = Position = enemy.transform.position;
        }
        effectGameObject = poolService.Spawn("Prefabs/FX/Fx1025", Owner, Vector3.Zero);
        foreach (var picture in effectGameObject?.GetAllInChildren<EffectPicture>() ?? []) picture.Wear(IsAlly);
        After(HitDelay, () =>
        {
            PlaySFX(TroopSoundId.Deploy);
            PlayBehit([victim]);
        });
    }

    public override void DestroyView()
    {
        poolService.Recycle(effectGameObject);
        effectGameObject = null;
        base.DestroyView();
    }
}
