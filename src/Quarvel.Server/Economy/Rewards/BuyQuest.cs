/*
 * Sells a refill of quests for gems, or shows the new day's quests without a price when the stored
 * ones are from an earlier date.
 */
namespace Quarvel.Server;

/// New quests before midnight, in the free places.
internal sealed class BuyQuest : IOperation
{
    public void Run(Player player, Message request)
    {
        var (record, price) = (player.Record, player.Data.Constants.Gemcosttorefillquests);
        // A new day brings them for nothing.
        if (record.Quests.Day < player.Now.Date)
        {
            Tell(player);
            return;
        }
        // Asked before Refill, which already fills the log; Pay would refuse only after that.
        Refusal.If(price > record.Purse.Gems, ErrorCode.InsufficientGem, "New quests cost " + price + " gems");
        Refusal.If(!player.Data.Rules.Quests.Refill(record.Quests, record.Level, record.Battles.Arena), ErrorCode.BuyQuest, "No place is free");

        player.Pay(gems: price);
        Tell(player);
    }

    private static void Tell(Player player)
    {
        player.TellQuests();
        player.Answer(OperationsCode.BuyQuest);
    }
}
