namespace Quarvel.Client.App;

/// Lets currency counters wait for the coins that fly to them, or show their balance again.
public readonly record struct PendingRefreshUi(CurrencyType currencyType, bool isPending = false, bool isForcePending = false, bool isPendingAll = false);
