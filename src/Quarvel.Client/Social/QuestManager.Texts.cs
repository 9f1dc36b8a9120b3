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

    private static object[] Arguments(QuestConfigData quest)
    {
        var target = $"{quest.Targetquantity:N0}";
        return quest.TRIGGERTYPE switch
        {
            <= TriggerType.PlayLegend or (>= TriggerType.UpgradeCardCommon and <= TriggerType.UpgradeCardHero) => [Ui.Local("TITLE_RARITY_" + (Rarity)First()), target],
            <= TriggerType.PlaySpell => [(TroopType)First(), target],
            <= TriggerType.PlayMoreThanMana => [First(), target],
            TriggerType.PlayCardWithId or TriggerType.DestroyCardId => [CardName(First()), target],
            TriggerType.WinBattleWithCardId => [target, CardName(First())],
            TriggerType.WinBattleWithTwoCardIds => [target, CardName(First()), CardName(quest.Triggerparams[1])],
            TriggerType.PurchaseGem1 => [Ui.Local("GEM_ITEM_0")],
            _ => [target],
        };

        int First() => quest.Triggerparams[0];
    }

    private static string CardName(int card) => GameSingleton.Instance.CardManager.GetCardConfigData(card)?.Title ?? $"{card}";
}
