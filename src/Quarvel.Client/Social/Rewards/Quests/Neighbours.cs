namespace Quarvel.Client.Social;

/// Who leans out of the window for a quest: the card that it names, else somebody who knows about such things.
internal static class Neighbours
{
    private const int Brona = 0, SlingScout = 1001, BowyersLoft = 1002, BakerGuard = 1007, Blacksmith = 1008, StonemasonsGolem = 1011, BearCarter = 1014,
        Nutcracker = 1027, RunawayCheese = 1028, StageMagician = 1033, LensGrinder = 1037, GooseGirl = 1041;

    public static int For(QuestConfigData? quest) => quest switch
    {
        null => GooseGirl,
        { TRIGGERTYPE: TriggerType.PlayCardWithId or TriggerType.WinBattleWithCardId or TriggerType.WinBattleWithTwoCardIds or TriggerType.DestroyCardId, Triggerparams: [var card, ..] } => card,
        { QUESTTYPE: QuestType.LongTerm } => StonemasonsGolem,
        _ => quest.TRIGGERTYPE switch
        {
            TriggerType.PlayCommon => BakerGuard,
            TriggerType.PlayRare => Blacksmith,
            TriggerType.PlayEpic or TriggerType.OpenPack or TriggerType.CollectCard => BearCarter,
            TriggerType.PlayLegend => Nutcracker,
            TriggerType.PlayHero => Brona,
            TriggerType.PlayTroop => SlingScout,
            TriggerType.PlayBuilding => BowyersLoft,
            TriggerType.PlaySpell or TriggerType.PlaySkill => StageMagician,
            TriggerType.CollectGold or TriggerType.BuyDailyShopItem or TriggerType.PurchaseGem1 => RunawayCheese,
            >= TriggerType.UpgradeAnyCard and <= TriggerType.UpgradeCardHero => LensGrinder,
            _ => GooseGirl,
        },
    };
}
