using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A lamp guard: called by the light, he fights like anybody.
public sealed class Skill5ViewController : BaseTroopMeleeViewController
{
    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        EffectCasterSystem.Instance.Cast(VFXId.HeroDeployWithLight, Position, FogLayer);
    }
}
