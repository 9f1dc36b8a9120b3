namespace Quarvel.Client.Battle;

/// <summary>The player is ready for the battle that the server found.</summary>
public readonly struct RequestReadyBattle;

/// <summary>The battle runs, but nothing of it arrives.</summary>
public readonly struct RequestReconnectBattle;

public enum PrepareBattlefieldEvent { ShowPopup, Startgame, ClosePopup }

/// <summary>What the waiting screen between search and battle is to do.</summary>
public sealed class PrepareBattlefieldData(PrepareBattlefieldEvent popupEvent)
{
    public PrepareBattlefieldEvent popupEvent { get; } = popupEvent;
}
