using Quarvel.Client.Net;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Social;

/// What the wheel gave: nothing when it was only asked how it stands, or wouldn't turn. The gift waits until a screen shows it.
public sealed record LuckySpinRespond(SpinReward[] listSpinReward, Gift? gift = null);

/// The player's quests have changed.
public readonly struct RefreshQuestEvent;

/// Asks the server for today's reward.
public readonly record struct RequestClaimDailyReward(int dayIndex, int rewardType, string packUID);

/// Asks the server for what came with a letter; the id names the pack that may be among it.
public readonly record struct OnRequestClaimMessage(MailboxItemDataClient? data, string packUID = "");

/// Asks the server for the player's quests.
public readonly struct RequestQuests;

/// Asks the server for another quest, for gems.
public readonly struct RequestBuyQuest;

/// Asks the server for a quest's reward; the id names the pack that it may be.
public readonly record struct RequestQuestReward(int questId, string packUID);

// Friendly battles: the player asks for one, takes that back, or answers a friend.
public readonly record struct SendRequest_StartFriendlyBattle(BattleRequestData data);
public readonly record struct SendRequest_CancelFriendlyBattle(BattleRequestData data);
public readonly record struct SendRequest_AcceptFriendlyBattle(BattleRequestData data);
public readonly record struct SendRequest_DenyFriendlyBattle(BattleRequestData data);
public readonly struct SendRequest_DenyAllBattle;

/// The friend has the player's request: the screen waits for his answer.
public readonly record struct FriendlyBattleRequested(BattleRequestData data);

/// A friendly battle was agreed on, refused or taken back: nobody waits any more.
public readonly record struct FriendlyBattleAnswered(bool isRefused = false);

/// Asks the server for letters.
public readonly struct OnRequestUpdateMail;

/// The server gave what came with this letter.
public readonly record struct OnRespondClaimMessage(MailboxItemDataClient data);

/// The server paid a quest's reward.
public readonly struct OnServerConfirmQuestCompleteEvent;

/// Asks the server to spin the wheel; none and 0 only ask how it stands.
public readonly record struct LuckySpinRequest(DailySpinType SpinItemType, int quantity);

/// Asks the server for other rewards on the wheel: 0 for gems, 1 after a video.
public readonly record struct LuckySpinRequestRefresh(int refreshType);

/// Other rewards lie on the wheel.
public readonly struct LuckySpinPreviewRewardRefresh;

/// The next free spin comes at another time.
public readonly struct LuckySpinRefreshTimeUI;

// A video for a spin, or for other rewards on the wheel, was watched to its end.
public readonly struct OnWatchSpinAdsComplete;
public readonly struct OnWatchRefreshAdsComplete;

/// The server told of today's pack.
public readonly struct RequestRefreshUIDailyReward;

/// Asks the server for the player's friends, and for who would like to be one.
public readonly struct RequestFriendLists;

/// Asks a player to be a friend.
public readonly record struct RequestAddFriend(string userId);

/// Accepts, denies or deletes a friend: the code tells which.
public readonly record struct RequestFriendOperation(OperationsCode code, string userId, bool showLoadingPopup);

/// Asks the server who plays here of the player's friends on a social network.
public readonly record struct SocialFriendsFound(string[] socialIds);

/// Asks the server for a player's profile: `ShowPlayerProfile` follows.
public readonly record struct RequestPlayerProfile(string userId);

/// The player wants to be seen with another face.
public readonly record struct RequestChangeAvatar(int avatarIndex);

/// Friends, their requests or how a friend is have changed.
public readonly struct FriendEvent_OnGetNewData;

/// The server answered a friend request, or what was done with one.
public readonly record struct FriendEvent_OnGetResponse(byte code);

/// A player's profile has arrived and wants to be seen.
public sealed record ShowPlayerProfile(PlayerProfileData profile);

/// The player has chosen another face.
public readonly record struct PopupClosedEvent(string popupName);
