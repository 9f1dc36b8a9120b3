/*
 * Checks that searches, battle results and challenges stay consistent when messages come late,
 * twice or after the player has left. Each test puts an OwnLine with a single connector in the
 * server's place, then plays the server with Tell for events and Answer for replies. Asked records
 * what the game sent, and the outcome is read from there or from shared state such as
 * EndBattleInfo.Last.
 */
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Rules;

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
        // No time runs between this and the event below, so the battle scene is still loading when
        // the server gives the battle up.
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
        // The server's answer can come before the player is sent back or only afterwards. Either
        // way one search and one cancellation must have gone out, in that order; Asked is cleared
        // so that each round counts for itself.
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
        // Still the two requests of the last round: with no search running, going back sends no
        // further cancellation.
        Assert.Equal(2, line.Asked.Count);
    }

    [Fact]
    public void How_a_battle_ended_is_told_once_though_the_server_says_it_twice()
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var line = new OwnLine(server => new MatchingConnector(server));
        // Battle 1 is told, its repetition gives null, and battle 2 is told again, so a repeat is
        // recognised by the battle and not by the equal result.
        Assert.Equal([BattleResult.Lose, null, BattleResult.Lose], new[] { 1, 1, 2 }.Select(Hear));

        BattleResult? Hear(int battle)
        {
            // A fresh record for each event, so a result left from the one before cannot pass for
            // a new one.
            EndBattleInfo.Last = new();
            line.Tell(EventCode.GameOver, new() { [ParameterCode.SnapShot] = new[] { battle }, [ParameterCode.Result] = (int)BattleResult.Lose, [ParameterCode.TrophyWin] = 30, [ParameterCode.TrophyLose] = -20 });
            return EndBattleInfo.Last.unseenResult;
        }
    }

    [Fact]
    public void A_mitten_that_is_taken_back_during_the_sign_in_is_gone()
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var line = new OwnLine(server => new ChallengeConnector(server));
        var waiting = new OfflineChallengeData[] { new("bob", "ann", "Bob") };
        line.Answer(OperationsCode.ChallengeOffline, new() { [ParameterCode.ChallengeInfo] = RecordJson.Write(waiting) });
        // Arrives before any game time has passed since the list of waiting challenges. It names
        // bob, the sender of the one entry, so the queue must be empty afterwards.
        line.Answer(OperationsCode.ChallengeCancel, new() { [ParameterCode.UserId] = "bob" });
        run.Seconds(3);
        Assert.Equal(0, ChallengeBattleLocalData.Now.GetRequestCountOnQueue());
    }
}
