namespace Quarvel.Server;

/// What friends see of a player.
internal enum Presence
{
    Offline = 1,
    Online,
    InBattle,
}
