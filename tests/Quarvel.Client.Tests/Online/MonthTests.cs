/*
 * Plays one account through days and seasons against a running server whose calendar is pushed
 * forward with Pass, and checks what the player is given against the server's own sheets. A test
 * first stores its server in _server and then calls Begin, which signs the player in and fills
 * _ann, _packs and _prizes; the helpers below read these fields and fail without them. Requests go
 * out over MessageBus, and GameRun.Until keeps the game running until the answer shows in the
 * purse, the popups or the two lists. xUnit makes a new object for each test, so the fields are
 * not shared between the two.
 */
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// A month and more of one player's life, on a real server with a quick calendar.
public sealed class MonthTests
{
    /// <summary>
    /// Long enough to cross one season's end and no more, as the check of season + 1 demands. Days
    /// % nests.Count is also the reward that must still be next after the eight days of absence.
    /// </summary>
    private const int Days = 30;

    private ServerForGames _server = null!;
    private GameRun _ann = null!;
    private List<PackDataResponseFromServer> _packs = null!;
    private List<LuckySpinRespond> _prizes = null!;

    private static DailyRewardLocalData Nests => DailyRewardLocalData.Now;
    private static LuckySpinLocalData Clock => LuckySpinLocalData.Now;
    private static bool IsAtHome => GameSceneLoader.Instance is { currentScene: SceneName.LobbyScene, isLoaded: true };
    /// <summary>
    /// Gold, gems and keys in this order. Tuples compare by value, so a wait can ask for the whole
    /// purse at once and notices a payment into the wrong currency.
    /// </summary>
    private static (int, int, int) Purse => (Player.Me.gold, Player.Me.gem, GameSingleton.Instance.CardPackDataManager.GetCurrentKey());

    [Fact]
    public async Task Each_day_brings_and_pays_what_is_due()
    {
        await using var server = _server = await ServerForGames.Start();
        using var ann = _ann = Begin();
        var season = SeasonLocalData.Now.GetCurrentSeasonID();

        var nests = ann.Config.dailyRewardDataSearchHelper.listData;
        for (var day = 0; day < Days; day++)
        {
            // The new day reaches the game some time after Pass, so both gifts must be due before
            // either is claimed.
            ann.Until(() => IsAtHome && Nests.IsTodayRewardAvailable() && Clock.IsFreeTurnLeft());
            // The rewards go round: with seven entries, say, day 9 must show index 2.
            Assert.Equal(day % nests.Count, Nests.GetTodayIndex());
            Assert.Equal(nests[day % nests.Count].Packid, (int)Open(id => MessageBus.Publish(new RequestClaimDailyReward(Nests.GetTodayIndex(), 0, id))));
            Spin();
            TakeQuests();
            server.Pass(TimeSpan.FromDays(1), ann);
            // Most nights the line breaks too.
            if (day % 7 > 0) TCPServer.Instance.Reconnect(true);
        }
        // Thirty single days have passed by now. On nights 0, 7, 14, 21 and 28 the line was left
        // alone, so the new season must arrive with and without a reconnect.
        Assert.Equal(season + 1, SeasonLocalData.Now.GetCurrentSeasonID());
        SeeSeasonsEnd();
        // Prizes still queued would lie over the season's result, so they are shown and closed
        // until none is next and none is on screen.
        ann.Until(() =>
        {
            SeePrizes();
            return Gifts.Now is { Next: null, IsAnyShown: false };
        });
        var (_, _, keys) = Purse;
        ann.Play("press CollectButton");
        // A key lies in each; it is told last.
        ann.Until(() => _packs.Exists(pack => pack.packData.cardPackType == CardPackType.ChampionPack) && Purse.Item3 > keys);

        // Nobody claims during these eight days. The purse must stay as it was, the daily index
        // must not move on, and what fell due must wait in the mailbox.
        server.Pass(TimeSpan.FromDays(8), ann);
        var before = Purse;
        GameSceneLoader.Instance.BackToFirstScene();
        ann.Until(() => IsAtHome && MailboxLocalData.Now.GetListMailboxItems().Count == 1);
        Assert.Equal(before, Purse);
        Assert.Equal(Days % nests.Count, Nests.GetTodayIndex());
        Assert.Equal(CardPackType.MagicalPack, Open(id => MessageBus.Publish(new OnRequestClaimMessage(MailboxLocalData.Now.GetListMailboxItems()[0], id))));
        Assert.Empty(ann.Errors);
    }

    [Fact]
    public async Task Whoever_was_away_for_two_seasons_gets_both_packs()
    {
        await using var server = _server = await ServerForGames.Start();
        using var ann = _ann = Begin();
        // Two seasons end in one leap, so both results have to be shown one after the other.
        server.Pass(TimeSpan.FromDays(56), ann);
        GameSceneLoader.Instance.BackToFirstScene();
        for (var season = 1; season <= 2; season++)
        {
            SeeSeasonsEnd();
            ann.Play("press CollectButton");
            // A slow server is asked again and tells of the same pack twice.
            ann.Until(() => _packs.Where(pack => pack.packData.cardPackType == CardPackType.ChampionPack).DistinctBy(pack => pack.currentTimePackUID).Count() == season && GameLoop.Find<OpenCardPackPopup>() is not null);
            GameLoop.Find<OpenCardPackPopup>()!.ClosePopup();
            // Holds when the popup is gone and also when a new one is already open. Without this
            // wait the next round could take the closing popup for the second season's.
            ann.Until(() => GameLoop.Find<SeasonResultPopup>() is not { IsClosing: true });
        }
        ann.Until(() => !SeasonLocalData.Now.currentRewardStatus);
        Assert.Empty(ann.Errors);
    }

    /// <summary>
    /// Needs _server. It waits for trophies and the lobby because the end of the tutorial is
    /// reported to the server by hand, and the account is ready when that has come back.
    /// </summary>
    private GameRun Begin()
    {
        var ann = GameRun.SignedIn(_server.Address, () =>
        {
            TutorialViewController.skipTut = true;
            // The device's clock is wrong.
            GameTime.Follow(DateTime.UtcNow.AddDays(-2));
        });
        (_packs, _prizes) = (GameRun.Listen<PackDataResponseFromServer>(), GameRun.Listen<LuckySpinRespond>());
        TCPServer.Instance.peer!.Send(new(OperationsCode.GameOverTutorial) { [ParameterCode.Result] = 2, [ParameterCode.TutVer] = 4 });
        ann.Until(() => Player.Me.trophy > 0 && IsAtHome);
        return ann;
    }

    private void Spin()
    {
        // The fields and the purse are noted before the request, since the spin may change both.
        var fields = Clock.GetListPreviewDatas().Select(field => (field.itemType, field.contentId, field.contentCapacity)).ToArray();
        var (gold, gems, keys) = Purse;
        _prizes.Clear();
        MessageBus.Publish(new LuckySpinRequest(DailySpinType.FreeSpin, 1));
        _ann.Until(() => _prizes.Count == 1);
        var prize = Assert.Single(_prizes[0].listSpinReward);
        Assert.Contains((prize.itemType, prize.contentId, prize.contentCapacity), fields);
        // With a purse of (100, 5, 2), a Gem prize of 10 must lead to (100, 15, 2). Prizes that
        // are neither gold nor gems leave the purse alone.
        var expected = prize.itemType switch
        {
            DailySpinItemType.Gold1 or DailySpinItemType.Gold2 => (gold + prize.contentCapacity, gems, keys),
            DailySpinItemType.Gem => (gold, gems + prize.contentCapacity, keys),
            _ => (gold, gems, keys),
        };
        _ann.Until(() => Purse == expected);
        Assert.False(Clock.IsFreeTurnLeft());
    }

    private void TakeQuests()
    {
        // The filter is lazy: a quest's status is read when the loop reaches it, after the claims
        // before it.
        foreach (var quest in _ann.Game.QuestManager.QuestList.Where(quest => quest.status == QuestState.Complete))
        {
            // The purse is read afresh for each quest, because the one before may have paid into
            // it.
            var (reward, (gold, gems, keys)) = (quest.rewardData!, Purse);
            if (reward.rewardType == RewardType.Pack)
            {
                Assert.Equal(reward.rewardId, (int)Open(id => MessageBus.Publish(new RequestQuestReward(quest.Id, id))));
                continue;
            }
            MessageBus.Publish(new RequestQuestReward(quest.Id, ""));
            // Packs have left the loop above, so whatever is neither gold nor gems is counted as
            // keys.
            var expected = reward.rewardType switch
            {
                RewardType.Gold => (gold + reward.rewardQuantity, gems, keys),
                RewardType.Gem => (gold, gems + reward.rewardQuantity, keys),
                _ => (gold, gems, keys + reward.rewardQuantity),
            };
            _ann.Until(() => Purse == expected);
        }
    }

    /// On a slow server something else may have come first.
    private void SeeSeasonsEnd() => _ann.Until(() =>
    {
        // Looked for before anything is closed, so that a result already on show is not swept away
        // with the rest.
        if (GameLoop.Find<SeasonResultPopup>() is not null) return true;
        SeePrizes();
        GameLoop.Find<BasePopup>()?.ClosePopup();
        return false;
    });

    /// Over whatever lies there.
    private static void SeePrizes()
    {
        MessageBus.Publish(new ShowGifts());
        GameLoop.Find<LuckySpinRewardPopup>()?.ClosePopup();
    }

    private CardPackType Open(Action<string> ask)
    {
        // _packs grows through the whole test, and the new id is what tells this pack from earlier
        // ones of the same type.
        var id = Guid.NewGuid().ToString();
        ask(id);
        _ann.Until(() =>
        {
            SeePrizes();
            return _packs.Exists(pack => pack.currentTimePackUID == id) && GameLoop.Find<OpenCardPackPopup>() is not null;
        });
        GameLoop.Find<OpenCardPackPopup>()!.ClosePopup();
        // The next request must not begin while this pack is still being opened.
        _ann.Until(() => !Activity.Now.IsOpeningPack);
        return _packs.Find(pack => pack.currentTimePackUID == id)!.packData.cardPackType;
    }
}
