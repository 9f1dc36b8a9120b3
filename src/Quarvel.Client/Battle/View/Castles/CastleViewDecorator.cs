using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Shows how a castle fares.
public abstract class CastleViewDecorator : Component
{
    public abstract void Init(GameEntity gameEntity);

    /// `targetTransform`: The castle's picture.
    public abstract void Init(Transform targetTransform);

    /// After each hit.
    public abstract void Decorate();

    public abstract void Clear();
}

/// The castle blackens, smokes, then burns, as its hit points fall.
public sealed class CastleBurnDecorator : CastleViewDecorator
{
    /// Of a hall that is about to fall.
    private static readonly Color Soot = Color.Hex("#8E7D7B");

    private static readonly VFXId[] Stages = [VFXId.CastleSmoke, VFXId.CastleBurn];

    /// Shares of the hit points at which each stage begins.
    public float[] checkPointValueFloat = [0.6f, 0.3f];

    private readonly SceneObject?[] effects = new SceneObject?[Stages.Length];
    private GameEntity? gameEntity;
    private Transform? targetTransform;
    private SpriteRenderer? walls;

    public override void Init(GameEntity gameEntity)
    {
        Clear();
        this.gameEntity = gameEntity;
    }

    public override void Init(Transform targetTransform)
    {
        this.targetTransform = targetTransform;
        walls = targetTransform.Owner.Get<SpriteRenderer>();
    }

    public override void Decorate()
    {
        if (gameEntity is not { hasHealth: true } || Get<CastleEntityViewController>() is not { HallHealth: var health }) return;
        walls?.Color = Color.Lerp(Soot, Color.White, health);
        for (var stage = 0; stage < Stages.Length; stage++)
            if (health < checkPointValueFloat[stage] && effects[stage] is null)
                effects[stage] = EffectCasterSystem.Instance.Cast(Stages[stage], Transform.Position + (targetTransform?.LocalPosition ?? default));
    }

    public override void Clear()
    {
        walls?.Color = Color.White;
        for (var stage = 0; stage < effects.Length; stage++)
        {
            Pool.Recycle(effects[stage]);
            effects[stage] = null;
        }
    }
}
