/*
 * Holds the data that ties a battle entity to its picture: which asset it asks for, the
 * controllers that drive it, where it stands, and extras such as a health bar or castle border.
 * The classes carry no logic beyond one derived position; systems pick entities by the kinds they
 * hold and read the fields.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

public enum AssetType { Troop, Projectile, VisualFx, Suggestion }

/// Which picture the entity gets.
[Game]
public sealed class AssetComponent : IComponent { public AssetType type; public int id; }

/// Its picture is there.
[Game]
public sealed class AssetLoadedComponent : IComponent;

/// <summary>
/// ShadowFogSystem calls instance without a null check on entities that hold this kind, so fill it
/// before the component is added.
/// </summary>
[Game]
public sealed class ViewComponent : IComponent { public IViewController instance = null!; }

[Game]
public sealed class TroopViewComponent : IComponent { public ITroopView instance = null!; }

[Game]
public sealed class TransformComponent : IComponent
{
    public Vector3 position;
    /// <summary>
    /// Starts at one, since a plain Vector3 is zero and would shrink the picture to nothing.
    /// </summary>
    public Vector3 scale = Vector3.One;

    /// The picture moves by itself for a while.
    public bool ignoreInterpolateSystem;

    public Vector2 Place => position.AsVector2();
}

[Game]
public sealed class FollowTargetComponent : IComponent { public int targetId; public Vector3 offsetWithTarget; }

[Game]
public sealed class HealthBarComponent : IComponent { public int levelValue; public HpBarType hpBarType; }

public enum HpBarType { None, Castle, Troop_Short, Troop_Medium, Troop_Long }

/// The border of a castle's land.
[Game]
public sealed class CastleLineComponent : IComponent { public int teamId; public List<Vector2> controlPoints = []; }

/// A missile on its way.
[Game]
public sealed class ProjectileComponent : IComponent { public BaseProjectileMediator projectileMediator = null!; }

public enum MapFxType { MapFx, MapDecor }

[Game]
public sealed class MapFxComponent : IComponent { public MapFxType FxType; public int fxId; }
