namespace Quarvel.Client.App;

/// <summary>Lets currency counters wait for the coins that fly to them, or show their balance again.</summary>
public readonly record struct PendingRefreshUi(CurrencyType currencyType, bool isPending = false, bool isForcePending = false, bool isPendingAll = false);
