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
    private const int TeaMonk = 2;

    /// Of a hall that is about to fall.
    private static readonly Color Soot = Color.Hex("#8E7D7B");

    private static readonly VFXId[] Stages = [VFXId.CastleSmoke, VFXId.CastleBurn];

    /// Shares of the hit points at which each stage begins.
    public float[] checkPointValueFloat = [0.6f, 0.3f];

    private readonly SceneObject?[] effects = new SceneObject?[Stages.Length];
    private GameEntity? gameEntity;
    private Transform? targetTransform;
    private SpriteRenderer? walls;
    private int healthBarCount;
    private float oldHealthPercent;

    public override void Init(GameEntity gameEntity)
    {
        Clear();
        this.gameEntity = gameEntity;
        GetHeroIDOnCastle();
    }

    public override void Init(Transform targetTransform)
    {
        this.targetTransform = targetTransform;
        walls = targetTransform.Owner.Get<SpriteRenderer>();
        GetHeroIDOnCastle();
    }

    public override void Decorate()
    {
        if (gameEntity is not { hasHealth: true }) return;
        var health = gameEntity.health.value;
        // Odo's shield has a bar of its own before the hall's.
        if (healthBarCount > 0 && health <= oldHealthPercent)
        {
            oldHealthPercent = health;
            return;
        }
        healthBarCount = 0;
        walls?.Color = Color.Lerp(Soot, Color.White, health);
        for (var stage = 0; stage < Stages.Length; stage++)
            if (health < checkPointValueFloat[stage] && effects[stage] is null)
                effects[stage] = EffectCasterSystem.Instance.Cast(Stages[stage], Transform.Position + (targetTransform?.LocalPosition ?? default));
        oldHealthPercent = health;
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

    private void GetHeroIDOnCastle()
    {
        var isAlly = gameEntity is { hasEntityData: true } && GameSingleton.Instance.IsMyTeam(gameEntity.entityData.value.teamId);
        healthBarCount = BattleHeroes.Of(isAlly) == TeaMonk ? 1 : 0;
        oldHealthPercent = gameEntity is { hasHealth: true } ? gameEntity.health.value : 0;
    }
}
