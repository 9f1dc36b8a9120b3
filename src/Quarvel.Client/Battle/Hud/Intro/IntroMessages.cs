namespace Quarvel.Client.Battle;

/// The player is ready for the battle that the server found.
public readonly struct RequestReadyBattle;

/// The battle runs, but nothing of it arrives.
public readonly struct RequestReconnectBattle;

public enum PrepareBattlefieldEvent { ShowPopup, Startgame, ClosePopup }

/// What the waiting screen between search and battle is to do.
public sealed class PrepareBattlefieldData(PrepareBattlefieldEvent popupEvent)
{
    public PrepareBattlefieldEvent popupEvent { get; } = popupEvent;
}
