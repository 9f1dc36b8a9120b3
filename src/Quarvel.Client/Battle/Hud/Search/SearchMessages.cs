namespace Quarvel.Client.Battle;

/// <summary>The player no longer wants an opponent.</summary>
public readonly struct RequestCancelFindMatch;

/// <summary>Friends' requests for a battle are taken back.</summary>
public readonly struct SendRequest_ForceCancel;

/// <summary>Minutes until the server closes for maintenance.</summary>
public readonly record struct MaintenanceAnnounced(int minutes);
