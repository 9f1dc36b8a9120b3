using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Rules;

namespace Quarvel.Client.Tests;

/// What waited for the player comes to him one after the other, each once.
public sealed class MorningTests : IDisposable
{
    private readonly GameRun _run = new(PolicyLocalData.Now.SetUserAcceptPolicy);

    public MorningTests()
    {
        _run.Game.TutorialManager.TutorialOver = true;
        Player.Me = new("Ann", 60) { matchCount = 3 };
        Player.Me.arenaData!.Init(2);
    }

    private static BasePopup[] Open => [.. ScreenCover.Instance.Owner.GetAllInChildren<BasePopup>().Where(popup => popup.IsOpen)];

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData(true, typeof(ChangeArenaPopup))]
    [InlineData(false, typeof(NoticePopup))] // he opens a page himself before anything comes
    public void Nothing_covers_what_came_before_it(bool isNewArena, Type first)
    {
        if (isNewArena) Player.Me.arenaData!.OnUserArenaChanged(3);
        EndBattleInfo.Last.unseenResult = BattleResult.Win;
        OpenedPack.Take(new(new() { cardDatas = [new(CardType.CardUnit, 3, 1007)] }, "unseen"));
        Gifts.Now.WonPack = new() { packId = 1, arena_From1 = 2 };
        TellNests(RewardStatus.CanCollect);
        UserNewsLocalData.Now.SetUserNewsVersionLocal(0);
        _run.Load(SceneName.LobbyScene);
        SeasonLocalData.Now.currentRewardStatus = true;
        MessageBus.Publish(new ShowSeasonResult());
        _run.Seconds(0.5f);
        if (!isNewArena) PopupManager.Instance.ShowNoticePopup("", "");
        _run.Seconds(3);

        List<Type> seen = [];
        for (var calm = 0; calm < 3; calm++)
        {
            while (Open is { Length: > 0 } open)
            {
                var popup = Assert.Single(open);
                seen.Add(popup.GetType());
                if (popup is DailyRewardPopup)
                {
                    TellNests(RewardStatus.Collected);
                    _run.Seconds(1);
                }
                popup.ClosePopup();
                _run.Seconds(2);
            }
            _run.Seconds(2);
        }
        Assert.Equal(
            [first, typeof(NoticePopup), typeof(OpenCardPackPopup), typeof(SeasonResultPopup), typeof(CardPackInfoPopupV2), typeof(DailyRewardPopup), typeof(UserNewsPopup)],
            seen);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Who_leaves_before_its_turn_finds_it_when_he_is_back()
    {
        TellNests(RewardStatus.CanCollect);
        UserNewsLocalData.Now.SetUserNewsVersionLocal(0);
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(2);
        Assert.IsType<DailyRewardPopup>(Assert.Single(Open));
        _run.Load(SceneName.Gameplay);
        _run.Seconds(1);
        Assert.Null(GameLoop.Find<DailyRewardPopup>());
        TellNests(RewardStatus.Collected);
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(2);
        Assert.IsType<UserNewsPopup>(Assert.Single(Open)).ClosePopup();
        _run.Seconds(3);
        Assert.Empty(Open);
    }

    /// He presses "Battle" as soon as he sees it.
    [Fact]
    public void The_paper_of_before_is_no_news_to_a_newcomer()
    {
        Player.Me.matchCount = 0;
        UserNewsLocalData.Now.SetUserNewsVersionLocal(0);
        _run.Load(SceneName.LobbyScene);
        _run.Load(SceneName.Gameplay);
        Player.Me.matchCount = 1;
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(3);
        Assert.Null(GameLoop.Find<UserNewsPopup>());
    }

    private static void TellNests(RewardStatus today)
    {
        var nests = DailyRewardLocalData.Now;
        nests.SetDataConfig();
        nests.SetCurrentDayData(1, today == RewardStatus.CanCollect);
        nests.RefreshListDataStatus();
    }
}
