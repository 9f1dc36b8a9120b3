namespace Quarvel.Client.Battle;

/// <summary>A packed snapshot, from whichever server runs the battle.</summary>
public readonly record struct SnapShootDataEvent(int[] Data, bool IsOffline = false)
{
    /// <summary>A stream that goes on behind an offline battle doesn't count.</summary>
    public bool IsOfThisBattle => IsOffline == BattleSetup.Now.IsOffline;
}

/// <summary>A packed input for the server inside the game.</summary>
public readonly record struct ClientToServerDummyDataPacket(int[] data);

/// <summary>A new unit stands on the field.</summary>
public readonly record struct OnServerSpawnEntityEvent(int teamID, int cardID);

public readonly record struct OnGameStateChanged(GameState newState);

/// <summary>How a lesson's battle ended.</summary>
public readonly record struct ResultBattleOffline(DataType result);

/// <summary>A unit has finished to come.</summary>
public readonly record struct OnTroopSpawned(int uid, int teamId, int cardId);
