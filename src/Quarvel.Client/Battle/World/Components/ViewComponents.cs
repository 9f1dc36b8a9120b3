using System.Numerics;

namespace Quarvel.Client.Battle;

public enum AssetType { Troop, Projectile, VisualFx, Suggestion }

/// <summary>Which picture the entity gets.</summary>
[Game]
public sealed class AssetComponent : IComponent { public AssetType type; public int id; }

[Game]
public sealed class ViewComponent : IComponent { public IViewController instance = null!; }

[Game]
public sealed class TroopViewComponent : IComponent { public ITroopView instance = null!; }

[Game]
public sealed class TransformComponent : IComponent
{
    public Vector3 position;
    public Vector3 scale = Vector3.One;

    /// <summary>The picture moves by itself for a while.</summary>
    public bool ignoreInterpolateSystem;
}

[Game]
public sealed class FollowTargetComponent : IComponent { public int targetId; public Vector3 offsetWithTarget; }

[Game]
public sealed class HealthBarComponent : IComponent { public int targetUid; public float hpValue; public int levelValue; public HpBarType hpBarType; }

public enum HpBarType { None, Castle, Troop_Short, Troop_Medium, Troop_Long }

/// <summary>The border of a castle's land.</summary>
[Game]
public sealed class CastleLineComponent : IComponent { public int teamId; public List<Vector2> controlPoints = []; }

/// <summary>A missile on its way; 0 for no target.</summary>
[Game]
public sealed class ProjectileComponent : IComponent { public BaseProjectileMediator? projectileMediator; public int enemyUid; }

public enum MapFxType { MapFx, MapDecor }

[Game]
public sealed class MapFxComponent : IComponent { public MapFxType FxType; public int fxId; }
