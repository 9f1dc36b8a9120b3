namespace Quarvel.Server;

internal partial class Player
{
    /// Each new level gives its gold and gems.
    public void Learn(int experience)
    {
        var (level, exp) = (Record.Level, Record.Exp);
        (Record.Level, Record.Exp, var reached) = Data.Rules.Upgrades.AddExperience(level, exp, experience);
        if (reached.Count > 0)
            Tell(new Message(EventCode.LevelUp)
            {
                [ParameterCode.Level] = level,
                [ParameterCode.Exp] = exp,
                [ParameterCode.LevelNew] = Record.Level,
                [ParameterCode.ExpNew] = Record.Exp,
            });
        TellLevel();
        Earn(reached.Sum(row => row.Goldreward), reached.Sum(row => row.Gemreward));
    }
}
