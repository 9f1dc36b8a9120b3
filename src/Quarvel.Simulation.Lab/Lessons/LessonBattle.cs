using Quarvel.Rules;

namespace Quarvel.Simulation.Lab;

/// Who sits at the blue hall.
public enum Learner
{
    /// A random card every 3 to 8 s, anywhere.
    Beginner,

    /// The same every 9 to 20 s.
    Slow,

    /// A random card near a bridge as soon as he can pay one.
    Hasty,

    /// Whatever he can pay, before his own hall, as scripts play.
    Defender,

    /// The strong bot with the cards that everybody begins with.
    Experienced,
}

/// What a battle of the first hour is like.
public sealed record Lesson(string Name, AIBotId Trainer, int Hall, int[] FirstCards, bool HasSteps = false);

public sealed record LessonResult(bool? IsWon, float Seconds, Pupil? Pupil, List<string> Errors);

/// One battle of the first hour, with the rules, sheets and first cards of the game.
public sealed class LessonBattle : ILog
{
    private const int HeroLevel = 6, FirstSkill = 500, Baker = 1007;

    private readonly List<string> errors = [];

    public LessonResult Play(Lesson lesson, Learner learner, int hero, int seed)
    {
        var config = new LessonConfig(lesson);
        var cards = config.GetConstantsConfigData().Defaultcardids;
        var deck = new DeckData(new CardData(hero, HeroLevel), [.. cards.Select(card => new CardData(card, config.RarityToLevel(config.GetCardConfigData(card)!.RARITY)))]);
        // Zen's pack makes him stronger.
        if (lesson.Hall > 1) deck.GetCardData(Baker)!.cardLevel++;
        var trainer = Seat(lesson.Trainer, 1, AISavedData.Load(lesson.Trainer));
        List<AIPlayer> bots = [trainer];
        if (learner == Learner.Experienced)
        {
            var profile = AISavedData.Load(AIBotId.AggressiveBot);
            profile.deck = config.aiPositionScoreSearchHelper.GetAIDeckData([.. cards, hero, hero + FirstSkill]);
            bots.Add(Seat(AIBotId.AggressiveBot, 0, profile));
        }
        var battle = new BattleHost(new(config, GameplayMode.BridgeOfDeath, BattleMaps.Of(GameplayMode.BridgeOfDeath), deck, trainer.GetAIDeckData(AIDeckSetupType.HaveMinLevel, deck, 1)) { Bots = [.. bots], Seed = seed, Log = this });
        FirstHand.Deal(battle.Simulator.deckData[0], lesson.FirstCards);

        var random = new Random(seed);
        var player = Hand.Of(learner, battle.Simulator, random);
        var pupil = lesson.HasSteps && player is not null ? new Pupil(battle.Simulator, random, player) : null;
        while (battle.Outcome is null)
        {
            battle.Tick();
            (pupil ?? player)?.Tick(battle.Simulator.GetBattleTimeElapsedInSecond());
        }
        return new(battle.Outcome.WinnerTeam is { } winner ? winner == 0 : null, battle.Outcome.Frames * BattleConfigs.FRAME_DELTATIME, pupil, errors);

        AIPlayer Seat(AIBotId id, int team, AISavedData profile) => new(profile, config, id, this, team, new CustomRandomService(2 * seed + team));
    }

    public bool IsDebugOn => false;
    public void LogDebug(string text) { }
    public void LogError(string text) => errors.Add(text);
    public void LogFormat(string format, params object[] args) { }

    /// The trainer's hall is weak at first, and the first two battles begin with a full lamp.
    private sealed class LessonConfig(Lesson lesson) : SheetConfigManager
    {
        private static readonly float[] Halls = [0.35f, 0.4f, 0.5f];

        public override float GetCastleHpScaleValue(int teamId) => teamId == 1 ? Halls[lesson.Hall - 1] : 1;
        public override int GetDefaultManaValue() => lesson.Hall <= 2 ? manaOutputProfiles[0].maxMana : base.GetDefaultManaValue();
        public override bool IsDoingTutorial() => true;
    }
}
