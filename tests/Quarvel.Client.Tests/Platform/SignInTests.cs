using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public class SignInTests
{
    [Fact]
    public void The_player_is_signed_in_once_when_everything_is_ready()
    {
        using var run = new GameRun();
        PolicyLocalData.Now.SetUserAcceptPolicy();
        var logins = GameRun.Listen<OnSendUserLoginData>();

        run.Seconds(4);
        Assert.Empty(logins);

        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.ConnectedToServer);
        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.LastestClientVersion);
        run.Seconds(0.3f);

        Assert.Single(logins);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void A_server_may_answer_before_the_first_scene_is_there()
    {
        using var run = new GameRun(() =>
        {
            _ = new OwnLine(server => new LoginConnector(server));
            ((IPeerListener)TCPServer.Instance).OnStatusChanged(StatusCode.Connect);
        });
        run.Seconds(0.3f);
        Assert.True(PlatformServicesProvider.Instance.IsPassed(LoginCondition.ConnectedToServer));
    }

    [Fact]
    public void Nobody_is_signed_in_before_the_first_scene_can_hear_it()
    {
        using var run = new GameRun();
        PolicyLocalData.Now.SetUserAcceptPolicy();
        var logins = GameRun.Listen<OnSendUserLoginData>();
        Scenes.Register(nameof(SceneName.FirstLoading), () => { });
        Scenes.Load(nameof(SceneName.FirstLoading));
        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.ConnectedToServer);
        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.LastestClientVersion);
        run.Seconds(4);
        Assert.Empty(logins);

        Scenes.Load(nameof(SceneName.FirstScene));
        run.Seconds(1);
        Assert.Single(logins);
    }

    [Fact]
    public void Nobody_is_signed_in_before_the_terms_are_accepted()
    {
        using var run = new GameRun();
        var questions = GameRun.Listen<RequestPolicyAcceptance>();
        var logins = GameRun.Listen<OnSendUserLoginData>();

        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.ConnectedToServer);
        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.LastestClientVersion);
        run.Seconds(5);

        Assert.Single(questions);
        Assert.Empty(logins);
    }
}
