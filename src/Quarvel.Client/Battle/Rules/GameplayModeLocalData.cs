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
    public bool IsPlayWithStranger() => !IsPlayWithFriend();

    public bool TrophyTextCondition() =>
        CacheTool.GameplayScoreMode == GameplayScoreMode.Ranking && IsPlayWithStranger() && GameSingleton.Instance.TutorialManager.TutorialOver;

    public int GetCardPreviewLevel(int troopIdSelecting) => CacheTool.GameplayScoreMode switch
    {
        GameplayScoreMode.Ranking => Contexts.sharedInstance.meta.configService.instance.GetCardData(troopIdSelecting)?.cardLevel ?? 1,
        GameplayScoreMode.Playground => BattleConfigs.FullLevel,
        _ => 1,
    };

    public int GetCastleViewLevel(bool isMyTeam) =>
        IsPlayWithFriend() ? BattleConfigs.FullLevel : (isMyTeam ? CacheTool.myData : CacheTool.opponentData).GetCurrentLevel().level;

    public bool ShowExpansionRangeCondition() => CacheTool.GameplayMode != GameplayMode.LongCastle;
    public bool ShowTowerEnergyBarCondition() => CacheTool.GameplayMode != GameplayMode.LongCastle;
    public bool ShowCastleLineCondition() => CacheTool.GameplayMode == GameplayMode.LongCastle;
    public bool ShowCastleShadowCondition() => CacheTool.GameplayMode == GameplayMode.LongCastle;

    /// The extra card of the coming battle, at the player's level or its own first one.
    public void SetAdditionCardData(CardData data)
    {
        additionCardData = data;
        var rarity = GameSingleton.Instance.CardManager.GetCardConfigData(data.cardId, false)?.RARITY ?? Rarity.Common;
        data.cardLevel = Math.Max(CacheTool.myData.GetCurrentLevel().level, BaseServerConfigManager.RarityToLevel(rarity));
    }

    public CardData? GetAdditionCardData() => additionCardData;
}
