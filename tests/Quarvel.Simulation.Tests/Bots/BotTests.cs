/*
 * Checks the bots from the nodes of their behaviour trees up to whole battles. The node tests tick
 * a tree by hand and compare the answers as a string of first letters. The battle tests build an
 * AIPlayer from a profile and let it play, either beside a TestBattle, where the test ticks the
 * battle and updates the bot itself, or inside a BattleHost that gets its bots with the plan.
 * Fixed random seeds go into the bots that fight.
 */
namespace Quarvel.Simulation.Tests;

public class BotTests
{
    /// <summary>
    /// Gives its answers in turn and starts over after the last. Ticks both picks the answer and
    /// tells how often the node was asked.
    /// </summary>
    private sealed class Step(params KestrelStatus[] answers) : TreeNode
    {
        public int Ticks;
        public override KestrelStatus Tick(float timeTick, AISimulatorContext context) => answers[Ticks++ % answers.Length];
    }

    [Fact]
    public void Composite_nodes_take_one_child_a_tick()
    {
        Step yes() => new(KestrelStatus.Success);
        Step no() => new(KestrelStatus.Failure);
        Assert.Equal("RRS", Run(new SequenceNode([yes(), yes(), yes()]), 3));
        // The first failure still answers Running because another child is left. After the last
        // one the selector stays at Failure and doesn't begin again with R.
        Assert.Equal("RFF", Run(new SelectorNode([no(), no()]), 3));
        // A failed turn counts like any other, so three failures make a success.
        Assert.Equal("RRS", Run(new RepeatNode(no(), 3), 3));
        // Ticks of 0.2 add up to 0.2, 0.4 and 0.6, and the third is the first beyond 0.5.
        Assert.Equal("RRS", Run(new WaitTimeNode(0.5f), 3));
        Assert.Equal("FSR", Run(new InverterNode(new Step(KestrelStatus.Success, KestrelStatus.Failure, KestrelStatus.Running)), 3));

        var late = new Step(KestrelStatus.Running);
        Assert.Equal("S", Run(new OneOfParallelNode([yes(), late]), 1));
        // The first child's success ends the tick before the second child gets its turn.
        Assert.Equal(0, late.Ticks);
    }

    [Fact]
    public void A_condition_changes_branches_only_when_it_is_asked_again()
    {
        var isNear = false;
        var node = new ConditionNode(_ => isNear, new Step(KestrelStatus.Success), new Step(KestrelStatus.Failure), 1);
        Assert.Equal("F", Run(node, 1));
        isNear = true;
        // The node was asked on its first tick and keeps that branch for an interval of 1, which
        // is five ticks of 0.2. The new value therefore shows only in the next check, which allows
        // either of two ticks since sums of 0.2f needn't meet 1 exactly.
        Assert.Equal("FFFF", Run(node, 4));
        Assert.Contains("S", Run(node, 2));
    }

    [Theory]
    [InlineData(AIBotId.AggressiveBot, 0), InlineData(AIBotId.AggressiveBot, 1), InlineData(AIBotId.AverageBot, 1)]
    public void A_bot_brings_cards_onto_its_own_half_and_wins_against_nobody(AIBotId id, int team)
    {
        var battle = new TestBattle(config: TestBattle.GameConfig);
        var bot = new AIPlayer(AISavedData.Load(id), TestBattle.GameConfig, id, battle, team, new CustomRandomService(5));
        bot.StartBattle(battle.Simulator);
        var known = new HashSet<int>();
        while (battle.EndedBattles == 0)
        {
            battle.Tick();
            bot.OnUpdate(BattleConfigs.FRAME_DELTATIME);
            // `known.Add` stands last, so the set holds nothing but the bot's own troops, and a
            // unit is checked once, when it is first seen. Later it may well have crossed the
            // middle. Team 1 has the side with positive Y, and one unit of length beyond the
            // middle is allowed.
            foreach (var unit in battle.Simulator.EntityDataList.Where(unit => unit.TeamId == team && unit.TroopType == TroopType.Troop && !unit.isSummoned && known.Add(unit.EntityId)))
                Assert.True(team == 1 ? unit.Position.Y > -1 : unit.Position.Y < 1, $"{unit.CardId} came at {unit.Position}");
        }
        Assert.True(known.Count > 0);
        // The result is told from team 0's side, so a win of team 1 reads as a loss of zero.
        Assert.Equal(team == 0 ? DataType.SnapZeroWin : DataType.SnapZeroLose, DataPacker.GetTypeOfData(battle.LastSnapshot![0]));
    }

    [Fact]
    public void Bots_send_out_every_hero()
    {
        const int battles = 10;
        var config = TestBattle.GameConfig;
        for (var hero = 0; hero <= 5; hero++)
        {
            // The bot's profile gets all eight cards. The deck in the battle plan has the hero
            // apart and takes the first six.
            int[] cards = [1007, 1001, 1000, 1003, 1042, 2001, hero, hero + 500];
            var sent = new HashSet<(int, int)>();
            for (var seed = 0; seed < battles; seed++)
            {
                var battle = new BattleHost(new BattlePlan(config, GameplayMode.BridgeOfDeath, 2000, Deck(), Deck()) { Bots = [Bot(0, seed), Bot(1, seed)], Seed = seed });
                // A pair of seed and team goes in once, however often the hero comes in that
                // battle. Ten battles with two bots give at most 20 pairs, and more than 10 are
                // demanded below.
                battle.Simulator.eventBus.Subscribe<SpawnTroopEvent>(card => _ = card.id == hero && sent.Add((seed, card.teamId)));
                while (battle.Outcome is null)
                    battle.Tick();
            }
            Assert.True(sent.Count > battles, $"Hero {hero} comes in {sent.Count} of {2 * battles} decks");

            DeckData Deck() => new(new CardData(hero, 9), [.. cards.Take(6).Select(card => new CardData(card, 9))]) { castleLevel = 9 };

            AIPlayer Bot(int team, int seed)
            {
                var profile = AISavedData.Load(AIBotId.AverageBot);
                profile.deck = config.aiPositionScoreSearchHelper.GetAIDeckData(cards);
                // Seeds 0 to 9 and two teams give the numbers 0 to 19, so no two bots of one hero
                // share their random sequence.
                return new(profile, config, AIBotId.AverageBot, new TestBattle(), team, new CustomRandomService(2 * seed + team));
            }
        }
    }

    [Fact]
    public void A_broken_profile_gives_a_bot_that_does_nothing()
    {
        var battle = new TestBattle(config: TestBattle.GameConfig);
        var profile = new AISavedData { deck = [new(1007, 10), new(1001, 10), new(1000, 10), new(0, 10)] };
        var bot = new AIPlayer(profile, TestBattle.GameConfig, AIBotId.TestBot1, battle);
        // The bad deck is reported as one error by the constructor, which doesn't throw. The calls
        // after it pass if they throw nothing either.
        Assert.Single(battle.Errors);
        battle.Errors.Clear();
        bot.StartBattle(battle.Simulator);
        bot.OnUpdate(0.2f);
        battle.Tick(5);
    }

    [Fact]
    public void Levels_follow_the_bots_purpose()
    {
        var user = TestBattle.Deck();
        var bot = new AIPlayer(AISavedData.Load(AIBotId.AggressiveBot), TestBattle.GameConfig, AIBotId.AggressiveBot, new TestBattle());
        Assert.All(bot.GetAIDeckData(AIDeckSetupType.HaveMinLevel, user, 2).cardDatas, card =>
            Assert.Equal(TestBattle.GameConfig.RarityToLevel(TestBattle.GameConfig.GetCardConfigData(card.cardId)!.RARITY), card.cardLevel));
        // Bots that should win get levels from 10 up and those that should lose get 8 at most, so
        // the two ranges never meet.
        Assert.All(bot.GetAIDeckData(AIDeckSetupType.ToWinUser, user, 2).cardDatas, card => Assert.InRange(card.cardLevel, 10, 13));
        Assert.All(bot.GetAIDeckData(AIDeckSetupType.ToLoseUser, user, 2).cardDatas, card => Assert.InRange(card.cardLevel, 1, 8));
    }

    /// <summary>
    /// Takes the first letter of each answer: R for Running, S for Success, F for Failure. The node
    /// keeps its state between calls, so a second Run goes on where the first stopped. The context
    /// is null, so nodes tested here must not touch it.
    /// </summary>
    private static string Run(TreeNode node, int ticks) =>
        string.Concat(Enumerable.Range(0, ticks).Select(_ => node.Tick(0.2f, null!).ToString()[0]));
}
