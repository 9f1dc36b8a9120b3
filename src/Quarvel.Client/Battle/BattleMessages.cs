using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A packed snapshot, from whichever server runs the battle.
public readonly record struct SnapShootDataEvent(int[] Data, bool IsOffline = false)
{
    /// A stream that goes on behind an offline battle doesn't count.
    public bool IsOfThisBattle => IsOffline == BattleSetup.Now.IsOffline;
}

/// A packed input for the server inside the game.
public readonly record struct ClientToServerDummyDataPacket(int[] data);

public readonly record struct OnGameStateChanged(GameState newState);

/// How a lesson's battle ended.
public readonly record struct ResultBattleOffline(DataType result);

/// A unit has finished to come.
public readonly record struct OnTroopSpawned(int uid, int teamId, int cardId);
