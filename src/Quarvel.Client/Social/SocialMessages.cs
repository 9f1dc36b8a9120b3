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
