/*
 * Says whether a bot should beat or lose to the player.
 */
namespace Quarvel.Simulation;

public enum AIDeckSetupType
{
    HaveMinLevel,
    ToWinUser,
    ToLoseUser,
}
