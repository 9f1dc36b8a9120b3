/*
 * Drives a small state machine through a transition table and through timed states, and checks
 * both. The constructor, which xUnit runs anew for each test, registers Ready and Playing with
 * callbacks that write into one shared list. Their order in that list is then the proof of what
 * the machine did.
 */
namespace Quarvel.Simulation.Tests;

public class FSMTests
{
    private readonly FSM<GameState, GameStateTrigger> machine = new("test");
    private readonly List<string> calls = [];

    public FSMTests()
    {
        foreach (var state in new[] { GameState.Ready, GameState.Playing })
            machine.Add(state).OnEnter(() => calls.Add("enter " + state)).OnLeave(() => calls.Add("leave " + state));
        machine.AddTransition(GameState.Ready, GameStateTrigger.TPlay, GameState.Playing)
            .AddTransition(GameState.Playing, GameStateTrigger.TPlay, GameState.Playing);
    }

    [Fact]
    public void Triggers_lead_where_the_table_says_and_nowhere_else()
    {
        machine.CurrentState = GameState.Ready;
        // Ready has no row for TDraw, so this trigger leaves no trace in the list.
        machine.Fire(GameStateTrigger.TDraw);
        machine.Fire(GameStateTrigger.TPlay);
        // Playing leads to itself here, and neither callback runs again.
        machine.Fire(GameStateTrigger.TPlay);
        // Win was never added, so the assignment leaves the machine in Playing.
        machine.CurrentState = GameState.Win;
        Assert.Equal(["enter Ready", "leave Ready", "enter Playing"], calls);
        Assert.Equal((GameState.Playing, GameState.Ready), (machine.CurrentState, machine.PreviousState));
        Assert.Throws<InvalidOperationException>(() => machine.AddTransition(GameState.Playing, GameStateTrigger.TWin, GameState.Win));
    }

    [Fact]
    public void A_state_with_a_duration_ends_and_the_clock_starts_anew()
    {
        var progress = new List<float>();
        machine.Add(GameState.Draw).Expires(2).GoesTo(GameState.Playing).Calls(data => progress.Add(data.StateProgress));
        machine.CurrentState = GameState.Draw;
        // The state's clock starts at the first time processed: with a duration of 2, times 10, 11
        // and 12 give progress 0, 0.5 and 1. The snapshot then holds 12 as the start of Playing.
        foreach (var time in new float[] { 10, 11, 12 })
            machine.Process(time);
        Assert.Equal([0, 0.5f, 1], progress);
        Assert.Equal(new FSMSnapshot<GameState>(12, GameState.Playing), machine.SaveSnapshot());
    }
}
