using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A card of the hand was touched.
public readonly record struct CardSenderData(CardConfigData? cardConfigData, GameplayCardDeckSlot gameplayCardDeckSlot);

/// A card is chosen for the field, or none is any more.
public readonly record struct ChooseCardData(bool isSelected, int manaCost);

/// A lesson takes what the player deployed.
public readonly record struct DeployTroopEvent(InputFilterData inputFilterData);

/// Only throwers are left on the field, and nobody before them: the moment to learn what the way home is for.
public readonly record struct OnlyThrowersLeft;

/// The mana that is left after all deploys on their way, again and again.
public readonly record struct OnClientManaValueUpdated(int manaValue);

/// Whether snapshots still arrive.
public readonly record struct ClientSnapshotStatusTracking(bool haveSnapshot);

/// The battle's time, at the snapshot that is shown.
public readonly record struct GameplayTimeData(int currentFrameID, float currentTimeSecond, float currentTimeSecondLeft);

public sealed class GameplayPhaseData
{
    public GamePhases currentPhase;
    public GamePhases lastPhase;
}
