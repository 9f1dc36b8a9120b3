/*
 * Puts units on a field without a simulator and plays the part of the server's snapshots by
 * writing their components directly. The constructor loads the scene with its effect and
 * playground systems, and tests spawn units through the shared game context. Live takes one card
 * through deployment, fighting, stun, retreat and death, using Strike and Pass for the single
 * phases. The main test does this twice per card and compares looks and leftover objects, while
 * the others each stage one situation.
 */
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// Leads each card's picture through everything that can happen to a unit.
public sealed class TroopLifeTests : IDisposable
{
    private const int Victim = 1007, VictimUid = 5, Uid = 4;
    private const int Stunned = 1 << (int)EVisualEffect.Stun;

    /// <summary>
    /// Waiting time in seconds before objects are listed, so that effects still playing are not
    /// taken for leftovers.
    /// </summary>
    private const float LongestEffect = 7;

    private readonly GameRun run = new();
    private readonly GameContext game = Contexts.sharedInstance.game;

    public TroopLifeTests()
    {
        Scenes.Register("Field", () =>
        {
            var world = SceneObject.Create("World");
            // Birds that pass by are nobody's leftovers.
            world.Add<EngineConfigService>()._mapFxDatabase.MapDecoDatas.Clear();
            world.Add<BattleWorldController>();
            SceneObject.Create("Effects").Add<EffectCasterSystem>();
            SceneObject.Create("Playground").Add<PlaygroundManager>();
        });
        // Over this map no birds pass.
        BattleSetup.Coming = new() { Map = 0 };
        Scenes.Load("Field");
        run.Frames(2);
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void Every_card_lives_a_whole_life_leaves_nothing_behind_and_comes_back_as_new()
    {
        var cards = run.Config.CardConfig.Select(card => card.Id).ToList();
        // Guards against a card list that did not load, with which the loop below would pass
        // without testing anything.
        Assert.True(cards.Count > 70);
        // A trial life before the baseline lets objects that are created on first use and then
        // kept come into being, so they are not reported as leftovers.
        Live(Victim);
        run.Seconds(LongestEffect);
        var before = ListObjects();
        var faults = new List<string>();
        foreach (var card in cards)
        {
            // Errors are cleared for each card, so a fault is reported under the card that caused
            // it.
            run.Errors.Clear();
            var first = Live(card);
            var second = Live(card);
            if (run.Errors.Count > 0) faults.Add($"{card}: {run.Errors[0]}");
            // The second life may reuse the picture of the first, so a tint, scale or speed that
            // was not reset shows up as a different description.
            if (first != second) faults.Add($"{card} comes back as {second}, not as {first}");
        }
        run.Seconds(LongestEffect);
        faults.AddRange(ListObjects().Except(before).Select(left => $"{left} was left behind"));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 0, true)]
    [InlineData(0, 1, false)]
    public void Who_falls_is_seen_while_others_come_home(int team, float health, bool isSeen)
    {
        var unit = game.Spawn(Victim, Uid + team, team, default);
        run.Frames(2);
        var calledHome = new SnapShotData();
        // Only team 0 is called home. A farewell is expected for a unit with health 0 on either
        // side, but not for a healthy one of team 0 that merely retreats.
        calledHome.isRetreating[0] = true;
        game.snapshotQueue.value.Add(calledHome);
        (unit.health.value, unit.characterState.value) = (health, CharacterState.Retreat);
        unit.view.instance.DestroyView();
        Assert.Equal(isSeen, GameLoop.Find<Farewell>() is not null);
    }

    [Fact]
    public void The_ground_tells_when_both_sides_want_a_lens()
    {
        var lens = game.Spawn(Fixtures.Lens, VictimUid, 1, default);
        game.Spawn(Victim, Uid, 0, new(0.5f, 0, 0));
        run.Seconds(0.5f);
        var ground = ((Troop10003ViewController)lens.view.instance).crystalArcaneViewController.chargeCannon.ground.Owner;
        // The lens itself belongs to team 1, yet one unit of team 0 beside it is not enough. The
        // ground lights up once a unit of team 1 stands there as well.
        Assert.False(ground.Active);
        game.Spawn(Victim, Uid + 3, 1, new(-0.5f, 0, 0));
        run.Seconds(0.5f);
        Assert.True(ground.Active);
    }

    [Theory]
    [InlineData(1008, "2")]
    [InlineData(1007, "3")]
    [InlineData(5, "3")]
    public void Aurel_makes_his_dear_cards_better_and_not_himself(int card, string levelAtFirst)
    {
        BattleSetup.Now.Opponent.heroID = 5;
        game.Spawn(card, VictimUid, 1, default);
        run.Frames(5);
        // Single also demands that there is exactly one health bar with a view, the one of the
        // unit just spawned.
        var bar = game.GetGroup(GameMatcher.AllOf(GameMatcher.HealthBar, GameMatcher.View)).GetEntities().Single();
        // Spawn gives level 3. Card 1008 first shows 2 and climbs to 3 within the next second,
        // while 1007 and the hero himself show 3 from the start.
        Assert.Equal(levelAtFirst, ((HealthBarViewController)bar.view.instance).levelValue.Text);
        run.Seconds(1);
        Assert.Equal("3", ((HealthBarViewController)bar.view.instance).levelValue.Text);
    }

    [Fact]
    public void Odos_hall_is_whole_while_its_shield_holds_until_the_last_minute_burns_it()
    {
        var castle = game.Spawn(Fixtures.Hall, GameplayGeneralVariables.CastleUid(0), 0, default);
        run.Frames(2);
        var hall = CastleEntityViewController.Of(0)!;
        castle.health.value = 0.2f;
        Assert.Equal(0.2f, hall.HallHealth);
        // The real health stays at 0.2; only the reported value becomes 1 while the shield bit is
        // set.
        castle.entityData.value.ccFlag = 1 << (int)EVisualEffect.ShieldUp;
        Assert.Equal(1, hall.HallHealth);
        // The frame counter is moved to 20 seconds past the burndown time, converted from seconds
        // to frames. The shield bit is still set, so a value clearly below 1 shows that the
        // burning overrides it.
        game.gameFrame.value = (run.Config.GetBurndownTime() + 20) * GameTime.FramesPerSecond;
        Assert.InRange(hall.HallHealth, 0.1f, 0.9f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_comes_back_sees_a_hurt_hall_burn_but_none_behind_its_shield(bool isShielded)
    {
        var castle = game.Spawn(Fixtures.Hall, GameplayGeneralVariables.CastleUid(0), 0, default);
        castle.health.value = 0.2f;
        (castle.entityData.value.stoodThere, castle.entityData.value.ccFlag) = (true, isShielded ? 1 << (int)EVisualEffect.ShieldUp : 0);
        run.Frames(2);
        // The fire may be a root object of its own or sit anywhere below another one, so both
        // places are searched.
        Assert.Equal(!isShielded, Scenes.Running.GetRoots().Any(root => root is { Name: "CastleBurn", Active: true } || root.Find("CastleBurn", deep: true) is { Active: true }));
    }

    [Theory]
    [InlineData(0, 1.29f)]
    [InlineData(2, 1)]
    [InlineData(3, 0.71f)]
    public void Who_comes_back_sees_how_many_acrobats_are_left(int told, float height)
    {
        var trio = game.Spawn(1039, Uid, 0, default);
        run.Frames(2);
        // The number is told without any acrobat being seen to fall, and one frame later the head
        // must be at the right height. From 1.29 it sinks by 0.29 to 1 and again to 0.71.
        trio.entityData.value.customValue = told;
        run.Frames(1);
        Assert.Equal(height, trio.troopView.instance.GetCharacterMediator()!.headPosY);
    }

    [Fact]
    public void A_lighthouse_goes_out_when_the_battle_is_over()
    {
        game.Spawn(Victim, VictimUid, 1, new(0.6f, 0, 0));
        var lighthouse = game.Spawn(1023, Uid, 0, default);
        lighthouse.entityData.value.enemyId = VictimUid;
        run.Frames(2);
        Pass(lighthouse, CharacterState.Attack, 0.4f, 50);
        // The beam is looked up while it shines, and the reference is kept so that the same object
        // can be checked after the battle has ended.
        var beam = GameLoop.Find<LazerController>();
        Assert.True(beam is { Owner.Active: true });
        game.ReplaceGameState(GameState.Win);
        lighthouse.view.instance.OnGameFinished();
        run.Frames(2);
        Assert.False(beam.Owner.Active);
    }

    /// What the newly arrived unit looked like.
    private string Live(int card)
    {
        var victim = game.Spawn(Victim, VictimUid, 1, new(0.6f, 0, 0));
        var unit = game.Spawn(card, Uid, 0, default);
        // The victim stands beside the unit as its target, so that attacks have somebody to aim
        // at.
        unit.entityData.value.enemyId = VictimUid;
        run.Frames(2);
        Assert.True(unit.hasTroopView, $"Card {card} has no picture in battle: add its figure to Roster.cs");
        // Described two frames after arrival, before any phase has changed the figure, so two
        // lives of one card can be compared.
        var look = Describe(unit);
        // Sent as customValue while the unit approaches and strikes. Cards not listed get 1, which
        // Pass delivers for a single step; the other values stay for the whole phase.
        var signal = card switch { 1018 or 1019 => 31, 1023 => 50, 1038 => VictimUid, _ => 1 };

        Pass(unit, CharacterState.Deploy, 0.6f);
        Pass(unit, CharacterState.Enagage, 0.4f);
        Pass(unit, CharacterState.ApproachingEnemy, 0.4f, signal);
        Strike(unit, 1.6f, signal);
        // The stun comes between two strikes, so the second strike starts from a figure that was
        // interrupted and has to recover.
        Pass(unit, CharacterState.UnderControlled, 0.4f, ccFlags: Stunned);
        Strike(unit, 1, 0);
        Pass(unit, CharacterState.Retreat, 0.4f);
        unit.health.value = 0;
        // Both units go, because the next life uses the same uids again. The pause afterwards
        // gives their views time to be removed.
        unit.isDestroyed = victim.isDestroyed = true;
        run.Seconds(0.3f);
        return look;
    }

    private void Strike(GameEntity unit, float seconds, int signal)
    {
        // The attack flag is held for the whole phase and taken back afterwards, so the following
        // phases do not run as attacks.
        unit.isCharacterAttack = true;
        Pass(unit, CharacterState.Attack, seconds, signal);
        unit.isCharacterAttack = false;
    }

    private void Pass(GameEntity unit, CharacterState state, float seconds, int signal = 0, int ccFlags = 0)
    {
        unit.characterState.value = state;
        // Each step stands for one snapshot: data first, then the frame counter, then the view's
        // update, and only then the time for the client to play it. The view would otherwise react
        // to the data of the step before. A length that is no multiple of the step is rounded up.
        for (; seconds > 0; seconds -= BattleConfigs.FRAME_DELTATIME)
        {
            (unit.entityData.value.customValue, unit.entityData.value.ccFlag) = (signal, ccFlags);
            game.gameFrame.value++;
            unit.troopView.instance.OnUpdateDataFromSnapshot();
            run.Seconds(BattleConfigs.FRAME_DELTATIME);
            // A signal of 1 is an event that must be seen once, so it drops to 0 after the first
            // step.
            signal = signal == 1 ? 0 : signal;
        }
    }

    private static string Describe(GameEntity unit)
    {
        // A unit without a figure or an animation gives an empty text, so its two lives count as
        // alike and only errors and leftovers can fault it.
        if (unit.troopView.instance.GetCharacterMediator() is not { animationService: { } body } figure) return "";
        // The clip is read only from an enabled figure. A property that a life can change and that
        // must be reset belongs in this text, or a difference in it goes unnoticed.
        return $"{(body.Figure.Enabled ? body.Figure.Player.Clip : "")} {body.Figure.Color} {body.Figure.Grey} {body.Speed} {body.Figure.Enabled} {body.Transform.LocalScale} {figure.headPosY} {figure.Transform.LocalAngles} {figure.Owner.Children.Count}";
    }

    private static HashSet<SceneObject> ListObjects() => [.. Scenes.Running.GetRoots().SelectMany(WithChildren)];

    /// <summary>
    /// Yields the object itself and then everything below it at any depth, so a leftover hanging
    /// under another object is found too.
    /// </summary>
    private static IEnumerable<SceneObject> WithChildren(SceneObject thing) => thing.Children.SelectMany(WithChildren).Prepend(thing);
}
