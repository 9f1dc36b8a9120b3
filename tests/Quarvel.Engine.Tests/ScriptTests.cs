/*
 * Checks the script player, which plays the game from lines of text as a person would. Each test
 * builds buttons on the canvas of Stage, and Play then runs a script against them frame by frame
 * until it is over. Buttons, the dropped card and the test's own command write into _calls, which
 * shows what really happened. Failures are judged by the text of the player's Failure.
 */
using System.Collections;
using System.Numerics;

namespace Quarvel.Engine.Tests;

public class ScriptTests : Stage
{
    private readonly List<string> _calls = [];

    private sealed class Card : Component, IDrag
    {
        public Action<Vector2>? Dropped { get; set; }
        public void OnDrag(Touch touch) { }
        public void OnDragEnd(Touch touch) => Dropped?.Invoke(touch.Position);
    }

    /// <summary>
    /// The name is logged by the first listener, so it is in _calls before any listener a test
    /// adds, even one that throws. The text sits on a child object called Text.
    /// </summary>
    private Button AddButton(string name, string text, float y)
    {
        var made = Box(name, 0, y, 300, 80);
        made.Add<Image>();
        var button = made.Add<Button>();
        button.Clicked += () => _calls.Add(name);
        Box("Text", 0, 0, 300, 80, made).Add<Label>().Text = text;
        return button;
    }

    private static ScriptPlayer Play(string script, Action? whenOver = null)
    {
        var player = ScriptPlayer.Play("test.txt", script, whenOver);
        // Gives up after 3000 frames of 0.02, which is 60 seconds of game time, so a script that
        // hangs fails the test instead of blocking it.
        for (var i = 0; i < 3000 && !player.IsOver; i++) GameLoop.Frame(0.02f);
        Assert.True(player.IsOver);
        return player;
    }

    [Fact]
    public void A_script_presses_drags_waits_and_checks_like_a_player()
    {
        // The label carries a colour tag, yet the script finds it as "Open". The second button
        // comes a second later, so the step that presses it has to wait.
        AddButton("OpenButton", "<color=red>Open", 100).Clicked += () => Timers.AfterSeconds(1, () => AddButton("Late", "Open the gate", -100));
        var card = Box("Card", 0, -500, 100, 100);
        card.Add<Image>();
        card.Add<Card>().Dropped = at => _calls.Add($"dropped at {at.X:0.00} {at.Y:0.00}");
        // The state is a function and is read anew while the script waits for it to become 2.
        ScriptCommands.AddState("calls", () => _calls.Count);
        ScriptCommands.Add("cheer", Cheer);

        var player = Play("""
            # a comment
            check no Late
            press "Open"
            press Canvas/Late     # not there for a second
            wait for calls = 2
            drag Card to 0.25 0.75 in 0.2
            cheer 3
            check scene = empty
            """);

        Assert.Null(player.Failure);
        Assert.Equal(["OpenButton", "Late", "dropped at 0.25 0.75", "cheer 3"], _calls);

        // A command is a routine: it may take frames, and the script goes on when it ends.
        IEnumerator Cheer(ScriptLine line)
        {
            _calls.Add($"cheer {line.Number("How often")}");
            yield return null;
        }
    }

    /// <summary>
    /// Each case gives a step that must fail and a part of the reason. The first fails because
    /// Veil, 400 by 200, was added after PlayButton and covers it; LockedButton at height 300 lies
    /// clear of it.
    /// </summary>
    [Theory]
    [InlineData("press \"Play\"", "Veil lies over Text")]
    [InlineData("press LockedButton", "LockedButton is locked")]
    [InlineData("press Nothing", "There is no Nothing")]
    [InlineData("wait for \"Victory\" within 3", "There is no \"Victory\" after 3 seconds")]
    [InlineData("check scene = Lobby", "Scene is Empty")]
    [InlineData("dance", "There is no such command")]
    [InlineData("wait 1 please", "Please makes no sense here")]
    [InlineData("key 12", "The game knows no key 12")]
    public void A_failing_script_names_the_line_the_reason_and_what_is_there(string step, string reason)
    {
        AddButton("LockedButton", "Shop", 300).Interactable = false;
        AddButton("PlayButton", "Play", 0);
        Box("Veil", 0, 0, 400, 200).Add<Image>();

        var failure = Play($"wait 0.1\n\n{step}\npress PlayButton").Failure!;

        Assert.Contains($"test.txt, line 3: {step}", failure);
        Assert.Contains(reason, failure);
        Assert.Contains("PlayButton \"Play\"", failure);
        Assert.Empty(_calls);
    }

    [Fact]
    public void A_script_fails_when_the_game_logs_an_error_and_names_the_first()
    {
        AddButton("BadButton", "Bad", 0).Clicked += () => throw new InvalidOperationException("on purpose");
        AddButton("WorseButton", "Worse", 300).Clicked += () => throw new InvalidOperationException("once more");

        foreach (var end in new[] { "wait 0.1", "press Nothing" })
        {
            var player = Play($"wait 0.1\npress BadButton\npress WorseButton\n{end}");
            Assert.True(player.HeardError);
            Assert.Matches("^test.txt, line 2: press BadButton\nThe game logged an error: .*on purpose", player.Failure);
        }
    }

    [Fact]
    public void A_monkey_in_a_dead_end_gives_up_and_lets_the_game_close()
    {
        // Starts as true, so only the callback, which reads Device when the script is over, can
        // turn it false.
        var staysOpen = true;
        // The stage has no button, so the monkey finds nothing to press.
        var failure = Play("speed 50\nmonkey 300 1", () => staysOpen = Device.StaysOpen).Failure;
        Assert.Contains("Nothing leads on", failure);
        Assert.False(staysOpen);
    }
}
