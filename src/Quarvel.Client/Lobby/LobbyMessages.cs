namespace Quarvel.Client.Lobby;

/// <summary>The player has seen the new arena.</summary>
public readonly struct OnChangeArenaPopupClose;

// Each asks the server for a reward that is due.
public readonly record struct RequestRoadmapReward(RoadmapRewardConfigData? data);
public readonly struct RequestClaimSeasonReward;
public readonly struct RequestClaimGiantQuestReward;
