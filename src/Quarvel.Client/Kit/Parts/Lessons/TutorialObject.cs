/*
 * Keeps a table of the objects that lessons can point at: a component enters itself under its id
 * when enabled and leaves when disabled, and Find returns null for an id without an entry.
 */
namespace Quarvel.Client.Kit;

public enum TutorialObjectId
{
    ButtonBattle = 0, ButtonStartGame = 1, ButtonCardManager = 2, ButtonUpgradeCard = 3, ButtonBattleTab = 4, ButtonCloseUpgradeCardPopup = 5,
    ButtonHeroSkill = 500, GamePlayCardUi = 501,
    ButtonCardTroop1000 = 1000, ButtonCard1001 = 1001, ButtonCardArcherTower = 1002, ButtonCard1003 = 1003,
    ButtonCard2000 = 2000, ButtonCard2001 = 2001, ButtonCard2002 = 2002, ButtonCard2006 = 2006,
    ButtonRetreat = 9999,
    ButtonHome = 15000, DeckIndicator = 15001, DeckUi = 15002, TopUiMainMenu = 15003, BottomUiMainMenu = 15004,
    AiController = 15005, UpgradeableCard = 15006, CardMangerTroopCollection = 15007,
}

/// Something that a lesson may point at, as long as it is on the screen.
public sealed class TutorialObject : Component
{
    private static readonly PerRun<Dictionary<TutorialObjectId, TutorialObject>> Known = new(() => []);

    public TutorialObjectId objectId;

    public static TutorialObject? Find(TutorialObjectId id) => Known.Value.GetValueOrDefault(id);

    protected override void OnEnabled() => Known.Value[objectId] = this;

    protected override void OnDisabled()
    {
        // If two objects share an id, the one enabled later holds the entry, so disabling the
        // earlier one must leave it alone.
        if (Find(objectId) == this) Known.Value.Remove(objectId);
    }
}

public static partial class Ui
{
    /// Lessons may point at it.
    public static void Teaches(this SceneObject thing, TutorialObjectId id) => thing.Add<TutorialObject>().objectId = id;
}
