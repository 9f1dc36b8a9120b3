namespace Quarvel.Client.Social;

/// <summary>What the wheel gave.</summary>
public sealed record LuckySpinRespond(SpinReward[] listSpinReward);

/// <summary>The player's quests have changed.</summary>
public readonly struct RefreshQuestEvent;

/// <summary>Asks the server for today's reward.</summary>
public readonly record struct RequestClaimDailyReward(int dayIndex, int rewardType);

/// <summary>Asks the server for what came with a letter.</summary>
public readonly record struct OnRequestClaimMessage(MailboxItemDataClient? data);

/// <summary>Asks the server for a quest's reward; the id names the pack that it may be.</summary>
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
public readonly struct FriendlyBattleAnswered;

/// Asks the server for letters.
public readonly struct OnRequestUpdateMail;
