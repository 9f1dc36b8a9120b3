using System.Globalization;

namespace Quarvel.Server;

/// People who live on the server: opponents when nobody else is there, and company on the leaderboard.
internal sealed record Townsfolk(int Number, string Name, string Country, int AvatarId, int BestTrophies)
{
    private const string Family = "folk-";
    private const int Neighbours = 4, DailyLuck = 30, OtherLevel = 50, OtherHero = 20;
    private const int HoursAsleep = 8, ShortestThought = 20, LongestThought = 90, DaysBetweenBadOnes = 4;

    /// One a line: name, country, avatar, and the trophies with which he ends a good season.
    public static IReadOnlyList<Townsfolk> All { get; } =
        [.. File.ReadLines(Path.Combine(GameFiles.Root, "players", "Townsfolk.txt")).Select((line, number) => Read(line, number))];

    public string UserId { get; } = Family + Number.ToString("000", CultureInfo.InvariantCulture);

    /// He has one like everybody, and always the same.
    public string ShortName { get; } = string.Concat(Enumerable.Range(0, Alias.Length).Select(place => Alias.Letters[(int)((uint)(Number + 1) * 2654435761 >> place * 5 & 31)]));

    public static Townsfolk? Find(string userId) =>
        userId.StartsWith(Family, StringComparison.Ordinal) ? All.FirstOrDefault(person => person.UserId == userId) : null;

    /// Of those whom a player must not meet by chance.
    public static int[] Numbers(IEnumerable<string> userIds) => [.. userIds.Select(Find).OfType<Townsfolk>().Select(person => person.Number)];

    /// Somebody who isn't asleep, with about as many trophies, and if possible the hall and the hero of that deck.
    public static Townsfolk Like(int trophies, DeckData deck, int[] known, DateTime time, GameData data)
    {
        return All.Where(person => !known.Contains(person.Number) && person.IsAwake(time)).OrderBy(Distance).ElementAt(Random.Shared.Next(Neighbours));

        int Distance(Townsfolk person)
        {
            var row = person.Row(time, data);
            return Math.Abs(row.Trophy - trophies) + OtherLevel * Math.Abs(row.Level - deck.castleLevel) + (person.CardIds(data).Contains(deck.heroData!.cardId) ? 0 : OtherHero);
        }
    }

    /// A new season takes trophies from him as from everybody. The days bring them back, with more luck or less.
    public int TrophiesAt(DateTime time, SeasonRules rules)
    {
        var season = Season.At(time);
        var atStart = rules.GetTrophiesInNewSeason(TrophiesAtEnd(season - 1));
        var won = (TrophiesAtEnd(season) - atStart) * (time.Date - Season.Start(season)) / Season.Length;
        var luck = (Number * 7919L + (long)(time.Date - DateTime.UnixEpoch).TotalDays * 104729) % (2 * DailyLuck + 1) - DailyLuck;
        return Math.Max(atStart + (int)won + (int)luck, 0);
    }

    /// In a bad season up to a quarter of his best is missing, so that not always the same one is champion.
    private int TrophiesAtEnd(int season)
    {
        var luck = (uint)(Number * 100 + season + 1) * 2654435761;
        luck = (luck ^ luck >> 15) * 2654435761 >> 24;
        return BestTrophies - BestTrophies * (int)luck / 1024;
    }

    /// Each goes to bed at an hour of his own: somebody is always up.
    public bool IsAwake(DateTime time) => (time.Hour + Number * 7) % 24 >= HoursAsleep;

    public Presence PresenceAt(DateTime time) => IsAwake(time) ? Presence.Online : Presence.Offline;

    /// When he has thought about a request, and slept over it if it is late.
    public DateTime AnswersAt(DateTime asked)
    {
        var time = asked.AddSeconds(ShortestThought + Number * 31 % (LongestThought - ShortestThought));
        while (!IsAwake(time))
            time = time.AddHours(1);
        return time;
    }

    /// On bad days he wants no friends.
    public bool LikesPeople(DateTime day) => ((int)(day - DateTime.UnixEpoch).TotalDays + Number) % DaysBetweenBadOnes != 0;

    /// What he says to the letters that players write each other.
    public Message Answer(Message letter, GameData data, DateTime time)
    {
        switch (letter.Operation)
        {
            case OperationsCode.UserInfo:
                return Profile(data, time);
            case OperationsCode.ListFriends:
                var row = Row(time, data);
                row.Status = (int)PresenceAt(time);
                return new(letter.Operation) { [ParameterCode.Friends] = RecordJson.Write(row) };
            case OperationsCode.Challenge when !IsAwake(time):
                return Message.Refusal(ErrorCode.ChallengeOffline, Name + " sleeps");
            default:
                return new(letter.Operation);
        }
    }

    public LeaderBoardDataItem Row(DateTime time, GameData data)
    {
        var arena = data.Rules.Trophies.GetArena(BestTrophies);
        // A hall as others have who stand where he mostly does.
        var halls = Levels(data, data.Rules.Trophies.GetArena(BestTrophies * 3 / 4)).Castlelevel;
        return new()
        {
            UserId = UserId,
            Name = Name,
            Level = halls[Number % halls.Length],
            Arena = arena,
            Trophy = TrophiesAt(time, data.Rules.Seasons),
            Country = Country,
            AvatarId = AvatarId,
            Rank = -1,
        };
    }

    public Message Profile(GameData data, DateTime time)
    {
        var row = Row(time, data);
        var (hero, cards) = Deck(data, row.Arena);
        return new(OperationsCode.UserInfo)
        {
            [ParameterCode.UserId] = UserId,
            [ParameterCode.SocialId] = "",
            [ParameterCode.FakeId] = ShortName,
            [ParameterCode.UserName] = Name,
            [ParameterCode.AvatarId] = AvatarId,
            [ParameterCode.Exp] = data.Sheets.Get<CastleLevelConfig>().dataArray[row.Level - 1].Expfornextlv * (Number * 37 % 100) / 100,
            [ParameterCode.Level] = row.Level,
            [ParameterCode.Country] = Country,
            [ParameterCode.MaxTrophy] = Math.Max(BestTrophies, row.Trophy),
            [ParameterCode.Trophy] = row.Trophy,
            // Every second battle is won, and brings 30.
            [ParameterCode.BattleWinCount] = BestTrophies / 10,
            [ParameterCode.Arena] = row.Arena,
            [ParameterCode.Cards] = data.Config.GetCardConfigDatas().Count(card => card.Isenableingame && card.Unlockatarena <= row.Arena),
            [ParameterCode.Desks] = RecordJson.Write(new Desk
            {
                HeroId = (short)hero.CardId,
                Datas = [.. cards.Select(card => (int)card.CardId)],
                Active = true,
                CardsData = RecordJson.Write(cards.Prepend(hero)),
            }),
        };
    }

    /// Always the same ones, out of the decks that bots play in his arena.
    public int[] CardIds(GameData data)
    {
        var arena = data.Rules.Trophies.GetArena(BestTrophies);
        var decks = Array.FindAll(data.Config.GetAIDeckConfigDatas(), deck => deck.Minarena <= arena);
        return decks[Number % decks.Length].Cardidlist;
    }

    private (InventoryCard Hero, List<InventoryCard> Cards) Deck(GameData data, int arena)
    {
        var ids = CardIds(data);
        var cards = ids.Where(id => data.Config.GetCardConfigData(id) is { RARITY: not Rarity.Hero }).Take(data.Constants.Defaultcardids.Length);
        return (Card(ids.FirstOrDefault(id => data.Config.GetCardConfigData(id) is { RARITY: Rarity.Hero })), [.. cards.Select(Card)]);

        InventoryCard Card(int id)
        {
            var levels = Levels(data, arena);
            var ofRarity = data.Config.GetCardConfigData(id)!.RARITY switch
            {
                Rarity.Common => levels.Commonlevel,
                Rarity.Rare => levels.Rarelevel,
                Rarity.Legendary => levels.Legendlevel,
                _ => levels.Epiclevel,
            };
            return new((short)id, (byte)ofRarity[ofRarity.Length / 2], 0);
        }
    }

    /// What is usual in an arena.
    private static AIDefaultByArenaConfigData Levels(GameData data, int arena) => Array.Find(data.Config.GetAIDefaultByArenaConfigDatas(), row => row.Arena == arena)!;

    private static Townsfolk Read(string line, int number) => line.Split(' ') is [var name, var country, var avatar, var trophies]
        ? new(number, name, country, int.Parse(avatar, CultureInfo.InvariantCulture), int.Parse(trophies, CultureInfo.InvariantCulture))
        : throw new FormatException("Not a person: " + line);
}
