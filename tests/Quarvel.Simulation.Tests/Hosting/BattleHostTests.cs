/*
 * Runs whole battles through BattleHost, without a network, and checks how they go on, end and
 * fall silent. Plan describes a battle with a fixed seed, Bot adds computer players to it, and
 * each Tick moves it on by one frame until Outcome is set. Players stands in for the connected
 * clients and records what the host sends, so tests can count messages and emojis after the end as
 * well as before it.
 */
namespace Quarvel.Simulation.Tests;

public class BattleHostTests
{
    private static readonly int[] Cards = [1007, 1005, 1002, 1001, 2001, 1019];

    private sealed class Players : DataTransfer
    {
        public readonly List<DataType> Heard = [];
        /// <summary>
        /// Only the kind of each message is kept, read from its first integer. Ordinary and
        /// game-over messages share one list, so their order can be checked.
        /// </summary>
        public void SendData(int[] data) => Heard.Add(DataPacker.GetTypeOfData(data[0]));
        public void SendDataGameover(int[] data) => Heard.Add(DataPacker.GetTypeOfData(data[0]));
        public void OnReciveData(int[] data) { }
        public void OnEndGame() { }
        public int Emojis { get; private set; }
        public void SendChat(int idChat, int teamId) => Emojis++;
    }

    [Theory]
    [InlineData(AIBotId.ThorDefBuilding)]
    [InlineData(AIBotId.AggressiveBot)]
    public void Bots_play_on_until_the_end(AIBotId id)
    {
        for (var seed = 1; seed <= 15; seed++)
        {
            var battle = new BattleHost(Plan(seed) with { Bots = [Bot(id, 0, seed), Bot(id, 1, -seed)] });
            // Counts, for each team, the frames in a row with full mana. Spending any sets the
            // count back to 0, so only a bot that has stopped playing reaches the limit of 30
            // seconds.
            int[] fullSince = [0, 0];
            while (battle.Outcome is null)
            {
                battle.Tick();
                for (var team = 0; team < 2; team++)
                {
                    var isFull = battle.Simulator.GetPlayerResourceses()[team].Mana >= battle.Simulator.curManaOutputProfile.maxMana;
                    fullSince[team] = isFull ? fullSince[team] + 1 : 0;
                    Assert.True(fullSince[team] < 30 * BattleConfigs.SERVER_FPS, $"Team {team} stopped in frame {battle.Simulator.FrameCount} of battle {seed}");
                }
            }
        }
    }

    [Fact]
    public void A_bot_finishes_what_he_was_about_to_say_and_falls_silent()
    {
        // Adds up what is said after the end over all fifteen battles. Without the last assertion
        // the test would also pass if no bot ever had anything left to say.
        var last = 0;
        for (var seed = 1; seed <= 15; seed++)
        {
            var players = new Players();
            var battle = new BattleHost(Plan(seed) with { Bots = [Bot(AIBotId.AggressiveBot, 0, seed), Bot(AIBotId.AggressiveBot, 1, -seed)] }, players);
            while (battle.Outcome is null)
                battle.Tick();
            var before = players.Emojis;
            // The host has to be ticked on after the outcome, because pending emojis are only sent
            // from Tick.
            while (battle.IsTalking)
                battle.Tick();
            last += players.Emojis - before;
            before = players.Emojis;
            for (var i = 0; i < 60 * BattleConfigs.SERVER_FPS; i++)
                battle.Tick();
            Assert.Equal(before, players.Emojis);
        }
        Assert.NotEqual(0, last);
    }

    [Fact]
    public void A_battle_whose_time_is_over_ends_as_a_draw()
    {
        var players = new Players();
        var battle = new BattleHost(Plan(1), players);
        for (var i = 0; i < BattleConfigs.MAX_GAME_FRAME + 10; i++)
        {
            // Both castles are restored before each tick, so that neither falls and only the clock
            // can end the battle.
            battle.Simulator.GetCastle(0).SetHp(1000);
            battle.Simulator.GetCastle(1).SetHp(1000);
            battle.Tick();
        }
        Assert.Null(battle.Outcome!.WinnerTeam);
        // The loop runs ten ticks too long, yet the count equals MAX_GAME_FRAME: one message a
        // frame, the last of them the draw, and nothing afterwards.
        Assert.Equal((BattleConfigs.MAX_GAME_FRAME, DataType.SnapDraw), (players.Heard.Count, players.Heard[^1]));
        Assert.Single(players.Heard, type => type != DataType.SnapIngame);
    }

    [Fact]
    public void A_heros_skill_is_no_building_and_no_troop_for_quests()
    {
        var battle = new BattleHost(Plan(1));
        var statistics = new GamePlayStatisticModule(battle.Simulator, SilentLog.Instance);
        for (var skill = 500; skill < 506; skill++)
            battle.Simulator.SpawnTroop(0, skill, battle.Simulator.GetFreeUid(0, 1, false)![0], new(0, -2), 0, false, false, false);
        // The two counts are added, which is enough as long as neither can be negative; the next
        // line shows that the six spawns, 500 to 505, were counted at all.
        Assert.Equal(0, statistics.GetNumberTroopSpawnedByTroopType(0, TroopType.Tower) + statistics.GetNumberTroopSpawnedByTroopType(0, TroopType.Troop));
        Assert.Equal(6, statistics.GetNumberTroopSpawnedByTroopType(0, TroopType.HeroSkill));
    }

    /// <summary>
    /// Deck is called twice so that the teams share no DeckData.
    /// </summary>
    private static BattlePlan Plan(int seed) => new(TestBattle.GameConfig, GameplayMode.BridgeOfDeath, 2000, Deck(), Deck()) { Seed = seed };

    private static DeckData Deck() => new(new CardData(0, 9), [.. Cards.Select(card => new CardData(card, 9))]) { castleLevel = 9 };

    private static AIPlayer Bot(AIBotId id, int team, int seed) =>
        new(AISavedData.Load(id), TestBattle.GameConfig, id, SilentLog.Instance, team, new CustomRandomService(seed));
}
