using System.Collections.Concurrent;

namespace Quarvel.Simulation;

public partial class BattleSimulator
{
    // A player sees the battle a little late, but not by more than this.
    private const int OldestInputInFrames = 3;

    private readonly ConcurrentQueue<UserInput> inputConcurrnetQueue = new();
    private readonly bool recordUser1Input;
    private readonly int recordedTeamId;

    /// Inputs received from each team.
    public int[] deployCount { get; } = new int[2];

    public List<UserInputRecord> user1Inputs { get; } = [];

    /// From any thread. What no player can have meant is dropped here, so that it cannot hold up the battle.
    public void OnGetUserInput(UserInput? input)
    {
        if (input is null)
        {
            Log.LogDebug("Input is nulllll!");
            return;
        }
        if (!InputRules.IsSound(input))
        {
            Log.LogDebug($"Refused input {input.InputType} of team {input.TeamId}");
            return;
        }
        Interlocked.Increment(ref deployCount[input.TeamId]);
        inputConcurrnetQueue.Enqueue(input);
    }

    private void ProcessUserInputQueue()
    {
        while (inputConcurrnetQueue.TryDequeue(out var input))
            Apply(input);
    }

    /// Refused inputs are dropped alone: nobody can hold up the other side.
    private void Apply(UserInput input)
    {
        switch (input.InputType)
        {
            case UserInputType.SpawnTroop:
                var spawn = (DeployTroop)input;
                Deploy(spawn, spawn.TroopId);
                break;
            case UserInputType.DeployCardInHand:
                DeployCardInHand((DeployTroop)input);
                break;
            case UserInputType.Retreat:
                Retreat(input.TeamId);
                Record(input);
                break;
            case UserInputType.CancelRetreat:
                CancelRetreat(input.TeamId);
                Record(input);
                break;
            case UserInputType.Surrender:
                GetCastle(input.TeamId).SetHp(0);
                break;
        }
    }

    private void DeployCardInHand(DeployTroop input)
    {
        var deck = deckData[input.TeamId];
        // The hero's skill comes round like any other card: its own slot only tells which one is meant.
        if (input.TroopId == InputRules.HeroSkillSlot)
            input.TroopId = deck.DeckDataGenerator.CardsInHand.IndexOf(SimulatorTools.cardIndexForHeroSkill);
        if (input.TroopId < 0)
            return;
        var cardIndex = deck.DeckDataGenerator.GetCardIndex(input.TroopId);
        if (!deck.CardIndexInHandToCardId.TryGetValue(cardIndex, out var cardId))
        {
            LogUnknownCardIndex(input.TeamId, cardIndex);
            return;
        }
        if (deck.IsCooldown(cardIndex))
        {
            Log.LogDebug($"Card:{cardId} is cooling down");
            return;
        }
        // A refused card stays in the hand, and the hero keeps its cooldown.
        var uid = input.UId;
        if (!CanDeploy(input.TeamId, cardId, input.Position) || !TakeUid(input.TeamId, true, ref uid))
            return;
        input.UId = uid;
        input.frameId = ClampFrame(input.frameId);
        deck.StartRunCardCooldown(cardIndex);
        deck.DeckDataGenerator.OnDeployCardInHand(input, this, false);
        Deploy(input, cardId);
    }

    private void Deploy(DeployTroop input, int cardId) => SpawnTroop(
        input.TeamId, cardId, input.UId, input.Position, ClampFrame(input.frameId),
        needValidate: true, isConsumeMana: true, isSpawnWithFormation: true);

    private int ClampFrame(int frameId) => Math.Clamp(frameId, Math.Max(FrameCount - OldestInputInFrames, 0), FrameCount);

    private void Retreat(int teamId)
    {
        eventBus.Publish(new RetreatEvent(teamId));
        var monitor = troopRetreatMonitors[teamId];
        monitor.OnStartRetreat();
        for (var i = _entityDataList.Count - 1; i >= 0; i--)
        {
            var entity = _entityDataList[i];
            if (entity.TeamId != teamId)
                continue;
            entity.OnRetreat();
            // Not who is still arriving: nobody waits for those who stay.
            if (entity.TroopType is TroopType.Troop or TroopType.Hero && entity.State is CharacterState.Retreat or CharacterState.UnderControlled)
                monitor.retreatingTroops.Add(entity);
        }
        // Whoever was called may have fallen on the way of the order.
        monitor.isRetreating = monitor.retreatingTroops.Count > 0;
    }

    private void CancelRetreat(int teamId)
    {
        troopRetreatMonitors[teamId].OnCancelRetreat();
        for (var i = _entityDataList.Count - 1; i >= 0; i--)
            if (_entityDataList[i].TeamId == teamId)
                _entityDataList[i].OnCancelRetreat();
    }

    private void Record(UserInput input)
    {
        if (recordUser1Input && input.TeamId == recordedTeamId)
            user1Inputs.Add(new UserInputRecord(FrameCount, input.InputType, input.TeamId));
    }

    private void LogUnknownCardIndex(int teamId, int cardIndex)
    {
        if (!Log.IsDebugOn)
            return;
        var cards = deckData[teamId].CardIndexInHandToCardId.Select(card => $"\nIndex {card.Key} CardId: {card.Value}");
        Log.LogDebug($"TeamId:{teamId}, Index: {cardIndex}\nindexInHandToCardId:{string.Concat(cards)}");
    }
}
