using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Cinder: where he lands it burns.
public sealed class Hero4ViewController : BaseRangerTroopViewController
{
    public override void OnStartDeploy() => EffectCasterSystem.Instance.Cast(VFXId.HeroDeployDragon, Position, FogLayer);
}
