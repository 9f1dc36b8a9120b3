/*
 * Changes the player's gold and gems and collects the amounts until they are told. Pay and Earn
 * both go through Change, which sets the balance and lists each amount that isn't 0.
 * TellTransactions sends those lists, then the balance, and empties them.
 */
namespace Quarvel.Server;

internal partial class Player
{
    private readonly List<int> goldChanges = [], gemChanges = [];

    /// Refuses when the player has less. He is told at the end of the operation.
    public void Pay(int gold = 0, int gems = 0)
    {
        var purse = Record.Purse;
        // All checks come before the first change, so a refusal leaves purse and totals as they
        // were.
        Refusal.If(gold < 0 || gems < 0, ErrorCode.InvalidParameters, "A negative price");
        Refusal.If(gems > purse.Gems, ErrorCode.InsufficientGem, gems + " gems cost, " + purse.Gems + " owned");
        Refusal.If(gold > purse.Gold, ErrorCode.InvalidRequest, gold + " gold cost, " + purse.Gold + " owned");
        purse.GoldSpent += gold;
        purse.GemsSpent += gems;
        Change(-gold, -gems);
    }

    public void Earn(int gold = 0, int gems = 0)
    {
        Change(gold, gems);
        // Gold counts for the quests, gems don't.
        Count(TriggerType.CollectGold, gold);
    }

    public void TellBalance() => Tell(new Message(EventCode.UserBalance)
    {
        [ParameterCode.Gem] = Record.Purse.Gems,
        [ParameterCode.Gold] = Record.Purse.Gold,
        [ParameterCode.Reason] = reason,
    });

    private void Change(int gold, int gems)
    {
        // Added as long, because int would overflow: 2,147,483,000 and 1,000 more stay at
        // 2,147,483,647.
        Record.Purse.Gold = (int)Math.Min((long)Record.Purse.Gold + gold, int.MaxValue);
        Record.Purse.Gems = (int)Math.Min((long)Record.Purse.Gems + gems, int.MaxValue);
        if (gold != 0)
            goldChanges.Add(gold);
        if (gems != 0)
            gemChanges.Add(gems);
    }

    /// Only after a change: the client takes every balance as the moment to try a purchase again.
    private void TellTransactions()
    {
        if (goldChanges.Count + gemChanges.Count == 0)
            return;
        Tell(new Message(EventCode.UserBalanceTransation)
        {
            [ParameterCode.Gem] = gemChanges.ToArray(),
            [ParameterCode.Gold] = goldChanges.ToArray(),
            [ParameterCode.Reason] = reason,
        });
        TellBalance();
        // TakeContents calls this in the middle of an operation; without clearing, the next call
        // would send the same amounts again.
        goldChanges.Clear();
        gemChanges.Clear();
    }
}
