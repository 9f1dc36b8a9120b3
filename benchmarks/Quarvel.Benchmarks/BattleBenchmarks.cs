using System.Numerics;
using BenchmarkDotNet.Attributes;
using Quarvel.Simulation;

/// What a battle costs the machine that hosts it. Budgets: docs/architecture.md.
[MemoryDiagnoser]
public class BattleBenchmarks : DataTransfer
{
    private const int UnitsPerTeam = 113;
    private const int BeforeBurnDown = 1400;

    private readonly SheetConfigManager config = new();
    private BattleSimulator field = null!;
    private bool hasEnded;

    [GlobalSetup]
    public void FillTheField()
    {
        field = NewBattle(1);
        int[] cards = [1000, 1001, 1003, 1004, 1007, 1014, 2001, 2006];
        for (var i = 0; i < 2 * UnitsPerTeam; i++)
        {
            var team = i & 1;
            var uid = field.GetFreeUid(team, 1, i % 4 < 2) ?? field.GetFreeUid(team, 1, i % 4 >= 2);
            var card = new CardData(cards[i / 2 % cards.Length], 9);
            var place = new Vector2(i / 2 % 11 * 0.5f - 2.5f, (i / 22 * 0.3f + 0.3f) * (team == 0 ? -1 : 1));
            if (uid is not null)
                field.SpawnTroop(team, card.cardId, uid[0], place, 0, false, false, false, card, true);
        }
        // Nobody dies, so that every tick has as much to do.
        foreach (var unit in field.EntityDataList)
        {
            unit.EntityStat.hp.SetValue(1e9f);
            unit.EntityStat.reverseMaxHp = 1e-9f;
        }
    }

    [Benchmark]
    public void FullFieldTick()
    {
        if (field.FrameCount > BeforeBurnDown)
            FillTheField();
        field.Update();
    }

    /// Both sides play a card whenever they can.
    [Benchmark]
    public int WholeBattle()
    {
        hasEnded = false;
        var battle = NewBattle(7);
        for (var tick = 0; !hasEnded; tick++)
        {
            for (var team = 0; tick % 5 == 0 && team < 2; team++)
                battle.OnGetUserInput(new DeployTroop(
                    UserInputType.DeployCardInHand, team, tick / 5 % 4, 4 + team,
                    new Vector2(tick % 5 - 2, team == 0 ? -1.5f : 1.5f), battle.FrameCount));
            battle.Update();
        }
        return battle.FrameCount;
    }

    public void SendData(int[] data)
    {
    }

    public void OnReciveData(int[] data)
    {
    }

    public void SendDataGameover(int[] data)
    {
    }

    public void OnEndGame() => hasEnded = true;

    public void SendChat(int idChat, int teamId)
    {
    }

    private BattleSimulator NewBattle(int seed) =>
        new(config, SilentLog.Instance, this, GameplayMode.FriendlyBattle, false, 0, null, null, 1, seed);
}
