/*
 * Holds the sets of chat cases and draws one for a bot. The table keeps functions instead of
 * arrays, so each draw builds new cases: BotChatModule runs cooldowns on them, and two bots must
 * not share those.
 */
using static Quarvel.Simulation.BotChatEventType;
using static Quarvel.Simulation.EmojiEnum;

namespace Quarvel.Simulation;

/// The ways in which bots talk; some never do.
public static class BotChatPersonalities
{
    /// <summary>
    /// Draws beyond the table that give a silent bot: with 7 sets, 4 draws in 11.
    /// </summary>
    private const int SilentOnes = 4;

    /// <summary>
    /// AddChat picks an emoji by its place, so one listed twice has two chances: angry fills 2 of 4
    /// places in the third set.
    /// </summary>
    private static readonly Func<BotChatCaseDescription[]>[] All =
    [
        () =>
        [
            new(OnStartGame, 0.6f, 1.5f, 1000, hello, victory),
            new(OnBotEntityDie, 0.6f, 0.5f, 45, cry, angry, oops),
            new(OnBotDeployUnit, 0.6f, 1, 55, victory, oops, hello),
        ],
        () =>
        [
            new(OnBotCastleLoseHp, 0.7f, 1, 45, cry, angry, oops),
            new(OnUserCastleLoseHp, 0.7f, 1, 42, victory, lol, yeah),
            new(OnUserEntityDie, 0.75f, 0, 50, victory, lol, yeah),
        ],
        () =>
        [
            new(OnBotDeployUnit, 0.8f, 0.6f, 45, devious, victory, oops),
            new(OnBotEntityDie, 0.8f, 0, 40, cry, angry, oops, angry),
        ],
        () => [new(OnStartGame, 1, 1.5f, 1000, hello, victory, cry, cry, yeah)],
        () =>
        [
            new(OnStartGame, 0.5f, 1.5f, 1000, hello, victory),
            new(OnBotCastleLoseHp, 0.9f, 1, 35, cry, angry, oops),
            new(OnUserEntityDie, 0.9f, 1, 45, victory, lol, yeah),
            new(OnBotDeployUnit, 0.4f, 1, 75, victory, oops, hello),
        ],
        () => [new(OnUserCastleLoseHp, 0.7f, 2, 75, lol, yeah)],
        () => [new(OnStartGame, 0.6f, 15.5f, 1000, cry)],
    ];

    public static BotChatCaseDescription[] GetRandomChatBot(IRandomService rng)
    {
        // The upper bound is exclusive: 0 to 6 pick a set, 7 to 10 give an empty one.
        var draw = rng.GetInt(0, All.Length + SilentOnes);
        return draw < All.Length ? All[draw]() : [];
    }
}
