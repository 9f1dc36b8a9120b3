using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// What depends on the kind of battle.
public sealed class GameplayModeLocalData
{
    private CardData? additionCardData;

    public void SetGameMode(GameMode mode) => CacheTool.GameMode = mode;
    public void SetGameplayMode(GameplayMode mode) => CacheTool.GameplayMode = mode;
    public void SetGameplayScoreMode(GameplayScoreMode mode) => CacheTool.GameplayScoreMode = mode;

    public GameplayMode GetDefaultGameplayMode() => GameplayMode.BridgeOfDeath;
    public bool IsPlayWithFriend() => CacheTool.GameMode == GameMode.PlayWithFriend;

    // Of the battle that runs

    public bool TrophyTextCondition() =>
        BattleSetup.Now is { ScoreMode: GameplayScoreMode.Ranking, GameMode: not GameMode.PlayWithFriend } && GameSingleton.Instance.TutorialManager.TutorialOver;

    public int GetCardPreviewLevel(int troopIdSelecting) => BattleSetup.Now.ScoreMode switch
    {
        GameplayScoreMode.Ranking => Contexts.sharedInstance.meta.configService.instance.GetCardData(troopIdSelecting)?.cardLevel ?? 1,
        GameplayScoreMode.Playground => BattleConfigs.FullLevel,
        _ => 1,
    };

    public int GetCastleViewLevel(bool isMyTeam) =>
        BattleSetup.Now.GameMode == GameMode.PlayWithFriend ? BattleConfigs.FullLevel : (isMyTeam ? CacheTool.myData : CacheTool.opponentData).GetCurrentLevel().level;

    public bool ShowExpansionRangeCondition() => BattleSetup.Now.Mode != GameplayMode.LongCastle;
    public bool ShowTowerEnergyBarCondition() => BattleSetup.Now.Mode != GameplayMode.LongCastle;
    public bool ShowCastleLineCondition() => BattleSetup.Now.Mode == GameplayMode.LongCastle;
    public bool ShowCastleShadowCondition() => BattleSetup.Now.Mode == GameplayMode.LongCastle;

    /// The extra card of the coming battle, at the player's level or its own first one.
    public void SetAdditionCardData(CardData data)
    {
        additionCardData = data;
        var rarity = GameSingleton.Instance.CardManager.GetCardConfigData(data.cardId, false)?.RARITY ?? Rarity.Common;
        data.cardLevel = Math.Max(CacheTool.myData.GetCurrentLevel().level, BaseServerConfigManager.RarityToLevel(rarity));
    }

    public CardData? GetAdditionCardData() => additionCardData;
}
