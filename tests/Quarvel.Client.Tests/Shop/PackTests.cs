using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public sealed class PackTests : IDisposable
{
    private const int Baker = 1007, Bear = 1014;

    private readonly string _folder = Directory.CreateTempSubdirectory("quarvel-packs").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    /// Opens each pack once, whoever asks how often, and knows what the player has.
    private sealed class Server(Random luck)
    {
        private readonly HashSet<string> _opened = [], _seen = [];
        private readonly Dictionary<int, int> _cards = new() { [Baker] = 5 };

        public bool IsReachable = true;
        public int Copies(int card) => _cards.GetValueOrDefault(card);

        public void Login()
        {
            MessageBus.Publish(new CardDataPack([.. _cards.Select(card => new CardDatabaseItem(card.Key, 1, card.Value, true))]));
            foreach (var uid in _opened.Except(_seen)) Show(uid, isCounted: true);
            MessageBus.Subscribe<ConfirmGetPackFromServer>(pack => _seen.Add(pack.currentTimePackUID));
            MessageBus.Subscribe<RequestOpenCardPackEvent>(wish => Answer(wish.packUID));
        }

        private void Answer(string uid)
        {
            if (!IsReachable && luck.Next(3) == 0) return;
            if (_opened.Add(uid)) (_cards[Baker], _cards[Bear]) = (_cards[Baker] + 18, Copies(Bear) + 7);
            // Done, but nobody hears of it.
            if (!IsReachable && luck.Next(2) == 0) return;
            Timers.AfterSeconds(luck.NextSingle() * 3, () => Show(uid));
        }

        private static void Show(string uid, bool isCounted = false) =>
            MessageBus.Publish(new PackDataResponseFromServer(new(CardPackType.MagicalPack) { cardDatas = [new(CardType.CardUnit, 18, Baker), new(CardType.CardUnit, 7, Bear)] }, uid, isCounted));
    }

    private GameRun Start(Server server)
    {
        var run = new GameRun(() => Engine.DataFolder.Open(_folder));
        server.Login();
        return run;
    }

    private static OpenCardPackPopup? Shown => PopupManager.Instance.Owner.GetInChildren<OpenCardPackPopup>() ?? ScreenCover.Instance.Owner.GetInChildren<OpenCardPackPopup>();

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6), InlineData(7), InlineData(8)]
    public void Interrupted_at_any_moment_a_pack_opens_at_the_next_start_and_counts_once(int seed)
    {
        var luck = new Random(seed);
        var server = new Server(luck) { IsReachable = false };
        using (var first = Start(server))
        {
            EndGamePopup.ShowCardPack(CardPackType.MagicalPack, isEnoughKey: true);
            first.Frames(luck.Next(1, 500));
        }
        server.IsReachable = true;
        using var second = Start(server);
        second.Load(SceneName.LobbyScene);
        for (var i = 0; i < 60 && Shown?._cardVisuals.Count(card => card.Owner.Active) != 2; i++) second.Seconds(0.25f);
        Assert.Equal([(Baker, 18), (Bear, 7)], Shown!._cardVisuals.Take(2).Select(card => (card.Entry.Thing.Id, card.Entry.Thing.Quantity)));
        for (var i = 0; i < 30 && Shown is not null; i++)
        {
            Shown.AutoFlipupCard();
            second.Seconds(0.5f);
        }
        Assert.Null(Shown);
        Assert.Equal((23, 7), (server.Copies(Baker), server.Copies(Bear)));
        Assert.Equal((23, 7), (second.Game.CardManager.GetCardData(Baker, false)!.CurrentDupCard, second.Game.CardManager.GetCardData(Bear, false)!.CurrentDupCard));

        second.Load(SceneName.LobbyScene);
        second.Seconds(8);
        Assert.Null(Shown);
    }

    [Fact]
    public void A_pack_opens_by_its_timeline()
    {
        using var run = new GameRun();
        var packs = run.Game.GameConfigManager.AbilitiesRankDatabase.dataConfigs;
        packs[packs.FindIndex(pack => pack.type == CardPackType.GiantPack)] = new(CardPackType.GiantPack, 2, 3, 4);
        PopupManager.Instance.ShowCardPackPopup(CardPackType.GiantPack, _ => { });
        run.Until(() => Shown!.packVisual.IsReady);
        MessageBus.Publish(new PackDataResponseFromServer(new() { cardDatas = [new(CardType.CardUnit, 1, Bear)] }, run.Game.CurrentTimePackUID!));
        run.Seconds(2.8f);
        Assert.False(Shown!.whiteFlashFX.Owner.ActiveSelf);
        run.Seconds(0.4f);
        Assert.True(Shown.whiteFlashFX.Owner.ActiveSelf);
    }

    [Fact]
    public void A_new_card_stops_in_the_middle_until_a_tap_and_known_ones_pass_by()
    {
        using var run = new GameRun();
        MessageBus.Publish(new CardDataPack([new(Baker, 1, 5, true)]));
        PopupManager.Instance.ShowCardPackPopup(CardPackType.GiantPack, _ => { });
        run.Until(() => Shown!.packVisual.IsReady);
        MessageBus.Publish(new PackDataResponseFromServer(new() { cardDatas = [new(CardType.CardUnit, 1, Baker), new(CardType.CardUnit, 1, Bear)] }, run.Game.CurrentTimePackUID!));
        var (known, fresh, announcement) = (Shown!._cardVisuals[0], Shown._cardVisuals[1], Shown.announcement.Owner);
        run.Until(() => known.IsFlipedUp);
        Assert.False(announcement.ActiveSelf);
        run.Until(() => fresh.IsFlipedUp);
        Assert.Equal(run.Game.CardManager.GetCardConfigData(Bear)!.Title, announcement.Find("Name")!.Get<Label>()!.Text);
        run.Seconds(0.5f);
        Assert.True(fresh.Transform.LocalScale.X > 2);
        Shown.AutoFlipupCard();
        run.Seconds(0.5f);
        Assert.True(fresh.Transform.LocalScale.X < 1.2f);
        Assert.False(announcement.ActiveSelf);
    }

    [Fact]
    public void Answers_for_another_pack_are_left_to_whoever_asked()
    {
        using var run = new GameRun();
        PopupManager.Instance.ShowCardPackPopup(CardPackType.GiantPack, _ => { });
        var uid = run.Game.CurrentTimePackUID!;
        CachedPack.Remember(CardPackType.GiantPack, RequestType.EndGameRequest);
        MessageBus.Publish(new PackDataResponseFromServer(new() { cardDatas = [new(CardType.CardUnit, 1, Baker)] }, "another"));
        Assert.False(run.Game.ReadWriteDataSetting.cacheShowCardPackPopup!.isCollected);
        MessageBus.Publish(new PackDataResponseFromServer(new() { cardDatas = [new(CardType.CardUnit, 2, Bear), new(CardType.CardUnit, 3, Bear)] }, uid));
        Assert.Equal(5, run.Game.CardManager.GetCardData(Bear, false)!.CurrentDupCard);
        Assert.True(run.Game.ReadWriteDataSetting.cacheShowCardPackPopup!.isCollected);
    }

    /// However often it was asked for meanwhile.
    [Fact]
    public void A_refused_pack_says_so_once_frees_the_screen_and_does_not_come_back()
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        run.Seconds(1);
        var (line, toasts) = (new OwnLine(server => new SeasonConnector(server)), GameRun.Listen<ToastPopupData>());
        PopupManager.Instance.ShowCardPackPopup(CardPackType.ChampionPack, id => MessageBus.Publish(new RequestClaimSeasonReward(id)));
        CachedPack.Remember(CardPackType.ChampionPack, RequestType.SeasonResultRequest);
        run.Seconds(5);
        var asked = line.Asked.FindAll(request => request.Operation == OperationsCode.ClaimSeasonReward);
        Assert.Equal(3, asked.Count);
        foreach (var request in asked) line.Answer(OperationsCode.Error, new() { [ParameterCode.Reason] = request.Operation, [ParameterCode.PackUID] = request.Text(ParameterCode.PackUID) });
        run.Seconds(1);
        Assert.Null(Shown);
        Assert.Single(toasts);

        line.Asked.Clear();
        run.Load(SceneName.LobbyScene);
        run.Seconds(8);
        Assert.DoesNotContain(line.Asked, request => request.Operation == OperationsCode.ClaimSeasonReward);
        Assert.Empty(run.Errors);
    }
}
