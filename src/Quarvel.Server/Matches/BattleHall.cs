using Microsoft.Extensions.Logging;

namespace Quarvel.Server;

/// Where the battles of this process take place.
internal sealed class BattleHall(GameData data, ServerOptions options, IGrainFactory grains, BattleStreams streams, BattleClock clock, BattleLog log, ILogger<BattleHall> reports)
{
    /// So long a player still sees the last picture by his stream.
    private static readonly TimeSpan Aftermath = TimeSpan.FromSeconds(5);

    /// Five seconds: a stream that opens late is no closed port.
    private const int PicturesOfClosedPort = 25;

    private int closedPortsTold;

    public SheetConfigManager Config => data.Config;
    public QuestRules Quests => data.Rules.Quests;
    public BattleStreams Streams => streams;
    public ILog Log => log;
    public bool IsForDevelopers => options.IsForDevelopers;
    public long Now => options.Milliseconds;

    /// Where the streams are; "" for wherever the player's line leads.
    public string Address { get; } = options.IsEverywhere ? "" : options.Address.ToString();

    /// A single fighter gets a bot, which always plays team 1.
    public Battle Open(string id, MatchKind kind, Message[] fighters)
    {
        var seats = fighters.Select(fighter => new Seat(fighter, grains.GetGrain<IAccount>(fighter.Text(ParameterCode.UserId)))).ToList();
        var decks = fighters.Select(Fighter.Deck).ToList();
        AIPlayer[] bots = [];
        if (seats.Count == 1)
        {
            var (bot, deck, fighter) = BotOpponent.For(data, fighters[0], decks[0], options.Clock.GetUtcNow().UtcDateTime, log);
            bots = [bot];
            decks.Add(deck);
            seats.Add(new(fighter, null));
        }
        else if (Random.Shared.Next(2) == 0)
        {
            seats.Reverse();
            decks.Reverse();
        }
        if (kind.Mode == GameplayMode.FogOfWar)
            AddCardOfFog(decks);
        if (!kind.IsRanked)
            Equalize(decks);

        var battle = new Battle(id, kind, [.. seats], [.. decks], bots, this);
        foreach (var seat in seats)
            if (seat.Account is not null)
                streams.Expect(seat);
        battle.Introduce();
        clock.Add(battle);
        return battle;
    }

    /// Many offices and hotels let no datagrams through. Their guests get the pictures over the line to the lobby.
    public void Show(Seat[] seats, int[] snapshot)
    {
        var picture = new Message(EventCode.Snapshot) { [ParameterCode.SnapShot] = snapshot };
        streams.Send(seats, picture);
        foreach (var seat in seats)
            if (!seat.HasStream && seat.Lobby is { } lobby)
                _ = Show(seat, lobby, picture);
    }

    /// When the server with his lobby has died, no more go there until he is back.
    private async Task Show(Seat seat, IPlayerLink lobby, Message picture)
    {
        await Task.Yield();
        try
        {
            var isThere = await lobby.Show(picture);
            if (isThere && !seat.HadStream && ++seat.PicturesByLobby == PicturesOfClosedPort && Interlocked.Exchange(ref closedPortsTold, 1) == 0)
                reports.LogWarning("{Id} sees his battle over the TCP line, for no datagrams from him reach UDP port {Port}. When nobody's do, open it, and check --address. This is said once", seat.UserId, streams.Port);
        }
        catch (Exception)
        {
            if (lobby.Equals(seat.Lobby))
                seat.Lobby = null;
        }
    }

    public void Close(Battle battle) => Task.Delay(Aftermath).ContinueWith(_ =>
    {
        foreach (var seat in battle.Seats)
            if (seat.Account is not null)
                streams.Forget(seat);
    }, TaskScheduler.Default);

    /// Where nothing is at stake, all cards and castles are equally strong.
    private static void Equalize(List<DeckData> decks)
    {
        foreach (var deck in decks)
        {
            foreach (var card in deck.cardDatas.Append(deck.heroData!))
                card.cardLevel = BattleConfigs.FullLevel;
            deck.castleLevel = BattleConfigs.FullLevel;
        }
    }

    /// In the fog everybody may play the season's card. Games take the last one for it.
    private void AddCardOfFog(List<DeckData> decks)
    {
        var season = Season.At(options.Clock.GetUtcNow().UtcDateTime);
        if (data.Config.GetCardConfigData(data.Rules.CasualModes.GetChallengeCardID(season, GameplayMode.FogOfWar)) is not { } card)
            return;
        foreach (var deck in decks)
        {
            var own = deck.GetCardData(card.Id);
            deck.cardDatas.RemoveAll(known => known == own);
            deck.AddCard(own ?? new(card.Id, data.Rules.Upgrades.GetLentLevel(card.Id, deck.castleLevel)));
        }
    }
}
