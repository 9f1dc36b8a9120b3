namespace Quarvel.Server;

internal static class BotOpponent
{
    /// A bot that suits the player, with its deck and the townsman who plays it. Whoever has challenged a neighbour meets him, and the cards in his book.
    public static (AIPlayer Bot, DeckData Deck, Message Fighter) For(GameData data, Message player, DeckData playerDeck, DateTime now, ILog log)
    {
        var arena = player.Int(ParameterCode.Arena);
        var trophies = player.Int(ParameterCode.Trophy);
        var friend = player.Has(ParameterCode.ChallengeInfo) ? Townsfolk.Find(player.Text(ParameterCode.ChallengeInfo)) : null;
        var (bot, deck) = data.Rules.Opponents.ChooseBot(
            log, playerDeck, arena, trophies, player.Int(ParameterCode.BattleWinCount), player.Int(ParameterCode.BattleWinStrikeCount), friend?.CardIds(data));
        var person = friend ?? Townsfolk.Like(trophies, deck, player.Ints(ParameterCode.Friends), now, data);
        // What his page says of him is true here too.
        var row = person.Row(now, data);
        deck.castleLevel = row.Level;
        return (bot, deck, new Message(EventCode.TableInfo)
        {
            [ParameterCode.UserId] = person.UserId,
            [ParameterCode.UserName] = person.Name,
            [ParameterCode.Level] = row.Level,
            [ParameterCode.Trophy] = row.Trophy,
            [ParameterCode.HeroId] = deck.heroData!.cardId,
            [ParameterCode.HeroLevel] = deck.heroData.cardLevel,
            [ParameterCode.Desks] = RecordJson.Write(deck.cardDatas),
            [ParameterCode.Country] = person.Country,
            [ParameterCode.Gem] = 0,
            [ParameterCode.Gold] = 0,
            [ParameterCode.AvatarId] = person.AvatarId,
            [ParameterCode.SocialId] = "",

            [ParameterCode.Arena] = arena,
            [ParameterCode.UserScore] = player.Float(ParameterCode.UserScore),
            [ParameterCode.BattleCount] = player.Int(ParameterCode.BattleCount),
            [ParameterCode.RetreatCount] = player.Int(ParameterCode.RetreatCount),
        });
    }
}
