/*
 * Declares the quest rows. TRIGGERTYPE picks the QuestKind that says how a battle adds progress,
 * and Triggerparams holds what that kind asks for.
 */
namespace Quarvel.Simulation;

public sealed class QuestConfig : ConfigSheet<QuestConfigData>;

public sealed class QuestConfigData
{
    public int Id { get; set; }
    public QuestType QUESTTYPE { get; set; }
    public TriggerType TRIGGERTYPE { get; set; }
    /// <summary>
    /// The battle counters read place 0 as a rarity, troop type or mana cost, or take the whole
    /// array as card ids.
    /// </summary>
    public int[] Triggerparams { get; set; } = [];
    public int Targetquantity { get; set; }
    public QuestRewardType QUESTREWARDTYPE { get; set; }
    public int Questrewardquantity { get; set; }
    public int Availableatarena { get; set; }
    public int Weight { get; set; }
    public string Questtitlekey { get; set; } = "";
    public string Questdeskey { get; set; } = "";
}
