/*
 * Gathers a battle's counts in trackingData until a win, loss or draw sends them off. OnStart
 * creates an entity to hear of state changes, subscribes to the message with both teams' card
 * counts, and resets; callers add lamps, shots and offline card uses as they happen. OnGameState
 * then stores the result and hands over to SendAnalyticEvents.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Social;

namespace Quarvel.Client.Battle;

/// Counts what happens in a battle, and reports it when the battle is decided.
public sealed partial class GameplayAnalyticsTracking : LocalSingleton<GameplayAnalyticsTracking>, IGameStateListener
{
    private readonly Bag _disposable = new();
    private GameplayTrackingData trackingData = new();
    private GameEntity? entity;

    private static GameSingleton Game => GameSingleton.Instance;

    protected override void OnStart()
    {
        entity = Contexts.sharedInstance.game.CreateEntity();
        entity.AddGameStateListener(this);
        MessageBus.Subscribe<PlayerUseCardAnalyticData>(OnGetCardUseParam).AddTo(_disposable);
        ResetData();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _disposable.Dispose();
        // The entity may already be gone, and it is null if OnStart never ran; the pattern covers
        // both.
        if (entity is { isEnabled: true }) entity.Destroy();
    }

    public void ResetData()
    {
        // A new object brings the result back to Draw and empties the counts and lists in one
        // step.
        trackingData = new();
        HeroCooldownLocalData.Now.ResetCount();
    }

    public void UpdateData_RetreatUse(int value) => trackingData.retreatUseCount = value;
    public void UpdateData_ManaBonusUse() => trackingData.manaBonusUseCount++;
    /// <summary>
    /// The array has two places, so teamID must be 0 or 1.
    /// </summary>
    public void OnChargeCannonDealDamage(int teamID) => trackingData.crystalArcanaHitCount[teamID]++;

    /// <summary>
    /// Replaces the lists rather than adding to them, so the latest message counts.
    /// </summary>
    public void OnGetCardUseParam(PlayerUseCardAnalyticData data)
    {
        (trackingData.listCardID_team0, trackingData.listCardUse_team0) = (data.cardId_Team0, data.spawnCardCount_Team0);
        (trackingData.listCardID_team1, trackingData.listCardUse_team1) = (data.cardId_Team1, data.spawnCardCount_Team1);
    }

    public void UpdateDataOffline_CardUse(int cardID, int quantity, bool isMyTeam)
    {
        if (cardID is Fixtures.Lamp or Fixtures.Hall) return;
        var played = isMyTeam ? trackingData.offlineUserCardUse : trackingData.offlineBotCardUse;
        // A card not seen before counts as 0: quantities of 3 and then 2 leave 5.
        played[cardID] = played.GetValueOrDefault(cardID) + quantity;
    }

    public void OnGameState(GameEntity entity, GameState value)
    {
        if (value is not (GameState.Win or GameState.Lose or GameState.Draw)) return;
        // Set before sending, because the reports read the result from here.
        trackingData.gameState = value;
        try
        {
            SendAnalyticEvents();
        }
        catch (Exception failure)
        {
            // The battle ends all the same.
            LogMessage.LogError(failure.ToString());
        }
        if (value == GameState.Win) SetUserNewsVersionData();
    }

    /// Whoever is still learning has no use for today's news.
    private static void SetUserNewsVersionData()
    {
        if (!Game.TutorialManager.TutorialOver) UserNewsLocalData.Now.SetUserNewsVersionLocal(Game.GameConfigManager.ConstantsConfig.Usernewsversion);
    }
}
