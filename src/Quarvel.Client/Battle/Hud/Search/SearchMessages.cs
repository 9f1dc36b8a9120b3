namespace Quarvel.Client.Battle;

/// The player no longer wants an opponent.
public readonly struct RequestCancelFindMatch;

/// Friends' requests for a battle are taken back.
public readonly struct SendRequest_ForceCancel;
