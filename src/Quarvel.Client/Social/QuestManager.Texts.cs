/*
 * Turns a quest's row in the config into what the player reads. The title comes back as a key, the
 * description as finished text with its arguments filled in; a quest without a row gets a default
 * key.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

public sealed partial class QuestManager
{
    /// The key of its title.
    public string GetQuestTitle(int questId) => GetQuestConfig(questId)?.Questtitlekey ?? "Quest_Title_Default";

    /// What the player has to do, in his language.
    public string GetQuestDescription(int questId) =>
        GetQuestConfig(questId) is { } quest ? Ui.Local(quest.Questdeskey, Arguments(quest)) : "Quest_Description_Default";

    /// <summary>
    /// The kind's words take the parameters from the queue in order. SmallestGemPack and the target
    /// quantity take none, and a word too many for the parameters throws.
    /// </summary>
    private static object[] Arguments(QuestConfigData quest)
    {
        var asked = new Queue<int>(quest.Triggerparams);
        return [.. QuestKind.Of(quest.TRIGGERTYPE).Words.Select(word => (object)(word switch
        {
            QuestWord.RarityName => Ui.Local("TITLE_RARITY_" + (Rarity)asked.Dequeue()),
            QuestWord.TroopTypeName => $"{(TroopType)asked.Dequeue()}",
            QuestWord.Number => $"{asked.Dequeue()}",
            QuestWord.CardName => CardName(asked.Dequeue()),
            QuestWord.SmallestGemPack => Ui.Local("GEM_ITEM_0"),
            _ => $"{quest.Targetquantity:N0}",
        }))];
    }

    private static string CardName(int card) => GameSingleton.Instance.CardManager.GetCardConfigData(card)?.Title ?? $"{card}";
}
