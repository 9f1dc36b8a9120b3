/*
 * Follows player input from the call or packet to its effect on mana, hand, units and castle.
 * Cards go in through Play as ready objects, while retreat and surrender mostly arrive as integer
 * packets that TestBattle decodes. Input takes effect in a tick, so the helpers tick once after
 * sending and the tests read the state afterwards. All tests act as team 0 in a battle that is
 * five ticks old.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

public class InputTests
{
    private readonly TestBattle battle = new TestBattle().Tick(5);

    private float Mana => battle.Simulator.GetPlayerResourceses()[0].Mana;
    private List<int> Hand => battle.Simulator.deckData[0].DeckDataGenerator.CardsInHand;
    /// <summary>
    /// Counts both teams, which works because these tests bring units for team 0 only.
    /// </summary>
    private int Units => battle.Simulator.EntityDataList.Count(unit => unit.TroopType is TroopType.Troop or TroopType.Hero or TroopType.Tower);

    [Fact]
    public void A_played_card_costs_mana_and_makes_room_for_the_next()
    {
        battle.Simulator.GetPlayerResourceses()[0].Mana = 10;
        // SlotOf may rewrite the hand, so the slot has to be found before the hand is read.
        var slot = SlotOf(1000);
        var played = Hand[slot];
        Play(slot);

        var card = TestBattle.PlainConfig.GetCardConfigData(1000)!;
        Assert.Equal((card.Count, 10f - card.Manacost), (Units, Mana));
        // A negative entry is a card still on its way into the slot. It must differ from the
        // negated played card, which shows that another card has moved up.
        Assert.True(Hand[slot] < 0 && Hand[slot] != -played);
        Assert.Equal(4, battle.Simulator.EntityDataList.Find(unit => unit.TroopType == TroopType.Troop)!.EntityId);

        // The slot is still negative, so playing it again brings no unit; five ticks later the
        // entry is positive and playable.
        Play(slot);
        Assert.Equal(card.Count, Units);

        battle.Tick(5);
        Assert.True(Hand[slot] > 0);
    }

    [Fact]
    public void A_refused_card_stays_in_the_hand()
    {
        battle.Simulator.GetPlayerResourceses()[0].Mana = 0;
        List<int> before = [.. Hand];
        for (var slot = 0; slot < 4; slot++)
            Play(slot);
        Assert.Equal(before, Hand);
        Assert.Equal(0, Units);
    }

    [Fact]
    public void The_hero_waits_leaves_the_castle_and_is_missed_there()
    {
        Play(InputRules.HeroSlot);
        Assert.Equal(0, Units);

        // The hero card is refused at the start of a battle and becomes playable within these 200
        // ticks.
        battle.Tick(200);
        battle.Simulator.GetPlayerResourceses()[0].Mana = 10;
        Play(InputRules.HeroSlot);
        var hero = battle.Simulator.EntityDataList.Single(unit => unit.TroopType == TroopType.Hero);
        var castle = battle.Simulator.GetCastle(0);
        // While the hero is out, the castle keeps his entity id and no longer counts him as
        // standing on it.
        Assert.Equal((false, hero.EntityId), (castle.isHeroStandOnCastle, castle.currentHeroUid));

        Play(InputRules.HeroSlot);
        Assert.Equal(1, Units);

        hero.SetHp(0);
        battle.Tick(3);
        Assert.True(castle.isHeroStandOnCastle);
        // The hero's death puts him back on the castle, but holds the castle under control and
        // starts the cooldown of his card.
        Assert.Equal(CharacterState.UnderControlled, castle.State);
        Assert.True(battle.Simulator.deckData[0].IsCooldown(SimulatorTools.cardIndexForHero));
    }

    [Fact]
    public void Retreating_units_walk_home_and_give_mana_back()
    {
        var summoned = battle.Place(1000, 0, 0, -1);
        var own = battle.Place(1001, 0, 0.5f, -1);
        battle.Tick();
        // Place brings units as summoned. Clearing the flag makes this one count as played from a
        // card, and only such a unit returns mana.
        own.isSummoned = false;
        // Goes through the packer both ways, so encoding and decoding are covered as well.
        battle.OnReciveData(DataPacker.CreateInputData(new UserInput(UserInputType.Retreat, 0))!);
        battle.Tick();
        Assert.Equal((CharacterState.Retreat, CharacterState.Retreat), (own.State, summoned.State));
        Assert.True(battle.Simulator.troopRetreatMonitors[0].isRetreating);

        for (var i = 0; i < 60 && Units > 0; i++)
        {
            battle.Simulator.GetPlayerResourceses()[0].Mana = 0;
            battle.Tick();
        }
        battle.Tick(2);
        Assert.Equal(0, Units);
        Assert.False(battle.Simulator.troopRetreatMonitors[0].isRetreating);
        Assert.True(own.GetRetreatMana() > 0 && summoned.GetRetreatMana() == 0);
    }

    [Fact]
    public void Nobody_waits_for_who_was_not_called()
    {
        var monitor = battle.Simulator.troopRetreatMonitors[0];
        // With no unit on the field there is nobody to call, and the retreat does not even begin.
        Call();
        Assert.False(monitor.isRetreating);

        battle.Place(1001, 0, 0.5f, -3);
        battle.Tick();
        battle.Simulator.GetPlayerResourceses()[0].Mana = 10;
        // These troops are only one tick old when the call comes. They are not called, so the
        // retreat ends once the 1001 unit is home, while all of them are still there after 40
        // ticks.
        Play(SlotOf(1000));
        Call();
        Assert.True(monitor.isRetreating);
        battle.Tick(40);
        Assert.False(monitor.isRetreating);
        Assert.Equal(TestBattle.PlainConfig.GetCardConfigData(1000)!.Count, Units);
    }

    [Fact]
    public void Geese_obey_from_their_first_moment()
    {
        // The plain config would replace the card's own script, and this test needs the script
        // that brings a whole flock.
        var battle = new TestBattle(config: TestBattle.GameConfig).Tick(5);
        battle.Place(1041, 0, 0, -1);
        battle.Tick(2);
        battle.OnReciveData([(int)UserInputType.Retreat]);
        battle.Tick();
        var flock = battle.Simulator.EntityDataList.FindAll(unit => unit.TroopType == TroopType.Troop);
        Assert.True(flock.Count > 1);
        Assert.All(flock, unit => Assert.Equal(CharacterState.Retreat, unit.State));
    }

    [Fact]
    public void An_order_under_a_stun_is_obeyed_later()
    {
        var unit = battle.Place(1000, 0, 0, -1);
        battle.Tick();
        unit.TakeEffect(new StunEffect(unit, 1));
        battle.OnReciveData([(int)UserInputType.Retreat]);
        battle.Tick();
        Assert.Equal(CharacterState.UnderControlled, unit.State);
        // The stun of 1 second lasts five ticks; one has passed, and six more leave room for the
        // waiting order to be carried out.
        battle.Tick(6);
        Assert.Equal(CharacterState.Retreat, unit.State);
    }

    [Fact]
    public void Surrender_gives_the_battle_away()
    {
        battle.OnReciveData([(int)UserInputType.Surrender]);
        battle.Tick();
        // The first integer of the final packet tells its type, here that team 0 lost.
        Assert.Equal(DataType.SnapZeroLose, DataPacker.GetTypeOfData(battle.LastSnapshot![0]));
    }

    private void Call()
    {
        battle.OnReciveData([(int)UserInputType.Retreat]);
        battle.Tick();
    }

    /// <summary>
    /// Turns a card id into a hand slot. The hand stores deck positions shifted by cardIndexDelta,
    /// and a card that is not in hand overwrites slot 0, so a test can play it without waiting for
    /// the draw.
    /// </summary>
    private int SlotOf(int cardId)
    {
        var index = battle.Simulator.deckData[0].cardDatas.FindIndex(card => card.cardId == cardId) + SimulatorTools.cardIndexDelta;
        if (!Hand.Contains(index))
            Hand[0] = index;
        return Hand.IndexOf(index);
    }

    /// <summary>
    /// Skips InputRules and hands the card to the simulator directly, so a refusal seen here comes
    /// from the simulation itself.
    /// </summary>
    private void Play(int slot)
    {
        battle.Simulator.OnGetUserInput(new DeployTroop(
            UserInputType.DeployCardInHand, 0, slot, 4, new Vector2(0, -2), battle.Simulator.FrameCount));
        battle.Tick();
    }
}
