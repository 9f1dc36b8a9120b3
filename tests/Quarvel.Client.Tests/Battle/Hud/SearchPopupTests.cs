/*
 * Checks how the opponent search popup closes for three events that can end a search. Each case
 * opens the popup in a fresh lobby, publishes the ending event and counts fade requests on the
 * message bus.
 */
using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public class SearchPopupTests
{
    [Theory]
    [InlineData(EventCode.UserCancelMatching, 0)]
    [InlineData(EventCode.TimeoutFindingOpponent, 1)]
    [InlineData(EventCode.TableInfo, 0)]
    public void The_search_ends_in_the_dark_only_where_home_is_built_anew(EventCode end, int fades)
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        PopupManager.Instance.ShowPopup(PopupType.SearchOpponentPopup);
        run.Seconds(1);
        var search = GameLoop.Find<SearchPopup>()!;
        var (darkened, cleared) = (GameRun.Listen<RequestScreenFadeIn>(), GameRun.Listen<RequestScreenFadeOut>());

        // The second event must add no fade: with TimeoutFindingOpponent first, one fade-in and
        // one fade-out are expected, and with the other two none. The popup is still open right
        // after both events and closes within the next half second.
        MessageBus.Publish(new ServerStatusDataTrigger(end));
        // Too late to change anything
        MessageBus.Publish(new ServerStatusDataTrigger(EventCode.UserCancelMatching));
        Assert.True(search.IsOpen);
        run.Seconds(0.5f);

        Assert.False(search.IsOpen);
        Assert.Equal((fades, fades), (darkened.Count, cleared.Count));
    }
}
