/*
 * Ties a quest's TriggerType to its behaviour: a neighbour card, the words of its description and,
 * where battles add progress, a counting function. QuestKind.Of fetches the entry from one static
 * table. CountBattle then takes a BattleDeeds and the quest's trigger parameters and returns what
 * that battle adds; it is null for kinds that battles don't advance this way.
 */
using static Quarvel.Simulation.QuestWord;
using static Quarvel.Simulation.TriggerType;

namespace Quarvel.Simulation;

/// What a quest's description is told. The first four stand for the next of the quest's `triggerparams`.
public enum QuestWord
{
    /// <summary>
    /// The order carries meaning: Parameters counts the words below Target, so a word that uses up
    /// a trigger parameter must stand before Target.
    /// </summary>
    RarityName,
    TroopTypeName,
    Number,
    CardName,
    Target,
    SmallestGemPack,
}

/// What one team did in a battle.
public readonly record struct BattleDeeds(GamePlayStatisticModule Statistics, int Team, bool HasWon);

/// A kind of quest: the card that leans out of the window to ask for it, the words for its description's placeholders in their order,
/// and what a battle adds to it. What is done elsewhere is counted there, by `player.Count(deed, quantity)` of the server.
public sealed record QuestKind(int Neighbour, QuestWord[] Words, Func<BattleDeeds, int[], int>? CountBattle = null)
{
    /// <summary>
    /// Card ids that the table below uses as Neighbour. Brona's id is 0, so a Neighbour of 0 is a
    /// card and not an absence.
    /// </summary>
    private const int Brona = 0, SlingScout = 1001, BowyersLoft = 1002, BakerGuard = 1007, Blacksmith = 1008, BearCarter = 1014,
        Nutcracker = 1027, RunawayCheese = 1028, StageMagician = 1033, LensGrinder = 1037, GooseGirl = 1041;

    /// <summary>
    /// A kind whose counter reads asked[0] needs at least one trigger parameter, else the count
    /// throws IndexOutOfRangeException. The three mana kinds differ in CompareEnum alone, and Less
    /// and More leave out the cost itself. The UpgradeCard kinds share the deed UpgradeAnyCard,
    /// while their own trigger still picks the words.
    /// </summary>
    private static readonly Dictionary<TriggerType, QuestKind> Kinds = new()
    {
        [PlayCommon] = new(BakerGuard, [RarityName, Target], PlayedOfRarity),
        [PlayRare] = new(Blacksmith, [RarityName, Target], PlayedOfRarity),
        [PlayEpic] = new(BearCarter, [RarityName, Target], PlayedOfRarity),
        [PlayHero] = new(Brona, [RarityName, Target], PlayedOfRarity),
        [PlayLegend] = new(Nutcracker, [RarityName, Target], PlayedOfRarity),
        [PlayTroop] = new(SlingScout, [TroopTypeName, Target], PlayedOfType),
        [PlayBuilding] = new(BowyersLoft, [TroopTypeName, Target], PlayedOfType),
        [PlaySkill] = new(StageMagician, [TroopTypeName, Target], PlayedOfType),
        [PlaySpell] = new(StageMagician, [TroopTypeName, Target], PlayedOfType),
        [PlayLessThanMana] = new(GooseGirl, [Number, Target], (battle, asked) => battle.Statistics.GetNumberTroopSpawnedByManaCost(battle.Team, asked[0], CompareEnum.Less)),
        [PlayWithManaAt] = new(GooseGirl, [Number, Target], (battle, asked) => battle.Statistics.GetNumberTroopSpawnedByManaCost(battle.Team, asked[0], CompareEnum.Equal)),
        [PlayMoreThanMana] = new(GooseGirl, [Number, Target], (battle, asked) => battle.Statistics.GetNumberTroopSpawnedByManaCost(battle.Team, asked[0], CompareEnum.More)),
        [PlayCardWithId] = new(GooseGirl, [CardName, Target], (battle, asked) => battle.Statistics.GetNumberTroopSpawnedByTroopIds(battle.Team, asked)),
        [WinBattle] = new(GooseGirl, [Target], WonWith),
        [WinBattleWithCardId] = new(GooseGirl, [Target, CardName], WonWith),
        [WinBattleWithTwoCardIds] = new(GooseGirl, [Target, CardName, CardName], WonWith),
        [LetsBattle] = new(GooseGirl, [Target], (_, _) => 1),
        [OpenPack] = new(BearCarter, [Target]),
        [CollectCard] = new(BearCarter, [Target]),
        [DealDamage] = new(GooseGirl, [Target], (battle, _) => battle.Statistics.GetTotalDamage(battle.Team)),
        [CollectGold] = new(RunawayCheese, [Target]),
        [UpgradeAnyCard] = new(LensGrinder, [Target]),
        [UpgradeCardCommon] = new(LensGrinder, [RarityName, Target]) { Deed = UpgradeAnyCard },
        [UpgradeCardRare] = new(LensGrinder, [RarityName, Target]) { Deed = UpgradeAnyCard },
        [UpgradeCardEpic] = new(LensGrinder, [RarityName, Target]) { Deed = UpgradeAnyCard },
        [UpgradeCardLegend] = new(LensGrinder, [RarityName, Target]) { Deed = UpgradeAnyCard },
        [UpgradeCardHero] = new(LensGrinder, [RarityName, Target]) { Deed = UpgradeAnyCard },
        [DestroyCardId] = new(GooseGirl, [CardName, Target], (battle, asked) => battle.Statistics.GetNumberTroopDestroyedByTroopIds(battle.Team, asked)),
        [BuyDailyShopItem] = new(RunawayCheese, [Target]),
        [CollectMedal] = new(GooseGirl, [Target]),
        [PlayLuckySpin] = new(GooseGirl, [Target]),
        [PurchaseGem1] = new(RunawayCheese, [SmallestGemPack]),
        [CompleteQuest] = new(GooseGirl, [Target]),
    };

    /// Counts this deed, where it is about what the quest asks for, instead of one of its own name.
    public TriggerType? Deed { get; private init; }

    /// <summary>
    /// WinBattleWithTwoCardIds has Target, CardName, CardName and so gives 2; WinBattle has just
    /// Target and gives 0, as does PurchaseGem1, whose word stands after Target.
    /// </summary>
    public int Parameters => Words.Count(word => word < Target);

    /// <summary>
    /// A type without an entry throws, so a new TriggerType needs a row in Kinds before a quest can
    /// use it.
    /// </summary>
    public static QuestKind Of(TriggerType type) =>
        Kinds.GetValueOrDefault(type) ?? throw new InvalidDataException($"QuestKind.cs has no row for quests that ask for {type}");

    /// <summary>
    /// The first parameter is the number of a Rarity value. It alone decides what is counted:
    /// PlayCommon and PlayLegend run the same code, so a quest row's parameter must agree with its
    /// trigger.
    /// </summary>
    private static int PlayedOfRarity(BattleDeeds battle, int[] asked) => battle.Statistics.GetNumberTroopSpawnedByRarity(battle.Team, (Rarity)asked[0]);
    /// <summary>
    /// As with rarity, the parameter and not the trigger picks the TroopType, for troops,
    /// buildings, skills and spells alike.
    /// </summary>
    private static int PlayedOfType(BattleDeeds battle, int[] asked) => battle.Statistics.GetNumberTroopSpawnedByTroopType(battle.Team, (TroopType)asked[0]);
    /// <summary>
    /// Adds 1 for a win with every listed card in the team's deck, else 0. All is true for an empty
    /// array, so a WinBattle quest without parameters needs just the win.
    /// </summary>
    private static int WonWith(BattleDeeds battle, int[] cards) => battle.HasWon && cards.All(card => battle.Statistics.HasCardInDeck(battle.Team, [card])) ? 1 : 0;
}
