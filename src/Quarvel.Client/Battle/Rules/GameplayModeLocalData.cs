/*
 * Answers what depends on the kind of battle. The setters change BattleSetup.Coming, while the
 * conditions and levels read BattleSetup.Now, so setting a mode here does not by itself alter
 * their answers. The extra card is kept in this object and not in BattleSetup.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// What depends on the kind of battle.
public sealed class GameplayModeLocalData
{
    public static GameplayModeLocalData Now => Engine.Run.Get<GameplayModeLocalData>();

    private CardData? additionCardData;

    /// <summary>
    /// The with expression copies the setup and replaces one value, so the three setters keep each
    /// other's choices and can be called in any order.
    /// </summary>
    public void SetGameMode(GameMode mode) => BattleSetup.Coming = BattleSetup.Coming with { GameMode = mode };
    public void SetGameplayMode(GameplayMode mode) => BattleSetup.Coming = BattleSetup.Coming with { Mode = mode };
    public void SetGameplayScoreMode(GameplayScoreMode mode) => BattleSetup.Coming = BattleSetup.Coming with { ScoreMode = mode };

    public GameplayMode GetDefaultGameplayMode() => BattleSetup.UsualMode;
    public bool IsPlayWithFriend() => BattleSetup.Now.GameMode == GameMode.PlayWithFriend;

    // Of the battle that runs

    public bool TrophyTextCondition() =>
        BattleSetup.Now is { ScoreMode: GameplayScoreMode.Ranking, GameMode: not GameMode.PlayWithFriend } && GameSingleton.Instance.TutorialManager.TutorialOver;

    /// <summary>
    /// In a ranked battle a card without data counts as level 1, whereas GetSpellLevel falls back
    /// to FullLevel.
    /// </summary>
    public int GetCardPreviewLevel(int troopIdSelecting) => BattleSetup.Now.ScoreMode switch
    {
        GameplayScoreMode.Ranking => Contexts.sharedInstance.meta.configService.instance.GetCardData(troopIdSelecting)?.cardLevel ?? 1,
        GameplayScoreMode.Playground => BattleConfigs.FullLevel,
        _ => 1,
    };

    /// At which level the player's spell acts.
    public int GetSpellLevel(int card) => BattleSetup.Now is { ScoreMode: GameplayScoreMode.Ranking, GameMode: GameMode.PlayWithStranger }
        ? Contexts.sharedInstance.meta.configService.instance.GetCardData(card)?.cardLevel ?? BattleConfigs.FullLevel
        : BattleConfigs.FullLevel;

    /// <summary>
    /// Against a friend both castles show FullLevel; otherwise each side shows its own player's
    /// current level.
    /// </summary>
    public int GetCastleViewLevel(bool isMyTeam) =>
        BattleSetup.Now.GameMode == GameMode.PlayWithFriend ? BattleConfigs.FullLevel : (isMyTeam ? Player.Me : BattleSetup.Now.Opponent).GetCurrentLevel().level;

    /// <summary>
    /// LongCastle turns off this range and the energy bar, and turns on the castle's line and
    /// shadow.
    /// </summary>
    public bool ShowExpansionRangeCondition() => BattleSetup.Now.Mode != GameplayMode.LongCastle;
    public bool ShowTowerEnergyBarCondition() => BattleSetup.Now.Mode != GameplayMode.LongCastle;
    public bool ShowCastleLineCondition() => BattleSetup.Now.Mode == GameplayMode.LongCastle;
    public bool ShowCastleShadowCondition() => BattleSetup.Now.Mode == GameplayMode.LongCastle;

    /// The extra card of the coming battle, at the player's level or its own first one.
    public void SetAdditionCardData(CardData data)
    {
        additionCardData = data;
        // Overwrites whatever level the card came with, using the player's level at this moment. A
        // later rise does not reach it until the card is set again.
        data.cardLevel = GameSingleton.Instance.Data.Rules.Upgrades.GetLentLevel(data.cardId, Player.Me.GetCurrentLevel().level);
    }

    /// <summary>
    /// Null until a card has been set. Nothing in this class clears it, so it stays until the next
    /// one replaces it.
    /// </summary>
    public CardData? GetAdditionCardData() => additionCardData;
}
