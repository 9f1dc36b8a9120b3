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

    [Fact]
    public void Who_is_sent_to_the_start_looks_for_nobody_any_more()
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var line = new OwnLine(server => new MatchingConnector(server));
        var answer = new Parameters { [ParameterCode.UserScore] = 1f, [ParameterCode.Param_1] = 0 };
        foreach (var isAnswered in (bool[])[true, false])
        {
            line.Asked.Clear();
            MessageBus.Publish(new FindMatchEvent(BattleSetup.UsualMode, GameplayScoreMode.Ranking, 2));
            if (isAnswered) line.Answer(OperationsCode.FindMatch, answer);
            run.Seconds(1);

            GameSceneLoader.Instance.BackToFirstScene();
            if (!isAnswered) line.Answer(OperationsCode.FindMatch, answer);
            run.Seconds(1);

            Assert.Equal([OperationsCode.FindMatch, OperationsCode.CancelFindMatch], line.Asked.Select(wish => wish.Operation));
            Assert.Null(GameLoop.Find<SearchPopup>());
            Assert.False(Activity.Now.IsBusy);
        }
        GameSceneLoader.Instance.BackToFirstScene();
        Assert.Equal(2, line.Asked.Count);
    }
}
