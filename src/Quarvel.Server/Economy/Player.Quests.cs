namespace Quarvel.Server;

internal partial class Player
{
    /// The quests of today.
    public QuestLog UpdateQuests()
    {
        Data.Rules.Quests.Update(Record.Quests, Record.Level, Record.Battles.Arena, Now);
        return Record.Quests;
    }

    public void TellQuests() => Answer(OperationsCode.Quest, new() { [ParameterCode.Quest] = RecordJson.Write(UpdateQuests().Quests) });

    /// For the quests that ask for it.
    public void Count(TriggerType deed, int quantity) => Data.Rules.Quests.Count(Record.Quests, deed, quantity);
}
