using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

public sealed partial class CardManager
{
    /// What a tile tells of a card: what the player has of it, or where it can be found.
    public CardHolding GetHolding(int cardId)
    {
        if (GetCardConfigData(cardId) is not { } row) return new(cardId);
        if (GetCardData(cardId, false) is { } card) return new(cardId, card.Level, card.CurrentDupCard, GetCopiesNeeded(card.Level, row.RARITY)) { IsNew = card.isNewCard };
        var arena = GetUnlockArena(row);
        return new(cardId) { OpensAt = Player.Me.arenaData?.currentArena < arena ? GameSingleton.Instance.GameConfigManager.GetArenaName(arena) : null };
    }

    /// One of the player's cards has enough copies for its next level.
    public bool CanAnyGrow() => _workListCardData.Exists(card => GetHolding(card.CardId).CanGrow);

    /// Towards the next level; there is always something to collect.
    public static int GetCopiesNeeded(int level, Rarity rarity) =>
        GameSingleton.Instance.GameConfigManager.GetNextLvRequirementAndReward(level, rarity)?.duplicationRequire ?? 1;

    /// Whoever began with Kessa meets Brona later.
    public static int GetUnlockArena(CardConfigData row) => row.Id == 0 && PickHeroLocalData.Now.GetPickedHeroID() == 1 ? 2 : row.Unlockatarena;
}
