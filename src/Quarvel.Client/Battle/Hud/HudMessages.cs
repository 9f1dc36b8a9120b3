using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// <summary>A card of the hand was touched.</summary>
public readonly record struct CardSenderData(CardConfigData? cardConfigData, GameplayCardDeckSlot gameplayCardDeckSlot);

/// <summary>A card is chosen for the field, or none is any more.</summary>
public readonly record struct ChooseCardData(bool isSelected, int manaCost);

/// <summary>A lesson takes what the player deployed.</summary>
public readonly record struct DeployTroopEvent(InputFilterData inputFilterData);

/// <summary>The mana that is left after all deploys on their way was counted anew.</summary>
public readonly struct OnServerManaValueUpdated;

/// <summary>That mana, again and again.</summary>
public readonly record struct OnClientManaValueUpdated(int manaValue);

/// <summary>Whether snapshots still arrive.</summary>
public readonly record struct ClientSnapshotStatusTracking(bool haveSnapshot);

/// <summary>The battle's time, at the snapshot that is shown.</summary>
public readonly record struct GameplayTimeData(int currentFrameID, float currentTimeSecond, float currentTimeSecondLeft);

public sealed class GameplayPhaseData
{
    public GamePhases currentPhase;
    public GamePhases lastPhase;
}
