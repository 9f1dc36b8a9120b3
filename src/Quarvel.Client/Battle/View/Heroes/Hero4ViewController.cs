using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// <summary>Cinder: where he lands it burns.</summary>
public sealed class Hero4ViewController : BaseRangerTroopViewController
{
    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        EffectCasterSystem.Instance.Cast(VFXId.HeroDeployDragon, Position, characterMediator?.GetRendererLayerID() ?? Owner.Layer);
    }
}
