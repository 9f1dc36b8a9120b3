/*
 * Checks that tutorial battles go on while the server is out of reach and that their victories,
 * trophies and packs arrive later, once each. The game connects through a WeakLine, which can be
 * broken while the server behind it runs on or restarts. A test starts in a lesson, breaks the
 * line, wins through the local simulation and then waits until the server has caught up. The
 * folder carries saved victories from one run to the next, and SignInAgain checks that a further
 * login does not count them twice.
 */
using System.Net;
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Rules;
using Quarvel.Server.Lab;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// Lessons need no server, and what is won in them is not lost with one.
public sealed class LessonLineTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("quarvel-lesson").FullName;

    /// <summary>
    /// The pattern also covers a missing game context or one without a state yet; both count as not
    /// playing.
    /// </summary>
    private static bool IsPlaying => Contexts.sharedInstance.game is { hasGameState: true } game && game.gameState.value == GameState.Playing;
    private static bool IsHome => GameSceneLoader.Instance is { currentScene: SceneName.LobbyScene, isLoaded: true };
    private static int Victories => TutorialLocalData.Now.GetTutorialBattleIndex();
    private static bool IsToldOfLoss => LifetimeElement.Instance.reconnectPopup.Owner.ActiveSelf;

    public void Dispose() => Directory.Delete(_folder, true);

    private GameRun Start(string server) => new(() =>
    {
        DataFolder.Open(_folder);
        PolicyLocalData.Now.SetUserAcceptPolicy();
        // Must be false here, so that a new player is led into the first lesson and not to the
        // lobby.
        TutorialViewController.skipTut = false;
    }, server);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_lesson_goes_on_without_its_server_and_its_pack_comes_afterwards(bool isForgotten)
    {
        await using var server = await ServerForGames.Start();
        using var line = new WeakLine(IPAddress.Parse(server.Address));
        using var ann = Start(line.Address);
        ann.Until(() => IsPlaying);

        line.Break(TimeSpan.FromSeconds(3));
        // In this case the server is restarted as well, so the line comes back to one that has
        // started anew.
        if (isForgotten) await server.Restart();
        // Unscaled time goes on while the game is paused or slowed. The 20 seconds reach far
        // beyond the break of 3, so both the loss and the return of the line fall within the
        // lesson.
        var now = Time.UnscaledNow;
        ann.Until(() =>
        {
            // Asserted at each check and not just at the end, so even a reconnect popup that
            // appears briefly fails the test.
            Assert.True(GameSceneLoader.Instance.currentScene == SceneName.Gameplay && !IsToldOfLoss);
            return Time.UnscaledNow > now + 20;
        });
        // He looks at something else for a moment.
        GameLoop.Pause(true);
        GameLoop.Pause(false);
        ann.Until(() => Time.UnscaledNow > now + 25);
        Win(ann);
        ann.Until(() => GameLoop.Find<EndGamePopup>() is not null);
        var result = GameLoop.Find<EndGamePopup>()!;
        if (isForgotten)
        {
            // Nobody waits at the result for what comes at home.
            result.ShowNextPhase();
            result.ShowNextPhase();
            ann.Seconds(2);
            Assert.False(result.IsOpen);
        }
        else result.OnClick_ButtonHome();
        // The reward data comes from the server, so it can only be there after the new login,
        // although the battle was won before.
        ann.Until(() => IsHome && ServerLine.Now.IsLoggedIn && EndBattleInfo.Last.winRewardData is not null);

        // Exactly 1 before and after another login: the victory is neither lost nor added again
        // when it is reported.
        Assert.Equal(1, Victories);
        await SignInAgain(server, ann);
        Assert.Equal(1, Victories);
    }

    [Fact]
    public async Task Who_closes_the_game_before_the_server_has_heard_of_his_victories_still_has_them()
    {
        const int lessons = 2;
        await using var server = await ServerForGames.Start();
        using var line = new WeakLine(IPAddress.Parse(server.Address));
        using (var ann = Start(line.Address))
        {
            ann.Until(() => IsPlaying && GameSingleton.Instance.TutorialManager.CurrentStep > 0);
            // Five minutes are meant to outlast the whole run, so the victories exist only on this
            // side when it ends.
            line.Break(TimeSpan.FromMinutes(5));
            Win(ann);
            // The first lesson is already won above, so counting starts at 1; with two lessons the
            // loop runs once.
            for (var lesson = 1; lesson < lessons; lesson++)
            {
                ann.Until(() => GameLoop.Find<EndGamePopup>() is not null);
                GameLoop.Find<EndGamePopup>()!.OnClick_ButtonHome();
                ann.Until(() => GameLoop.Find<BattleTab>() is not null);
                GameLoop.Find<BattleTab>()!.OnClickStartOnlineBattleButton();
                ann.Until(() => IsPlaying);
                Win(ann);
            }
            Preferences.Save();
        }
        line.Break();
        using var again = Start(line.Address);
        var packs = GameRun.Listen<PackDataResponseFromServer>();
        // The trophies are reached only when both victories have been credited, each with
        // TrophyRules.Lesson.
        again.Until(() => Player.Me.trophy == lessons * TrophyRules.Lesson && GameLoop.Find<ChangeNamePopup>() is not null);
        GameLoop.Find<ChangeNamePopup>()!.ButtonChangeNameOnClick();
        for (var pack = 1; pack <= lessons; pack++)
        {
            // An answer may come more than once for the same pack, so different ids are counted.
            // The popup must not be closing, or the one just closed would be taken for the next.
            again.Until(() => packs.DistinctBy(answer => answer.currentTimePackUID).Count() == pack && GameLoop.Find<OpenCardPackPopup>() is { IsClosing: false });
            GameLoop.Find<OpenCardPackPopup>()!.ClosePopup();
        }
        await SignInAgain(server, again);
        Assert.Equal((lessons, lessons * TrophyRules.Lesson), (Victories, Player.Me.trophy));
        Assert.Null(Gifts.Now.WonPack);
    }

    private static void Win(GameRun ann)
    {
        // Zen waits for a card.
        MessageBus.Publish(new UnPauseGame());
        // Team 1 is the opponent: when it surrenders, the state becomes Win for the player.
        TestServerSimulation.Existing!.battleSimulator!.OnGetUserInput(new() { InputType = UserInputType.Surrender, TeamId = 1 });
        ann.Until(() => Contexts.sharedInstance.game.gameState.value == GameState.Win);
    }

    private static async Task SignInAgain(ServerForGames server, GameRun ann)
    {
        // Listening starts before the restart, so the login that follows cannot be missed.
        var logins = GameRun.Listen<OnLoginStatusChanged>();
        await server.Restart();
        ann.Until(() => logins.Count > 0 && IsHome);
    }
}
