using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class HomeTests
{
    [Fact]
    public async Task A_new_player_accepts_the_terms_and_two_presses_later_he_fights()
    {
        await using var server = await ServerForGames.Start();
        using var ann = new GameRun(server: $"{server.Address}");

        ann.Until(() => GameLoop.Find<PolicyRequestPopup>() is not null);
        ann.Play("press ConfirmButton");
        ann.Until(() => GameLoop.Find<BattleTab>() is not null);
        Assert.Equal(1, Player.Me.arenaData!.currentArena);
        ann.Play("press BattleButton");
        ann.Until(() => Contexts.sharedInstance.game is { hasGameState: true } game && game.gameState.value == GameState.Playing);

        Assert.Empty(ann.Errors);
    }

    [Fact]
    public void Start_up_waits_for_all_it_needs_and_then_leaves_once()
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        var scenes = GameRun.Listen<LoadSceneEvent>();
        var heroes = GameRun.Listen<PickHeroEvent>();
        TCPServer.Instance.State = ConnectorStateEnum.Idle;

        MessageBus.Publish(new AddConditionEvent(EConditions.MapData));
        MessageBus.Publish(new ServerStatusDataTrigger(EventCode.UserLoggedIn));
        MessageBus.Publish(new ConditionPassEvent(EConditions.SeasonReady, true));
        run.Seconds(4);
        // The account has no hero yet.
        Assert.Empty(heroes);
        run.Play("press PickButton");
        Assert.Equal(0, Assert.Single(heroes).heroId);
        Assert.Empty(scenes);

        MessageBus.Publish(new ConditionPassEvent(EConditions.ConfirmHero, true));
        MessageBus.Publish(new ConditionPassEvent(EConditions.SeasonReady, true));
        run.Seconds(1);
        Assert.Empty(scenes);
        MessageBus.Publish(new ConditionPassEvent(EConditions.MapData, true));
        MessageBus.Publish(new ConditionPassEvent(EConditions.MapData, true));
        run.Seconds(1);
        Assert.Equal(SceneName.LobbyScene, Assert.Single(scenes).sceneName);
    }

    [Theory]
    // claimed, trophies, best ever, filled now, filled at best, of: stops at 20, 50, 80
    [InlineData(0, 5, 5, 5, 5, 20)]
    [InlineData(1, 30, 35, 10, 15, 30)]
    [InlineData(1, 30, 60, 10, 30, 30)]
    [InlineData(1, 10, 35, 0, 15, 30)]
    [InlineData(1, 60, 60, 30, 30, 30)]
    public void The_tape_measures_from_the_last_claimed_stop_to_the_next(int claimed, int trophies, int best, int now, int atBest, int of)
    {
        using var run = AtHome();
        Player.Me.trophy = trophies;
        RoadmapLocalData.Now.Init(best, claimed);

        MessageBus.Publish(new OnChangeDataRoadMap());

        var road = GameLoop.Find<NormalRoadBar>()!;
        Assert.Equal((float)now / of, road.currentTrophyBar!.fill!.Size.X / road.currentTrophyBar.maxFillValue, 0.001);
        Assert.Equal((float)atBest / of, road.currentMaxTrophyBar!.fill!.Size.X / road.currentMaxTrophyBar.maxFillValue, 0.001);
    }

    [Fact]
    public void No_ranked_battle_begins_while_a_season_is_settled()
    {
        using var run = AtHome();
        var searches = GameRun.Listen<FindMatchEvent>();
        ServerLine.Now.IsLoggedIn = true;

        SeasonLocalData.Now.seasonStatus = 2;
        run.Play("press BattleButton");
        Assert.Empty(searches);
        Assert.NotNull(GameLoop.Find<NoticePopup>());
    }

    [Theory]
    [InlineData(GameplayScoreMode.Ranking, true, true, new[] { CurrencyType.Trophy, CurrencyType.Gold })]
    [InlineData(GameplayScoreMode.Ranking, false, true, new CurrencyType[0])]
    [InlineData(GameplayScoreMode.Playground, false, true, new[] { CurrencyType.Gold })]
    public void What_a_victory_brought_flies_to_where_it_is_counted_once(GameplayScoreMode score, bool trophies, bool gold, CurrencyType[] flying)
    {
        using var run = AtHome();
        var gains = GameRun.Listen<ItemResourcePurchasedEvent>();
        BattleSetup.Coming = new() { ScoreMode = score };
        EndBattleInfo.Last = new() { isWin = true, isIncreseTrophy = trophies, isIncreseGold = gold };

        for (var visit = 0; visit < 2; visit++)
        {
            run.Load(SceneName.LobbyScene);
            run.Seconds(4);
        }

        Assert.Equal(flying, gains.Select(gain => gain.currencyType));
    }

    [Theory]
    [InlineData(true, 400)]
    [InlineData(false, 500)]
    public void The_purse_counts_won_gold_as_it_lands(bool trophies, int before)
    {
        using var run = AtHome();
        Player.Me.gold = 500;
        BattleSetup.Coming = new() { ScoreMode = GameplayScoreMode.Ranking };
        EndBattleInfo.Last = new() { isWin = true, isIncreseTrophy = trophies, isIncreseGold = true, winRewardData = new(-1, 1, 100) };
        run.Load(SceneName.LobbyScene);
        run.Seconds(2.5f);
        var purse = GameLoop.Find<GoldValueUi>()!;
        Assert.Equal($"{before}", purse.valueText!.Text);
        run.Seconds(1.5f);
        Assert.Equal("500", purse.valueText.Text);
    }

    [Fact]
    public void A_grown_cards_experience_counts_when_its_stars_land()
    {
        using var run = AtHome();
        run.Load(SceneName.LobbyScene);
        run.Seconds(1);
        var house = GameLoop.Find<HousePlate>()!;
        MessageBus.Publish(new RequestUpgradeCardData(1007));
        Player.Me.SetCurrentLevel(new(7, 0));
        MessageBus.Publish(new OnUserExpChanged());
        Assert.Equal("1", house.Level.text);
        MessageBus.Publish(new PlayerCastleLevelUpdate());
        Assert.Equal("7", house.Level.text);
    }

    [Fact]
    public void Offers_take_turns_and_those_that_end_first_come_first()
    {
        using var run = AtHome();
        Player.Me.arenaData!.Init(4);
        Player.Me.winCount = 1;
        run.Game.UserOfferManager.UpdateOfferDataFromServer([Offer(0, 30), Offer(1, 10, bought: 1), Offer(2, 5), Offer(3, 90)]);
        var balloon = GameLoop.Find<LobbyIconOfferGroupController>()!;
        var shown = Enumerable.Range(0, 4).Select(turn =>
        {
            run.Seconds(turn == 0 ? 2 : 8);
            return balloon.Owner.GetAllInChildren<IconOffer>().Single(offer => offer.Owner.Active).timeRemaining.text;
        }).ToArray();

        Assert.Equal(["4m", "29m", "1h 29m", "4m"], shown);

        static OfferData Offer(int id, int minutes, int bought = 0) => new() { offerId = id, endOfferTime = DateTime.UtcNow.AddMinutes(minutes).Ticks, buyCount = bought };
    }

    [Fact]
    public void An_offer_that_turns_away_while_the_player_leaves_is_gone_when_he_is_back()
    {
        using var run = AtHome();
        Player.Me.arenaData!.Init(4);
        Player.Me.winCount = 1;
        run.Game.UserOfferManager.UpdateOfferDataFromServer([.. new[] { 0, 2 }.Select(id => new OfferData { offerId = id, endOfferTime = DateTime.UtcNow.AddMinutes(30 - id).Ticks })]);
        var balloon = GameLoop.Find<LobbyIconOfferGroupController>()!;
        run.Seconds(2);
        balloon.UpdateAfterDelay();
        MessageBus.Publish(new OpenTabInLobbyTrigger(LobbyTabCode.Shop));
        run.Seconds(1);
        MessageBus.Publish(new OpenTabInLobbyTrigger(LobbyTabCode.BattleTab));
        run.Seconds(2);
        Assert.Single(balloon.Owner.GetAllInChildren<IconOffer>());
    }

    [Fact]
    public void Nobody_is_asked_for_stars_on_his_way_to_a_new_gift_on_the_road()
    {
        using var run = AtHome();
        run.Game.UserOfferManager.OnOfferPopupShown();
        for (var win = 0; win < 4; win++) run.Game.RateGameManager.OnEndBattle(GameState.Win);
        RoadmapLocalData.Now.OnUserMaxTrophyChanged(Player.Me.trophy = 30);
        run.Load(SceneName.LobbyScene);
        run.Seconds(6);
        Assert.Null(GameLoop.Find<RateGamePopup>());
        Assert.NotNull(GameLoop.Find<RoadmapPopup>());
        // At his next visit he is.
        run.Load(SceneName.LobbyScene);
        run.Seconds(1);
        Assert.NotNull(GameLoop.Find<RateGamePopup>());
    }

    [Fact]
    public void Who_has_no_time_for_stars_is_not_asked_again_after_each_victory()
    {
        using var run = AtHome();
        run.Game.UserOfferManager.OnOfferPopupShown();
        var asked = new List<int>();
        for (var win = 1; win <= 8; win++)
        {
            run.Game.RateGameManager.OnEndBattle(GameState.Win);
            run.Load(SceneName.LobbyScene);
            run.Seconds(1);
            if (GameLoop.Find<RateGamePopup>() is not { } question) continue;
            asked.Add(win);
            question.NotNowClicked();
        }
        Assert.Equal([4, 8], asked);
    }

    [Fact]
    public void Cheap_keys_are_not_offered_to_who_has_just_paid_more()
    {
        const int Keyring = 9;
        using var run = AtHome();
        (Player.Me.winCount, Player.Me.gem) = (10, 100);
        MessageBus.Publish(new RequestBuyKeyEvent(2));
        Assert.False(IsOffered());
        GameTime.Pass(TimeSpan.FromDays(1));
        Assert.True(IsOffered());

        bool IsOffered()
        {
            run.Game.UserOfferManager.UpdateOfferDataFromServer([new() { offerId = Keyring }]);
            return run.Game.UserOfferManager.OfferList.Exists(offer => offer.GetData().offerId == Keyring);
        }
    }

    [Theory]
    [InlineData("", "check no CommunityButton")]
    [InlineData("https://192.0.2.7/square", "check CommunityButton")]
    public void A_sign_that_leads_nowhere_is_not_there(string address, string check)
    {
        using var run = AtHome();
        GameLinks.Addresses["community"] = address;
        run.Load(SceneName.LobbyScene);
        run.Play($"wait 1\npress Guild/Touch\nwait 1\npress Friends\nwait 1\ncheck FriendsButton\n{check}");
    }

    private static GameRun AtHome()
    {
        var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        Player.Me = new("Ann", 0);
        Player.Me.arenaData!.Init(1);
        run.Load(SceneName.LobbyScene);
        run.Frames(3);
        return run;
    }
}
