namespace Quarvel.Client.Net;

/// Tells the screens of a server's event or of a step of the connection.
public readonly record struct ServerStatusDataTrigger(EventCode eventCode);

/// Developers ask the server for gems.
public readonly struct RequestAddGem;

/// The server told a new balance.
public readonly record struct OnPlayerCurrencyValueChanged(CurrencyType type);

/// The line to the server broke; it is being mended.
public readonly struct ConnectionLost;

/// No server was found, or none can start or store anything: the player may ask again.
/// `why`: The key of a sentence for him, and what it names. Null when no server was found.
public sealed record CannotPlay(string? why = null, object? what = null);

/// The server shows another certificate than before: perhaps it is not the same.
public readonly struct ServerCertificateChanged;

/// The server doesn't understand this game any more.
public readonly struct ServerIsOlder;

/// The server won't do what was asked, with the id of the pack that was asked for. Whoever waits for it goes on.
public readonly record struct RequestRefused(OperationsCode operation, string packUID);
