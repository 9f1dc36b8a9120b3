/*
 * Plays a cheating client against the simulator and checks that the rules and the simulation
 * together hold. Input for team 0 goes through Send, which asks InputRules before it reaches the
 * simulator; the outcome is read from the entity list after a tick. One test floods the battle
 * with random input, the others try a single trick each. The battle has run five ticks before a
 * test starts.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

/// Team 0 sends what its client never would, team 1 plays on.
public class HostileInputTests
{
    private readonly TestBattle battle = new TestBattle().Tick(5);

    private BattleSimulator Simulator => battle.Simulator;
    private float Mana { set => Simulator.GetPlayerResourceses()[0].Mana = value; }
    /// <summary>
    /// Castles and crystals stand on the field without being played, so they are left out; an empty
    /// list means that nobody brought a unit.
    /// </summary>
    private List<BaseGameEntity> UnitsOf(int team) => Simulator.EntityDataList.FindAll(unit =>
        unit.TeamId == team && unit.TroopType is not (TroopType.Castle or TroopType.CrystalArcane));

    private void Send(UserInput? input)
    {
        if (InputRules.Allows(0, input))
            Simulator.OnGetUserInput(input);
    }

    /// <summary>
    /// The requested id is 4 for team 0 and 5 for team 1, since even ids belong to team 0 and odd
    /// ones to team 1.
    /// </summary>
    private static DeployTroop Card(int slot, float y = -2, int frame = 0, int team = 0) =>
        new(UserInputType.DeployCardInHand, team, slot, 4 + team, new Vector2(0.5f, y), frame);

    [Fact]
    public void Hostile_inputs_do_no_harm()
    {
        var random = new Random(1);
        var seen = new HashSet<BaseGameEntity>();
        for (var i = 0; i < 6000; i++)
        {
            Send(DataPacker.DecocdeInputData([random.Next(1 << 24), random.Next()]) is { InputType: not UserInputType.Surrender } input ? input : null);
            // The ranges overshoot on purpose: teams run from -1 to 2, slots from -2 to 8, one y
            // in nine is NaN, and the difference of two random numbers gives frames of either
            // sign.
            Send(new DeployTroop(
                (UserInputType)random.Next(-1, 7), random.Next(-1, 3), random.Next(-2, 9), random.Next(-1, 300),
                new Vector2(random.Next(-9, 9), random.Next(9) == 0 ? float.NaN : random.Next(-9, 9)), random.Next() - random.Next()));
            // Only one round in 30 ticks, so up to 60 inputs pile up before the simulator works on
            // them, and the whole run takes 200 ticks.
            if (i % 30 > 0)
                continue;
            Mana = 10;
            battle.Tick();
            // seen.Add comes last in the filter, so a unit is checked once, on its first tick in
            // the list, before it can walk across the middle at y = 0.
            foreach (var unit in UnitsOf(0).Where(unit => !unit.isSummoned && unit.TroopType is not (TroopType.Spell or TroopType.HeroSkill) && seen.Add(unit)))
                Assert.True(unit.Position.Y < 0, $"{unit.CardId} came at {unit.Position}");
        }
        // Without this the loop above could pass because no card was ever played.
        Assert.NotEmpty(seen);
        Assert.True(Simulator.GetCastle(1).IsAlive() && !Simulator.troopRetreatMonitors[1].isRetreating);
        Assert.Empty(UnitsOf(1));
    }

    [Fact]
    public void The_heros_skill_comes_round_like_any_card()
    {
        for (var i = 0; i < 60; i++)
        {
            Send(Card(InputRules.HeroSkillSlot));
            battle.Tick();
        }
        Assert.True(UnitsOf(0).Count <= 1);
        Assert.DoesNotContain(SimulatorTools.cardIndexForHeroSkill, Simulator.deckData[0].DeckDataGenerator.CardsInHand);
    }

    [Fact]
    public void An_old_frame_lets_nobody_fight_at_once()
    {
        Mana = 10;
        battle.Tick(20);
        for (var slot = 0; slot < 4; slot++)
            Send(Card(slot, frame: 1));
        battle.Tick();
        var troop = UnitsOf(0).Find(unit => unit.TroopType == TroopType.Troop)!;
        // The cards claim frame 1 although more than 25 ticks have gone by; deployment has to
        // count from about now, with four frames of tolerance.
        Assert.True(troop.startDeployFrame >= Simulator.FrameCount - 4);
    }

    [Fact]
    public void A_refused_input_holds_up_nobody()
    {
        Send(Card(InputRules.HeroSlot));
        Simulator.GetPlayerResourceses()[1].Mana = 10;
        // Team 1 goes straight to the simulator, so its cards show whether the hero card sent
        // before them blocks the queue.
        for (var slot = 0; slot < 4; slot++)
            Simulator.OnGetUserInput(Card(slot, 2, team: 1));
        battle.Tick();
        Assert.Empty(UnitsOf(0));
        Assert.NotEmpty(UnitsOf(1));
    }

    [Fact]
    public void Nobody_plays_for_the_other_gives_up_or_brings_units_like_a_bot()
    {
        Assert.False(InputRules.Allows(0, new UserInput(UserInputType.Retreat, 1)));
        Assert.False(InputRules.Allows(0, new UserInput(UserInputType.Surrender, 0)));
        Assert.False(InputRules.Allows(0, new DeployTroop(UserInputType.SpawnTroop, 0, 1000, 4, default)));
        Assert.False(InputRules.Allows(0, null));
        Assert.True(InputRules.Allows(1, Card(0, team: 1)));
    }
}
