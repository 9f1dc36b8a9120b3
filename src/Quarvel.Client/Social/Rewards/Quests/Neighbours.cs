namespace Quarvel.Client.Social;

/// Who leans out of the window for a quest: the card that it names, else somebody who knows about such things.
internal static class Neighbours
{
    private const int StonemasonsGolem = 1011, GooseGirl = 1041;

    public static int For(QuestConfigData? quest)
    {
        if (quest is null) return GooseGirl;
        var kind = QuestKind.Of(quest.TRIGGERTYPE);
        if (kind.Words.Contains(QuestWord.CardName)) return quest.Triggerparams[0];
        return quest.QUESTTYPE == QuestType.LongTerm ? StonemasonsGolem : kind.Neighbour;
    }
}
