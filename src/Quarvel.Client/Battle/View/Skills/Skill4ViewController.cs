namespace Quarvel.Client.Battle;

/// A living brazier: it lights up with a burst of fire, then it fights like a building.
public sealed class Skill4ViewController : BaseRangerTroopViewController
{
    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        HideWithUnit(poolService.Spawn("Prefabs/FX/BrazierLights", null, Position));
    }
}
