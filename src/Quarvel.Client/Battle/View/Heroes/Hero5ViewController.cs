/*
 * Casts a light effect at the hero's position when his deployment starts, and never lets him count
 * as standing on the castle.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Aurel: comes with the light.
public sealed class Hero5ViewController : BaseTroopMeleeViewController
{
    public override void OnStartDeploy() => EffectCasterSystem.Instance.Cast(VFXId.HeroDeployWithLight, Position, FogLayer);

    public override bool IsStandingOnCastle() => false;
}
