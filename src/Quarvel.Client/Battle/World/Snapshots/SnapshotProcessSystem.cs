/*
 * A snapshot usually serves twice, as the end of one pair and the start of the next. Execute forms
 * a pair once two snapshots wait, lets UpdateSnapshotTimeSystem run its clock for one frame, then
 * clears snap0 and drops the head of the queue. The systems that show the pair come earlier in the
 * step, so they meet it one step after it was formed. End sets the result, after which Execute
 * leaves at once.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// Plays the queued snapshots as pairs, a little faster when many wait, and begins and ends the game.
public sealed class SnapshotProcessSystem(Contexts contexts) : IExecuteSystem
{
    private const float _delaySnapshot = BattleConfigs.FRAME_DELTATIME;
    private const int UnhurriedQueue = 3;

    /// Frames that may be lost before somebody counts as away.
    private const int LongestGap = 5;

    private const float NoHealth = 0.005f;
    private const int Stunned = 1;

    private readonly GameContext _gameContext = contexts.game;
    private readonly Group<GameEntity> views = contexts.game.GetGroup(GameMatcher.View);
    private readonly List<GameEntity> _buffer = [];

    public void Execute()
    {
        var queue = _gameContext.snapshotQueue.value;
        if (_gameContext.gameState.value > GameState.Playing) return;
        // Who was away for the whole fight hears only how it ended.
        if (queue is [{ lastSnap: true } last]) End(last.dataType);
        if (queue.Count < 2) return;
        // ResetGameSystem leaves the same two values behind, so a battle begun anew starts through
        // here too; FormPair then moves the frame on.
        if (_gameContext.gameState.value == GameState.Ready && _gameContext.gameFrame.value == 0)
        {
            LogMessage.Log("Start Game");
            _gameContext.ReplaceGameState(GameState.Playing);
            _gameContext.ReplaceGameEntityCount(0);
        }

        var set = _gameContext.snapshotSet;
        if (set.snap0 is null) FormPair(set, queue);
        if (set.snap0!.IsInterpolated || set.snap0.Time < _delaySnapshot) return;

        set.snap0.IsInterpolated = true;
        set.snap0 = null;
        // Of the frames 5, 6 and 7 only 5 goes, and 6 opens the next pair.
        queue.RemoveAt(0);
        // The last snapshot has no follower to form a pair with, so the game ends when it has been
        // reached.
        if (set.snap1!.lastSnap) End(set.snap1.dataType);
    }

    private void FormPair(SnapshotSetComponent set, List<SnapShotData> queue)
    {
        var first = queue[0];
        (set.snap0, set.snap1) = (first, queue[1]);
        first.processCount = 0;
        // From frame 4 to 9 the gap is 5 and still passes; frame 10 would count as an absence.
        first.followsAbsence = first.FrameId - _gameContext.gameFrame.value > LongestGap;
        _gameContext.heroCooldown.value = first.cooldownData;
        _gameContext.heroCooldown.initPhase = first.initCooldownData;
        // Up to 3 queued snapshots, the shown pair included, play at speed 1; 4 give about 1.33
        // and 6 give 2.
        _gameContext.snapshotProcessSpeed.value = 1 + Math.Max(0, queue.Count - UnhurriedQueue) / (float)UnhurriedQueue;
        _gameContext.gameFrame.value = first.FrameId;
        if (first.FrameId == 1) _gameContext.monitor.value.totalMana += (int)first.PlayerResources[BattleSetup.Now.Team].Mana;
    }

    private void End(DataType result)
    {
        GameOverHandler(result);
        ReportLesson(result);
        foreach (var entity in views.GetEntities(_buffer)) entity.view.instance.OnGameFinished();
    }

    private void GameOverHandler(DataType result)
    {
        if (result == DataType.SnapDraw)
        {
            _gameContext.ReplaceGameState(GameState.Draw);
            Fall(0);
            Fall(1);
        }
        else
        {
            // SnapZeroWin makes team 1 the loser, so a player of team 1 gets Lose.
            var loser = result == DataType.SnapZeroWin ? 1 : 0;
            _gameContext.ReplaceGameState(loser == BattleSetup.Now.Team ? GameState.Lose : GameState.Win);
            Fall(loser);
        }
        SnapShotDataReceiver.Instance.Forget();
    }

    private void Fall(int team)
    {
        if (_gameContext.GetEntityWithEntityUID(GameplayGeneralVariables.CastleUid(team)) is not { } castle) return;
        // A sliver such as 0.004 becomes 0, but a castle that lost with more health keeps it.
        if (castle.health.value < NoHealth) castle.health.value = 0;
        castle.characterState.value = CharacterState.UnderControlled;
        castle.entityData.value.ccFlag = Stunned;
        // UpdateEntityDataSystem has no pair to work on any more, so the view is told directly.
        if (castle.hasTroopView) castle.troopView.instance.OnUpdateDataFromSnapshot();
    }

    private static void ReportLesson(DataType result)
    {
        var tutorial = GameSingleton.Instance.TutorialManager;
        if (!BattleSetup.Now.IsOffline || !tutorial.IsInBattle || tutorial.TutorialOver || Player.Me.arenaData?.currentArena != 1) return;
        LogMessage.Log("Play Offline. Send Offline Result >>>>>>>>>>>>>>>>>>>>>>>>");
        MessageBus.Publish(new ResultBattleOffline(result));
        tutorial.OnBattleDecided(result == DataType.SnapZeroWin);
    }
}
