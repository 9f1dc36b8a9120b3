using System.Numerics;

namespace Quarvel.Client.Battle;

public enum CharacterSide { Front = 1, Back = 3, Side = 5 }

/// What a snapshot tells of a unit.
[Game]
public sealed class EntityDataComponent : IComponent { public EntityData value = null!; }

public sealed class EntityData
{
    public int teamId;
    public int cardId;
    public int enemyId;
    public int ccFlag;
    public float deplayUpdateHpAtthisFrame;
    public int cardLevel;
    public int customValue;

    /// It came while the player was away: nobody shows how.
    public bool stoodThere;
}

/// From 0 to 1.
[Game, Event(EventTarget.Self)]
public sealed class HealthComponent : IComponent { public float value; }

/// Set in the step in which hit points are lost.
[Game, Event(EventTarget.Self)]
public sealed class TakedamageComponent : IComponent;

[Game]
public sealed class CharacterStateComponent : IComponent { public CharacterState value; }

/// Set while the snapshot is shown in which the unit's attack begins.
[Game]
public sealed class CharacterAttackComponent : IComponent;

/// Which side of the character faces the player.
[Game]
public sealed class CharacterSideComponent : IComponent { public CharacterSide value; }

[Game]
public sealed class CharacterFlipXComponent : IComponent;

[Game, Event(EventTarget.Self)]
public sealed class MoveDirectionComponent : IComponent { public Vector2 value; }

/// How far the unit lifts the fog.
[Game, Event(EventTarget.Self)]
public sealed class FogOfWarComponent : IComponent { public float unitFogRange; }

/// The unit reveals what the fog hides.
[Game]
public sealed class AllyTroopComponent : IComponent;

/// The fog can hide the unit.
[Game]
public sealed class HiddenTroopComponent : IComponent;

/// The player sees the unit now: the fog doesn't hide it.
[Game, Event(EventTarget.Self)]
public sealed class VisibleComponent : IComponent { public bool value; }

/// A building: found once, it stays on the map.
[Game]
public sealed class StaticTroopComponent : IComponent;

[Game]
public sealed class RevealComponent : IComponent { public EntityRevealData value = null!; }

public sealed class EntityRevealData
{
    public bool isSeenPast;
    public float tempRevealedTime;
    public float defogOffset;
    public int processCount;
}
