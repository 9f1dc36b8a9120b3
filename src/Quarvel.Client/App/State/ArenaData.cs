namespace Quarvel.Client.App;

/// The arena a player is in, counted from 1, and the one before it.
public sealed class ArenaData
{
    public int currentArena;
    public int lastArena;

    public void Init(int arenaValue) => currentArena = lastArena = arenaValue;
    public void OnUserArenaChanged(int newArena) => (lastArena, currentArena) = (currentArena, newArena);
    public int RankDiff() => currentArena - lastArena;
}
