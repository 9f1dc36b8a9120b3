using System.Globalization;

namespace Quarvel.Server;

/// People who live on the server: opponents when nobody else is there, and company on the leaderboard.
internal sealed record Townsfolk(int Number, string Name, string Country, int AvatarId, int BestTrophies)
{
    private const string Family = "folk-";
    private const int Neighbours = 4, Turns = 6, DailyLuck = 30, SameStreet = 500;
    private const int HoursAsleep = 8, ShortestThought = 20, LongestThought = 90, DaysBetweenBadOnes = 4;

    /// One a line: name, country, avatar, and the trophies with which he ends a good season.
    public static IReadOnlyList<Townsfolk> All { get; } =
        [.. File.ReadLines(Path.Combine(GameFiles.Root, "players", "Townsfolk.txt")).Select((line, number) => Read(line, number))];

    public string UserId { get; } = Family + Number.ToString("000", CultureInfo.InvariantCulture);

    /// He has one like everybody, and always the same.
    public string ShortName { get; } = string.Concat(Enumerable.Range(0, Alias.Length).Select(place => Alias.Letters[(int)((uint)(Number + 1) * 2654435761 >> place * 5 & 31)]));

    public static Townsfolk? Find(string userId) =>
        userId.StartsWith(Family, StringComparison.Ordinal) ? All.FirstOrDefault(person => person.UserId == userId) : null;

    /// Somebody with about as many trophies, who isn't asleep, and if possible the hero of his book. Each has his turn in every sixth battle, so nobody from the last five comes again.
    public static Townsfolk Like(int trophies, int hero, int battle, DateTime time, GameData data)
    {
        var awake = All.Where(person => person.Number % Turns == battle % Turns && person.IsAwake(time)).OrderBy(Distance).ToList();
        var known = awake.FindAll(person => Distance(person) < SameStreet && person.CardIds(data).Contains(hero));
        return known.Count > 0 ? known[Random.Shared.Next(Math.Min(Neighbours, known.Count))] : awake[Random.Shared.Next(Neighbours)];

        int Distance(Townsfolk person) => Math.Abs(person.TrophiesAt(time, data.Rules.Seasons) - trophies);
    }

    /// A new season takes trophies from him as from everybody. The days bring them back, with more luck or less.
    public int TrophiesAt(DateTime time, SeasonRules rules)
    {
        var season = Season.At(time);
        var atStart = rules.GetTrophiesInNewSeason(TrophiesAtEnd(season - 1));
        var won = (TrophiesAtEnd(season) - atStart) * (time.Date - Season.Start(season)) / Season.Length;
        var luck = (Number * 7919 + (int)(time.Date - DateTime.UnixEpoch).TotalDays * 104729) % (2 * DailyLuck + 1) - DailyLuck;
        return Math.Max(atStart + (int)won + luck, 0);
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
                var row = Row(time, data.Rules);
                row.Status = (int)PresenceAt(time);
                return new(letter.Operation) { [ParameterCode.Friends] = RecordJson.Write(row) };
            case OperationsCode.Challenge when !IsAwake(time):
                return Message.Refusal(ErrorCode.ChallengeOffline, Name + " sleeps");
            default:
                return new(letter.Operation);
        }
    }

    public LeaderBoardDataItem Row(DateTime time, GameRules rules)
    {
        var arena = rules.Trophies.GetArena(BestTrophies);
        return new()
        {
            UserId = UserId,
            Name = Name,
            Level = arena + 1,
            Arena = arena,
            Trophy = TrophiesAt(time, rules.Seasons),
            Country = Country,
            AvatarId = AvatarId,
            Rank = -1,
        };
    }

    public Message Profile(GameData data, DateTime time)
    {
        var row = Row(time, data.Rules);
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
            var levels = Array.Find(data.Config.GetAIDefaultByArenaConfigDatas(), row => row.Arena == arena)!;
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

    private static Townsfolk Read(string line, int number) => line.Split(' ') is [var name, var country, var avatar, var trophies]
        ? new(number, name, country, int.Parse(avatar, CultureInfo.InvariantCulture), int.Parse(trophies, CultureInfo.InvariantCulture))
        : throw new FormatException("Not a person: " + line);
}
