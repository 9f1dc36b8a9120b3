namespace Quarvel.Simulation;

/// Runs one battle from its first frame to its result, for a server, the offline game or the lab.
/// It shares nothing with other battles: many run side by side, each ticked by one thread at a time.
///
/// var battle = new BattleHost(new BattlePlan(sheets, GameplayMode.Classic, 1, deck0, deck1) { Bots = [bot] }, players);
/// battle.Receive(team, packedInput);         // from any thread, as it came from that team's player
/// while (battle.Outcome is null)
/// battle.Tick();                         // every 0.2 seconds
///
/// `players` hears every snapshot in `SendData`, the last one in `SendDataGameover`, and emojis in `SendChat`.
public sealed class BattleHost : DataTransfer
{
    private const int MostInputsPerSecond = 10;

    private readonly AIPlayer[] bots;
    private readonly DataTransfer? players;
    private readonly int[] inputsInSecond = new int[2];
    private bool isOver;

    public BattleHost(BattlePlan plan, DataTransfer? players = null)
    {
        this.players = players;
        bots = plan.Bots;
        Simulator = new BattleSimulator(
            plan.Config, plan.Log, this, plan.Mode, false, 0, plan.Deck0, plan.Deck1, plan.MapId, plan.Seed);
        foreach (var bot in bots)
            bot.StartBattle(Simulator);
    }

    public BattleSimulator Simulator { get; }

    /// Null while the battle goes on.
    public BattleOutcome? Outcome { get; private set; }

    /// Tick on after the end as long as this is so: a bot still has something to say.
    public bool IsTalking => Array.Exists(bots, bot => bot.botChatModule is { IsTalking: true });

    /// False when the sender's client would never have sent this: it is dropped.
    public bool Receive(int senderTeam, int[] packedInput)
    {
        var input = DataPacker.DecocdeInputData(packedInput);
        if (!InputRules.Allows(senderTeam, input) || Interlocked.Increment(ref inputsInSecond[senderTeam]) > MostInputsPerSecond)
            return false;
        Simulator.OnGetUserInput(input);
        return true;
    }

    public void Tick()
    {
        if (Outcome is not null)
        {
            foreach (var bot in bots)
                bot.botChatModule?.FinishTalking(BattleConfigs.FRAME_DELTATIME);
            return;
        }
        if (Simulator.FrameCount % BattleConfigs.SERVER_FPS == 0)
            Array.Clear(inputsInSecond);
        Simulator.Update();
        // By turns, so that no bot is always a step ahead of the other.
        for (var i = 0; i < bots.Length; i++)
            bots[(i + Simulator.FrameCount) % bots.Length].OnUpdate(BattleConfigs.FRAME_DELTATIME);
        // The simulator says nothing more when the time is over.
        if (isOver && Outcome is null)
            End(Simulator.CreateSnapshot(DataType.SnapDraw));
    }

    private void End(int[] lastSnapshot)
    {
        Outcome = BattleOutcome.Read(lastSnapshot, Simulator.FrameCount);
        players?.SendDataGameover(lastSnapshot);
    }

    void DataTransfer.SendData(int[] data) => players?.SendData(data);

    void DataTransfer.SendDataGameover(int[] data) => End(data);

    void DataTransfer.OnEndGame()
    {
        isOver = true;
        players?.OnEndGame();
    }

    void DataTransfer.SendChat(int idChat, int teamId) => players?.SendChat(idChat, teamId);

    void DataTransfer.OnReciveData(int[] data)
    {
    }
}
