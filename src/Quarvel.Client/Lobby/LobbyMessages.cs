namespace Quarvel.Client.Lobby;

/// <summary>Lets currency counters wait for the coins that fly to them, or show their balance again.</summary>
public readonly record struct PendingRefreshUi(CurrencyType currencyType, bool isPending = false, bool isForcePending = false, bool isPendingAll = false);

/// <summary>The player has seen the new arena.</summary>
public readonly struct OnChangeArenaPopupClose;

// Each asks the server for a reward that is due.
public readonly record struct RequestRoadmapReward(RoadmapRewardConfigData? data);
public readonly struct RequestClaimSeasonReward;
public readonly struct RequestClaimGiantQuestReward;
