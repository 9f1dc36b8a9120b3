namespace Quarvel.Server;

internal partial class Player
{
    private readonly int questsDoneBefore = CountDone(record);

    /// The quests of today.
    public QuestLog UpdateQuests()
    {
        Data.Rules.Quests.Update(Record.Quests, Record.Level, Record.Battles.Arena, Now);
        return Record.Quests;
    }

    public void TellQuests() => Answer(OperationsCode.Quest, new() { [ParameterCode.Quest] = RecordJson.Write(UpdateQuests().Quests) });

    private static int CountDone(AccountRecord record) => record.Quests.Quests.Count(quest => quest.status == QuestState.Complete);

    /// The client marks the way to a reward at once.
    private void TellDoneQuests()
    {
        if (CountDone(Record) > questsDoneBefore && !told.Exists(message => message.Operation == OperationsCode.Quest))
            TellQuests();
    }

    /// For the quests that ask for it.
    public void Count(TriggerType deed, int quantity, Rarity? about = null) => Data.Rules.Quests.Count(Record.Quests, deed, quantity, about);
}
