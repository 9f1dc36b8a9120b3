/*
 * Checks that the message saying why the connection is closed stays readable until a new attempt
 * is made. Words ties each message key to the status or answer that brings it up, handed straight
 * to TCPServer's listener, so no server is needed. The tests install an OwnLine, report the
 * reason, let game time run and ask IsRead whether the popup on top shows it.
 */
using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

/// Why the line stays closed, the player reads until it is open again.
public class LastWordTests
{
    private static IPeerListener Line => TCPServer.Instance;

    private static readonly Dictionary<string, Action> Words = new()
    {
        ["MESSAGE_OTHER_CERTIFICATE"] = () => Line.OnStatusChanged(StatusCode.OtherCertificate),
        ["MESSAGE_SERVER_IS_OLDER"] = () => Line.OnStatusChanged(StatusCode.OlderServer),
        ["TITLE_ALERT_ANOTHER_DEVICE"] = () => Line.OnOperationResponse(Message.Refusal(Protocol.ErrorCode.LoginOtherDevice, "")),
        ["CONTENT_UPDATE_1"] = () => Line.OnOperationResponse(new(OperationsCode.ConfigVersion) { [ParameterCode.ConfigVersion] = "9.0.0", [ParameterCode.AndroidVersion] = "9.0.0" }),
    };

    [Theory]
    [InlineData("MESSAGE_OTHER_CERTIFICATE")]
    [InlineData("MESSAGE_SERVER_IS_OLDER")]
    [InlineData("TITLE_ALERT_ANOTHER_DEVICE")]
    [InlineData("CONTENT_UPDATE_1")]
    public void Nothing_covers_it_and_nothing_takes_it_away(string word)
    {
        using var run = new GameRun();
        ServerLine.Now.Name = "192.0.2.7";
        run.Load(SceneName.LobbyScene);
        _ = new OwnLine(server => new LoginConnector(server));
        // The loss is reported first and gets two seconds, so the reason that follows has to
        // prevail over the reconnect popup, which must be inactive at the end.
        MessageBus.Publish(new ConnectionLost());
        run.Seconds(2);
        Words[word]();
        run.Seconds(1);

        MessageBus.Publish(new ClearAllPopups());
        GameSceneLoader.Instance.BackToFirstScene();
        run.Seconds(2);
        Assert.True(IsRead(word));
        Assert.False(LifetimeElement.Instance.reconnectPopup.Owner.ActiveSelf);

        TCPServer.Instance.TryAgain();
        run.Load(SceneName.LobbyScene);
        run.Seconds(1);
        Assert.False(IsRead(word));
    }

    [Fact]
    public void At_home_an_older_server_is_that_of_a_game_which_is_still_open()
    {
        using var run = new GameRun();
        ServerLine.Now.Name = "localhost";
        _ = new OwnLine(server => new LoginConnector(server));
        Line.OnStatusChanged(StatusCode.OlderServer);
        run.Seconds(1);
        Assert.True(IsRead("MESSAGE_OLDER_GAME_OPEN"));

        // He has closed it.
        Line.OnStatusChanged(StatusCode.Connect);
        run.Seconds(1);
        Assert.False(IsRead("MESSAGE_OLDER_GAME_OPEN"));
    }

    private static bool IsRead(string word)
    {
        // Text after the first placeholder differs once it is filled in, so "Wait {0} s" would be
        // sought as "Wait ". With no popup on top the chain gives null, and "== true" turns that
        // into false.
        var words = Ui.Local(word).Split('{')[0];
        return ScreenCover.Instance.currentPopupOnTop?.Owner.GetAllInChildren<Label>().Any(label => label.Text.Contains(words)) == true;
    }
}
