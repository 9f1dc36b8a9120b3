namespace Quarvel.Client.Net;

/// <summary>Tells the screens of a server's event or of a step of the connection.</summary>
public readonly record struct ServerStatusDataTrigger(EventCode eventCode);

/// <summary>Developers ask the server for gems.</summary>
public readonly struct RequestAddGem;

/// <summary>The server told a new balance.</summary>
public readonly record struct OnPlayerCurrencyValueChanged(CurrencyType type);

/// The line to the server broke; it is being mended.
public readonly struct ConnectionLost;

/// Nobody tells where the server is: the player may ask again.
public readonly struct ServerNotFound;
