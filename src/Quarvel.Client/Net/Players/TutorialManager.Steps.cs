using Quarvel.Client.App;

namespace Quarvel.Client.Net;

/// The order of the steps.
public sealed partial class TutorialManager
{
    private static GameSheets Sheets => GameConfigDatabase.Instance.GameConfigDatabaseRef.Sheets;

    public BaseStepData? GetStep(int id) => Array.Find(Sheets.Get<TutorialStepConfig>().dataArray, step => step.id == id);
    public BaseStepData? GetCurrentStep() => GetStep(CurrentStep);
    public TutorialBattleMetaData? GetBattleMetaData(int id) => Array.Find(Sheets.Get<TutorialBattleConfig>().dataArray, battle => battle.id == id);
    public TutorialBattleMetaData? GetCurrentBattleMetaData() => GetBattleMetaData(BattleCount);
    public bool IsStepNeedModifiCardDeck() => GetCurrentBattleMetaData()?.needChangeCardDeck ?? false;

    /// Nobody lacks the card that a lesson speaks of.
    public DeckData? GetDeckData()
    {
        if (!IsFirstSeries || !IsInBattle || GetCurrentBattleMetaData()?.deckData is not [var hero, .. var cards]) return null;
        return new(Card(hero), cards.ConvertAll(Card));

        static CardData Card(int id) => new(id, GameSingleton.Instance.GameConfigManager.RarityToLevel(GameSingleton.Instance.Data.Config.GetCardConfigData(id)!.RARITY));
    }

    /// Each battle begins with its own first step, however far the one before came.
    public int GetNextStepId() => Math.Max(CurrentStep + 1, GetCurrentBattleMetaData()?.firstStepIndex ?? 0);

    public void OnBeginTut()
    {
        _tutorialData.isFreshUser = false;
        SaveProgress();
    }

    public void OnOpenBattleTab() => IsInBattle = false;
}
