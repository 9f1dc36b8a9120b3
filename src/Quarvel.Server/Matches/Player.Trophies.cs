/*
 * Adds a gain or loss of trophies to the battle record, tells the client the totals, and raises
 * the arena when the highest count ever held reaches a new one.
 */
namespace Quarvel.Server;

internal partial class Player
{
    /// Nobody falls below 0, and no arena is lost: it follows the most trophies ever held.
    public void ChangeTrophies(int change)
    {
        var battles = Record.Battles;
        battles.Trophies = Math.Max(battles.Trophies + change, 0);
        battles.MaxTrophies = Math.Max(battles.MaxTrophies, battles.Trophies);
        // With 10 trophies a change of -30 leaves 0, and 0 is counted here.
        Count(TriggerType.CollectMedal, Math.Max(change, 0));
        TellTrophies();

        var arena = Data.Rules.Trophies.GetArena(battles.MaxTrophies);
        if (arena <= battles.Arena)
            return;
        battles.Arena = arena;
        Tell(new Message(EventCode.Arena) { [ParameterCode.Arena] = arena });
    }

    private void TellTrophies() => Tell(new Message(EventCode.Trophy)
    {
        [ParameterCode.Trophy] = Record.Battles.Trophies,
        [ParameterCode.BattleWinCount] = Record.Battles.Wins,
        [ParameterCode.BattleLoseCount] = Record.Battles.Losses,
    });
}
