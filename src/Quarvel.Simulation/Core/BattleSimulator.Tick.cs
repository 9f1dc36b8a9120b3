using System.Numerics;

namespace Quarvel.Simulation;

public partial class BattleSimulator
{
    /// One tick: the waiting inputs, then one frame. An error costs the rest of its tick, not the battle.
    public void Update()
    {
        if (!isReady)
            return;
        rentedListCount = 0;
        try
        {
            ProcessUserInputQueue();
            _fsm.Process(_delaySendSnap);
        }
        catch (Exception error)
        {
            Log.LogError(error.ToString());
        }
    }

    // The order of these steps is part of the game.
    private void SimulateFrame()
    {
        FrameCount++;
        foreach (var entity in _entityDataList)
            entity.delayUpdateHpFromStartFrame = 0;

        if (FrameCount >= BattleConfigs.MAX_GAME_FRAME)
        {
            _fsm.CurrentState = GameState.GameOver;
            return;
        }
        troopRetreatMonitors[0].OnUpdate(FrameCount);
        troopRetreatMonitors[1].OnUpdate(FrameCount);
        AdvanceManaPhase();
        MoveEntities();
        foreach (var system in _subSystems)
            system.Update(_delaySendSnap);

        var result = UpdateEntities();
        if (result != DataType.SnapIngame)
            _fsm.CurrentState = GameState.GameOver;
        foreach (var deck in deckData)
            deck.OnUpdate(FrameCount, _delaySendSnap);

        var snapshot = CreateSnapshot(result);
        if (result == DataType.SnapIngame)
            dataTransfer.SendData(snapshot);
        else
            dataTransfer.SendDataGameover(snapshot);
    }

    /// The battle as it stands. A host whose battle ran out of time sends it as a draw.
    public int[] CreateSnapshot(DataType result) =>
        DataPacker.CreateBattleSnapshot(_entityDataList, _playerResourceses, troopRetreatMonitors, deckData, FrameCount, result);

    private void MoveEntities()
    {
        gameMovement.ApplyKnockback(_delaySendSnap, _entityDataList);
        gameMovement.AdjustEntityMovement(_entityDataList);
        foreach (var entity in _entityDataList)
        {
            if (entity.EntityStat.configData.TROOPTYPE is TroopType.Spell or TroopType.HeroSkill)
                continue;
            var moveData = entity.EntityStat.moveData;
            if (moveData.preferredMoveVector == Vector2.Zero)
                continue;
            entity.Position += moveData.preferredMoveVector;
            moveData.preferredMoveVector = Vector2.Zero;
        }
    }

    /// From the newest unit to the oldest; units that are born meanwhile wait for the next frame.
    private DataType UpdateEntities()
    {
        var fallen = (team0: false, team1: false);
        for (var i = _entityDataList.Count - 1; i >= 0; i--)
        {
            var entity = _entityDataList[i];
            entity.Update(_delaySendSnap);
            if (!entity.IsAlive())
            {
                if (entity.EntityId is _castle0Uid or _castle1Uid)
                {
                    eventBus.Publish(new GameOverEvent(new BattleStatisticData(1 - entity.TeamId, FrameCount)));
                    fallen = (fallen.team0 || entity.TeamId == 0, fallen.team1 || entity.TeamId == 1);
                }
                else if (entity.removeAtFrame < FrameCount)
                    entity.removeAtFrame = FrameCount + 1;
            }
            // "At or before", because the tick in which it was due may have failed.
            if (entity.removeAtFrame > 0 && entity.removeAtFrame <= FrameCount)
                RemoveEntityAt(i);
        }
        return fallen switch
        {
            (false, false) => DataType.SnapIngame,
            (false, true) => DataType.SnapZeroWin,
            (true, false) => DataType.SnapZeroLose,
            _ => DataType.SnapDraw,
        };
    }

    private void RemoveEntityAt(int index)
    {
        var entity = _entityDataList[index];
        if (entity.EntityStat.configData.TROOPTYPE == TroopType.Tower)
            gameMovement.AddTower(entity, false);
        _generateTroopUidModule.OnRemoveUnit(entity.EntityId);
        _idToEntity[entity.EntityId] = null;
        _entityDataList.RemoveAt(index);
    }

    private void EndGame()
    {
        dataTransfer.OnEndGame();
        eventBus.UnsubscribeAndClearAllEvents();
    }
}
