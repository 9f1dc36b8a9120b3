using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public class MatchingTests
{
    [Fact]
    public void A_battle_that_the_server_gives_up_is_not_loaded_any_further()
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var line = new OwnLine(server => new MatchingConnector(server));
        var toasts = GameRun.Listen<ToastPopupData>();
        MessageBus.Publish(new LoadSceneEvent(SceneName.Gameplay));

        line.Tell(EventCode.TableDestroy, []);
        run.Seconds(3);

        Assert.Equal((SceneName.LobbyScene, true), (GameSceneLoader.Instance.currentScene, GameSceneLoader.Instance.isLoaded));
        Assert.Equal(Ui.Local("TITLE_BATTLE_TOO_SLOW"), Assert.Single(toasts).notifyContent);
        Assert.Empty(run.Errors);
    }
}
