namespace Quarvel.Client.Battle;

[Game, Unique, Event(EventTarget.Any)]
public sealed class GameStateComponent : IComponent { public GameState value; }

/// The number of the snapshot that is shown.
[Game, Unique]
public sealed class GameFrameComponent : IComponent { public int value; }

[Game, Unique, Event(EventTarget.Any)]
public sealed class GameEntityCountComponent : IComponent { public int value; }

/// Whole mana of both teams.
[Game, Unique, Event(EventTarget.Any)]
public sealed class ManaValueComponent : IComponent { public int[] value = []; }

/// The local player's team.
[Game, Unique]
public sealed class TeamSideComponent : IComponent { public int value; }

[Game, Unique]
public sealed class PausedGameComponent : IComponent;

[Game, Unique, Event(EventTarget.Any)]
public sealed class ResetGameComponent : IComponent;

/// Where cards can be played.
[Game, Unique]
public sealed class BattlefieldComponent : IComponent { public BattleFieldManager value = null!; }

/// Per team, whether its hero stands on its castle.
[Game, Unique]
public sealed class HeroStatusComponent : IComponent { public bool[] value = []; }

/// Hero and hero skill of team 0, then of team 1.
[Game, Unique]
public sealed class HeroCooldownComponent : IComponent { public int[] value = []; public bool[] initPhase = []; }

/// What the local player did in this battle.
[Game, Unique]
public sealed class MonitorComponent : IComponent { public MonitorData value = new(); }

public sealed class MonitorData
{
    public int totalUnitSpawned;
    public int totalMana;
}
