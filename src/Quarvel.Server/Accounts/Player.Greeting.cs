namespace Quarvel.Server;

internal partial class Player
{
    /// All that the client waits for after a login, in this order.
    public void Greet()
    {
        TellSeason();
        TellLevel();
        TellBalance();
        Tell(new Message(EventCode.UserBalance_TotalGoldGemSpent)
        {
            [ParameterCode.Gem] = Record.Purse.GemsSpent,
            [ParameterCode.Gold] = Record.Purse.GoldSpent,
        });
        Tell(new Message(EventCode.AnalyticData)
        {
            [ParameterCode.BattleCount] = RecordJson.Write(new[] { Record.Battles.Played.Sum() }),
        });
        TellDailyNest();
        TellKeys();
        TellDeals();
        TellOffers();
        foreach (var chest in Record.Chests)
            TellChest(chest);
        TellChallenges();
        HearNeighbours();
        TellNewFriends();
        WelcomeBack();
        Record.LastVisit = Now;
    }

    public void TellLevel() => Tell(new Message(EventCode.UserLevel)
    {
        [ParameterCode.Level] = Record.Level,
        [ParameterCode.Exp] = Record.Exp,
    });
}
