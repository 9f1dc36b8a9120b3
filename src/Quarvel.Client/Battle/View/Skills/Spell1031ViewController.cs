using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A quilt spreads over the own people and leaves a shield on each.
public sealed class Spell1031ViewController : BaseSkillViewController
{
    protected override void PlaySkillEffect()
    {
        PlaySFX(TroopSoundId.Deploy);
        poolService.Spawn("Prefabs/Fx/1031_shieldbless (3)", null, Position);
    }
}
