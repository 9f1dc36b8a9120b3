/*
 * Builds the message that stands for a player at a table and reads a deck back out of it. Describe
 * fills in the whole message from the player's record, Show copies from it what the opponent may
 * see, and Deck turns its hero, cards and level into the DeckData that both the score and
 * BattleHall.Open use.
 */
namespace Quarvel.Server;

/// A player as his opponent sees him, and what the table needs to know besides.
internal static class Fighter
{
    /// <summary>
    /// Show copies these codes and no others, so a field added to Describe stays hidden from the
    /// opponent until it is listed here.
    /// </summary>
    private static readonly ParameterCode[] Seen =
    [
        ParameterCode.UserId, ParameterCode.UserName, ParameterCode.Level, ParameterCode.Trophy, ParameterCode.HeroId, ParameterCode.HeroLevel, ParameterCode.Desks,
        ParameterCode.Country, ParameterCode.Gem, ParameterCode.Gold, ParameterCode.AvatarId, ParameterCode.SocialId,
    ];

    public static Message Describe(Player player, bool heroCooldown)
    {
        var record = player.Record;
        var deck = record.ActiveDeck!;
        var cards = deck.Datas.Select(id => new CardData(id, player.LevelOf(id))).ToList();
        // The streak and wins sent below come from this form, not from the record's own total of
        // wins.
        var form = Opponents.GetForm(record.Battles.Arena, record.Battles.Trophies, record.Battles.Step, record.Battles.LastResults);
        var fighter = new Message(EventCode.TableInfo)
        {
            [ParameterCode.UserId] = player.Id,
            [ParameterCode.UserName] = record.Name,
            [ParameterCode.Level] = record.Level,
            [ParameterCode.Trophy] = record.Battles.Trophies,
            [ParameterCode.HeroId] = (int)deck.HeroId,
            [ParameterCode.HeroLevel] = player.LevelOf(deck.HeroId),
            [ParameterCode.Desks] = RecordJson.Write(cards),
            [ParameterCode.Country] = record.Country,
            [ParameterCode.Gem] = record.Purse.GemsSpent,
            [ParameterCode.Gold] = record.Purse.GoldSpent,
            [ParameterCode.AvatarId] = record.AvatarId,
            [ParameterCode.SocialId] = record.SocialId,

            [ParameterCode.Param_1] = heroCooldown,
            [ParameterCode.Arena] = record.Battles.Arena,
            [ParameterCode.BattleWinStrikeCount] = form.WinStreak,
            [ParameterCode.BattleWinCount] = form.Wins,
            [ParameterCode.BattleCount] = record.Battles.Played.Sum(),
            [ParameterCode.RetreatCount] = record.Battles.Retreats,
            [ParameterCode.Friends] = Townsfolk.Numbers(record.Circle.Friends.Concat(record.Battles.Met)),
        };
        // Has to come last: Deck reads the hero, cards, level and cooldown back from the message
        // filled above.
        fighter[ParameterCode.UserScore] = player.Data.Rules.Scores.GetScore(record.Battles.LastResults, Deck(fighter), record.Battles.Trophies);
        return fighter;
    }

    /// What his opponent hears of him. Friends, streaks and scores are only for the table.
    public static Message Show(Message fighter)
    {
        var shown = new Message(EventCode.TableInfo);
        foreach (var code in Seen)
            shown[code] = fighter[code];
        return shown;
    }

    /// <summary>
    /// The cards are read anew from their JSON at each call, so BattleHall can add cards or level
    /// them all without changing the message.
    /// </summary>
    public static DeckData Deck(Message fighter) => new(
        new CardData(fighter.Int(ParameterCode.HeroId), fighter.Int(ParameterCode.HeroLevel)),
        RecordJson.Read<List<CardData>>(fighter.Text(ParameterCode.Desks))!)
    {
        // The player's level serves as the level of his castle.
        castleLevel = fighter.Int(ParameterCode.Level),
        HeroCooldownMode = fighter.Bool(ParameterCode.Param_1),
    };
}
