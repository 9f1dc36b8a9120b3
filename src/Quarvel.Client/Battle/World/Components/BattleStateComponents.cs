namespace Quarvel.Client;

public enum GameState { Ready, Playing, GameOver, Win, Lose, Draw }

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
