namespace Quarvel.Server;

/// A battle from the call to the table until both accounts know its result.
/// The clock ticks it; requests come from other threads meanwhile.
internal sealed class Battle : DataTransfer
{
    /// Intros play before the first frame. A slow computer may load for long, but nobody who is ready waits for it that long.
    private static readonly TimeSpan Intro = TimeSpan.FromSeconds(1.6), LongestLoading = TimeSpan.FromSeconds(60), LongestWait = TimeSpan.FromSeconds(18), EmojiPause = TimeSpan.FromSeconds(1);

    private readonly Lock door = new();
    private readonly string id;
    private readonly MatchKind kind;
    private readonly Seat[] seats;
    private readonly DeckData[] decks;
    private readonly BattleHall hall;
    private readonly long opened;
    private readonly Dictionary<int, int>[] cardsPlayed = [[], []];
    private readonly int[] retreats = [0, 0];
    private AIPlayer[] bots;
    private BattleHost? host;
    private GamePlayStatisticModule? statistics;
    private long firstFrame;
    private long? waitingSince;

    public Battle(string id, MatchKind kind, Seat[] seats, DeckData[] decks, AIPlayer[] bots, BattleHall hall)
    {
        (this.id, this.kind, this.seats, this.decks, this.bots, this.hall, opened) = (id, kind, seats, decks, bots, hall, hall.Now);
    }

    public bool IsOver { get; private set; }

    /// And all accounts know how it ended.
    public bool IsSettled => IsOver && Array.TrueForAll(seats, seat => seat.IsDone);

    public IReadOnlyList<Seat> Seats => seats;

    /// Calls the players into the battle.
    public void Introduce()
    {
        for (var team = 0; team < seats.Length; team++)
            Push(team, Introduce(team));
    }

    public bool Knows(string userId) => Array.Exists(seats, seat => seat.UserId == userId && !seat.IsDone);

    public bool Ready(string userId, IPlayerLink link)
    {
        if (Array.Find(seats, seat => seat.UserId == userId && !seat.IsDone) is not { } seat)
            return false;
        (seat.Lobby, seat.IsReady) = (link, true);
        return true;
    }

    /// He looks no more.
    public void Hide(IPlayerLink link)
    {
        foreach (var seat in seats)
            if (link.Equals(seat.Lobby))
                seat.Lobby = null;
    }

    public void Play(string userId, int[] input)
    {
        if (Find(userId) is not { } team || host is not { } running)
            return;
        // Labs and tests end their battles so.
        if (hall.IsForDevelopers && DataPacker.DecocdeInputData(input) is { InputType: UserInputType.Surrender } end && end.TeamId == team)
            running.Simulator.OnGetUserInput(end);
        else
            running.Receive(team, input);
    }

    public void Chat(string userId, int emoji)
    {
        if (Find(userId) is not { } team || emoji is < 0 or > 7)
            return;
        lock (door)
        {
            if (hall.Now - seats[team].LastEmoji < EmojiPause.TotalMilliseconds)
                return;
            seats[team].LastEmoji = hall.Now;
        }
        ((DataTransfer)this).SendChat(emoji, team);
    }

    public Message[] Return(string userId)
    {
        if (IsOver || Find(userId) is not { } team)
            return [];
        hall.Streams.Expect(seats[team]);
        return [.. Introduce(team), new Message(OperationsCode.Reconnect)];
    }

    /// Every 0.2 seconds.
    public void Tick()
    {
        var now = hall.Now;
        if (IsOver)
            return;
        if (host is null)
        {
            // Not earlier: whoever came last hears first that he is ready.
            if (seats.All(seat => seat.IsReady))
                Start();
            else if (now - opened > LongestLoading.TotalMilliseconds || now - waitingSince > LongestWait.TotalMilliseconds)
                Cancel();
            else if (seats.Any(seat => seat.Account is not null && seat.IsReady))
                waitingSince ??= now;
            return;
        }
        if (now < firstFrame)
            return;
        host.Tick();
        if (host.Outcome is { } outcome)
            End(outcome);
    }

    /// It counts for nobody. The players' accounts find out as if the server had died.
    public void BreakOff()
    {
        IsOver = true;
        foreach (var seat in seats)
            seat.IsDone = true;
        Clear();
    }

    void DataTransfer.SendData(int[] data) => hall.Show(seats, data);

    void DataTransfer.SendChat(int idChat, int teamId)
    {
        var chat = new Message(OperationsCode.ChatInGame) { [ParameterCode.IdChat] = idChat, [ParameterCode.TeamId] = teamId, [ParameterCode.TableId] = id };
        for (var team = 0; team < seats.Length; team++)
            Push(team, chat);
    }

    void DataTransfer.SendDataGameover(int[] data)
    {
    }

    void DataTransfer.OnEndGame()
    {
    }

    void DataTransfer.OnReciveData(int[] data)
    {
    }

    private int? Find(string userId)
    {
        var team = Array.FindIndex(seats, seat => seat.Account is not null && seat.UserId == userId);
        return team < 0 ? null : team;
    }

    /// What a player hears first: his own cards as the server has them, and his opponent.
    private Message[] Introduce(int team)
    {
        var opponent = seats[1 - team];
        return
        [
            new(EventCode.Matching)
            {
                [ParameterCode.TableId] = id,
                [ParameterCode.FOW] = kind.HasFog,
                [ParameterCode.GameMode] = kind.Mode,
                [ParameterCode.IsChallenge] = kind.IsFriendly,
                [ParameterCode.Param_2] = kind.IsRanked ? 0 : 1,
                [ParameterCode.IsBot] = opponent.Account is null,
                [ParameterCode.TeamId] = (byte)team,
                [ParameterCode.MapIndex] = kind.Map,
                [ParameterCode.GameServerIP] = hall.Address,
                [ParameterCode.TokenId] = seats[team].StreamKey,
                [ParameterCode.UserScore] = opponent.Fighter.Float(ParameterCode.UserScore),
                [ParameterCode.HeroId] = decks[team].heroData!.cardId,
                [ParameterCode.HeroLevel] = decks[team].heroData!.cardLevel,
                [ParameterCode.Desks] = RecordJson.Write(decks[team].cardDatas),
            },
            Fighter.Show(opponent.Fighter),
        ];
    }

    private void Start()
    {
        host = new(new(hall.Config, kind.Mode, kind.Map, decks[0], decks[1]) { Bots = bots, Log = hall.Log }, this);
        host.Simulator.eventBus.Subscribe<RetreatEvent>(e => retreats[e.teamId]++);
        host.Simulator.eventBus.Subscribe<SpawnTroopEvent>(e =>
        {
            if (decks[e.teamId].GetCardData(e.id) is not null)
                cardsPlayed[e.teamId][e.id] = cardsPlayed[e.teamId].GetValueOrDefault(e.id) + 1;
        });
        statistics = new(host.Simulator, hall.Log);
        firstFrame = hall.Now + (long)Intro.TotalMilliseconds;
        for (var team = 0; team < seats.Length; team++)
            Push(team, new Message(EventCode.StartBattle)
            {
                // Cards count from 1 here, but must fit into three bits.
                [ParameterCode.CardIndexList] = DataPacker.EncodeCardIndexList(
                    [.. host.Simulator.deckData[team].DeckDataGenerator.GetCardIndexRotationOrigin().Select(index => (index - 1) & 7)]),
            });
    }

    /// Somebody never came. It counts for nobody.
    private void Cancel()
    {
        IsOver = true;
        foreach (var seat in seats)
        {
            if (seat.Account is null)
                continue;
            Task.Run(() => seat.IsReady ? seat.Account.Leave(id, new Message(EventCode.CancelBattleAfterLackReady)) : seat.Account.Miss(id, new(EventCode.TableDestroy))).Ignore();
            seat.IsDone = true;
        }
        hall.Close(this);
    }

    private void End(BattleOutcome outcome)
    {
        IsOver = true;
        for (var team = 0; team < seats.Length; team++)
            _ = Report(seats[team], new Message(EventCode.GameOver)
            {
                [ParameterCode.SnapShot] = outcome.LastSnapshot,
                [ParameterCode.Result] = outcome.WinnerTeam is not { } winner ? BattleResult.Draw : winner == team ? BattleResult.Win : BattleResult.Lose,
                [ParameterCode.TableId] = kind.ToString(),
                [ParameterCode.UserId] = seats[1 - team].UserId,
                [ParameterCode.ListCards] = statistics!.GetHardestHitters(team),
                [ParameterCode.Quest] = RecordJson.Write(hall.Quests.GetDeeds(statistics, team, outcome.WinnerTeam == team)),
                [ParameterCode.UserScore] = seats[1 - team].Fighter.Float(ParameterCode.UserScore) - seats[team].Fighter.Float(ParameterCode.UserScore),
                [ParameterCode.Param_1] = host!.Simulator.GetCastle(team).EntityStat.HpPercent(),
                [ParameterCode.TotalPlayTime] = outcome.Frames / BattleConfigs.SERVER_FPS,
                [ParameterCode.Quantity] = retreats[team],
                [ParameterCode.BattleCount] = RecordJson.Write(seats.Select(seat => seat.Fighter.Int(ParameterCode.BattleCount) + 1)),
                [ParameterCode.RetreatCount] = RecordJson.Write(seats.Select((seat, i) => seat.Fighter.Int(ParameterCode.RetreatCount) + retreats[i])),
                [ParameterCode.Cards] = RecordJson.Write(new PlayerUseCardAnalyticData(
                    [.. cardsPlayed[0].Keys], [.. cardsPlayed[1].Keys], [.. cardsPlayed[0].Values], [.. cardsPlayed[1].Values])),
            });
        _ = FinishTalking(host!);
        Clear();
    }

    private static async Task FinishTalking(BattleHost ended)
    {
        while (ended.IsTalking)
        {
            await Task.Delay(TimeSpan.FromSeconds(BattleConfigs.FRAME_DELTATIME));
            ended.Tick();
        }
    }

    /// The table is remembered for a while; all that fought on it would take a third of a megabyte so long.
    private void Clear()
    {
        (host, statistics, bots) = (null, null, []);
        hall.Close(this);
    }

    /// Until the account has stored it; so long its player can't fight again. It counts each battle once.
    private async Task Report(Seat seat, Message result)
    {
        await Task.Yield();
        for (var pause = 1; !seat.IsDone; pause = Math.Min(pause + 1, 5))
            try
            {
                await seat.Account!.BattleOver(id, result);
                seat.IsDone = true;
            }
            catch (Exception)
            {
                await Task.Delay(TimeSpan.FromSeconds(pause));
            }
    }

    private void Push(int team, params Message[] messages)
    {
        if (seats[team].Account is { } account)
            Task.Run(() => account.Push(messages)).Ignore();
    }
}
