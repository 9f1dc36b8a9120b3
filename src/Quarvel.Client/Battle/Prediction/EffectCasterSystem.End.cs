/*
 * Plays the end of a battle. OnGameState hears each change of state and, once it is Win or beyond,
 * starts DoEndGameEffects, a routine that stops the controls, blows up a castle, moves the camera
 * there, lets the ruins appear and at last calls RequestEndGamePopup. That method gathers the
 * player's data, trophies and rewards for the result popup. The routine runs on this component, so
 * Leave, which stops the routines, also ends it before the popup.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Battle;

/// Asks the server how the playground stands.
public readonly struct RequestUpdateCasualModeInformation;

/// The battle against a bot is over: nobody may play on.
public readonly struct StopAi;

/// The last moments: a hall falls, then the result is shown.
public sealed partial class EffectCasterSystem
{
    private const int MostThreshold = 6800;

    private const float HoldsBreath = 0.2f, CameraComes = 0.5f, CameraSees = 3.9f;

    /// Seconds for the winners to cheer at the ruin.
    private const float Cheers = 1.5f;

    /// Seconds in which the player watches the hall fall.
    public float timeToStayInBase = 1.25f;

    public void OnGameState(GameEntity entity, GameState value)
    {
        GameplayCacheData.Now.gameState = value;
        // States are compared by their order: those before Win are only stored, while Win and all
        // after it end the battle.
        if (value < GameState.Win) return;
        BrokenBattle.Take();
        if (value == GameState.Win) MessageBus.Publish(new RequestUpdateCasualModeInformation());
        // The camera goes to the loser: on Win to the opponent's camp at 4.5, otherwise to the
        // player's own at -3.1. When nobody wins, that is the player's own too.
        Run(DoEndGameEffects(value, GetCampPos(value != GameState.Win)));
    }

    /// <summary>
    /// With the default of 1.25 seconds the wait is 0.2, then 1.05 until the castle falls, then one
    /// frame and 1.5 more: about 2.75 seconds until the popup.
    /// </summary>
    private IEnumerator DoEndGameEffects(GameState state, Vector3 position)
    {
        EndGamePhaseResult.Order(state);
        MessageBus.Publish(new OnGameStateChanged(state));
        if (BattleSetup.Now.IsOffline) MessageBus.Publish(new StopAi());
        PlaygroundManager.Existing?.TurnFOW(false);
        GameplayUIRoot.Existing?.ControlPopup.HideGameControlUI();
        Cast(VFXId.MainTowerExplosion, position, haveDuration: true);
        Game.SoundToolManager.PlaySound(SoundId.GamePlay_CastleExplosion)?.StandOut();
        Game.SoundToolManager.EndMusic();
        yield return Wait.Seconds(HoldsBreath);
        Resources.Find<Sprite>(Game.MapDatabaseManager.GetGameplayMapPrefab(BattleSetup.Now.Arena, BattleSetup.Now.Mode))?.Texture.StaySoft();
        GameplayCamera.Existing?.LookAt(position, CameraSees, CameraComes);
        // The first pause counts towards timeToStayInBase, so that value should not be less than
        // HoldsBreath.
        yield return Wait.Seconds(timeToStayInBase - HoldsBreath);
        // Nobody wins when both fall.
        if (state != GameState.Lose) Fall(Game.EnemyTeamID);
        // Win fells the enemy's castle and Lose our own; any other ending passes both checks and
        // fells both.
        if (state != GameState.Win) Fall(Game.TeamId);
        // A frame passes between the fall and the warming of the popup, so the two do not weigh on
        // the same one.
        yield return null;
        // The result has enough to do when it opens.
        Pool.Warm(PopupManager.Templates.endGamePopup, 1);
        yield return Wait.Seconds(Cheers);
        RequestEndGamePopup(state);
    }

    /// <summary>
    /// A team without a castle view is passed over.
    /// </summary>
    private static void Fall(int team) => CastleEntityViewController.Of(team)?.SetCastleVisualOnDestroy();

    private void RequestEndGamePopup(GameState state)
    {
        var (me, ended) = (Player.Me, EndBattleInfo.Last);
        var isRanked = BattleSetup.Now.ScoreMode == GameplayScoreMode.Ranking;
        var reward = ended.winRewardData;
        var data = new EndGamePopupData
        {
            state = state,
            gameplayScoreMode = BattleSetup.Now.ScoreMode,
            isTutorialOver = Game.TutorialManager.TutorialOver,
            isPlayWithFriend = BattleSetup.Now.GameMode == GameMode.PlayWithFriend,
            myData = me,
            opponentData = BattleSetup.Now.Opponent,
            winRewardData = reward,
        };
        if (isRanked)
        {
            data.trophyAfter = me.trophy;
            // The player's trophies already include the result, so the old count is worked back
            // from them. With 1030 now and 30 won it was 1000; with 980 now and a loseTrophyValue
            // of -20 it was also 1000. Any other ending changes nothing.
            data.trophyBefore = me.trophy - (state == GameState.Win ? ended.winTrophyValue : state == GameState.Lose ? ended.loseTrophyValue : 0);
            // Kept between 0 and MostThreshold, whatever the arena's data says.
            data.trophyThreshold = Math.Clamp(Game.GameConfigManager.arenaConfigDataSearchHelper.GetArenaUpThreshold(me.Arena), 0, MostThreshold);
        }
        else if (reward is { chikenWings: > 0 })
        {
            // Reached only in an unranked battle whose reward holds chikenWings; a missing reward
            // fails the check too. The stored count is the one after the reward, so 7 now is shown
            // as a step from 6.
            data.drumStickAfter = CasualModeLocalData.Now.currentChickenWing;
            data.drumStickBefore = data.drumStickAfter - 1;
            ReportDrumstick();
        }
        PopupManager.Instance.ShowEndGamePopup(data);
    }

    /// <summary>
    /// The reported value of 1 matches the single step shown in the popup, so the two should change
    /// together. Without arena data the highest arena is sent as 0.
    /// </summary>
    private static void ReportDrumstick() => Report.Send(GameAnalyticsEvent.core_receive_giant_material,
        Report.Text(GameAnalyticsParameterName.reward_name, "Drumstick"),
        Report.Whole(GameAnalyticsParameterName.total_reward_owned, CasualModeLocalData.Now.claimRewardCount),
        Report.Whole(GameAnalyticsParameterName.reward_value, 1),
        Report.Cup, Report.Arena, Report.Whole(GameAnalyticsParameterName.highest_arena_id, Player.Me.arenaData?.currentArena ?? 0), Report.PlayTime,
        Report.Text(GameAnalyticsParameterName.game_mode, BattleSetup.Now.GameMode), Report.Text(GameAnalyticsParameterName.gameplay_mode, BattleSetup.Now.Mode), Report.GameStage);
}
