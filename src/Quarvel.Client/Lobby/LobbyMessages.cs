namespace Quarvel.Client.Lobby;

/// The player has seen the new arena.
public readonly struct OnChangeArenaPopupClose;

// Each asks the server for a reward that is due; the id names the pack that it may be.
public readonly record struct RequestRoadmapReward(RoadmapRewardConfigData? data, string packUID = "");
public readonly record struct RequestClaimSeasonReward(string packUID);
public readonly record struct RequestClaimGiantQuestReward(string packUID);

/// The server answered a claim on the trophy road: the card that was granted, or the step.
public readonly record struct ResponseRoadmapReward(int rewardId);
public readonly struct OnChangeDataRoadMap;

/// Asks whether the last season left a reward.
public readonly struct RequestSeasonRewardStatus;

/// Asks for the boards of the last seasons.
public readonly struct RequestUpdateSeason;

/// The board of the best players is about to be shown.
public readonly struct RequestLeaderboardData;

/// The lessons are over: what waited for that opens.
public readonly struct UnlockFeatureAfterFinishTut;

/// The player wants to fight.
public readonly struct RequestStartBattle;

/// Badges in the menu count other news than before.
public readonly struct RefreshDropDownNoti;

/// Season records have arrived.
public readonly struct RequestUpdateGUIAfterResetSeason;

/// The last season left the player a reward: its result wants to be seen.
public readonly struct ShowSeasonResult;
