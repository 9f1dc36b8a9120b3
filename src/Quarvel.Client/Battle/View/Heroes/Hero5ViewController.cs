using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// <summary>Aurel: comes with the light.</summary>
public sealed class Hero5ViewController : BaseTroopMeleeViewController
{
    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        EffectCasterSystem.Instance.Cast(VFXId.HeroDeployWithLight, Position, false, null);
    }

    public override bool IsStandingOnCastle() => false;
}
