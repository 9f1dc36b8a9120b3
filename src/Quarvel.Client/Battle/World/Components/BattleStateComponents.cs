namespace Quarvel.Client.Battle;

[Game, Unique, Event(EventTarget.Any)]
public sealed class GameStateComponent : IComponent { public GameState value; }

/// <summary>The number of the snapshot that is shown.</summary>
[Game, Unique]
public sealed class GameFrameComponent : IComponent { public int value; }

[Game, Unique, Event(EventTarget.Any)]
public sealed class GameEntityCountComponent : IComponent { public int value; }

/// <summary>Whole mana of both teams.</summary>
[Game, Unique, Event(EventTarget.Any)]
public sealed class ManaValueComponent : IComponent { public int[] value = []; }

/// <summary>The local player's team.</summary>
[Game, Unique]
public sealed class TeamSideComponent : IComponent { public int value; }

[Game, Unique]
public sealed class PausedGameComponent : IComponent;

[Game, Unique, Event(EventTarget.Any)]
public sealed class ResetGameComponent : IComponent;

/// <summary>Where cards can be played.</summary>
[Game, Unique]
public sealed class BattlefieldComponent : IComponent { public BattleFieldManager value = null!; }

/// <summary>Per team, whether its hero stands on its castle.</summary>
[Game, Unique]
public sealed class HeroStatusComponent : IComponent { public bool[] value = []; }

/// <summary>Hero and hero skill of team 0, then of team 1.</summary>
[Game, Unique]
public sealed class HeroCooldownComponent : IComponent { public int[] value = []; public bool[] initPhase = []; }

/// <summary>What the local player did in this battle.</summary>
[Game, Unique]
public sealed class MonitorComponent : IComponent { public MonitorData value = new(); }

public sealed class MonitorData
{
    public int totalUnitSpawned;
    public int totalMana;
}
