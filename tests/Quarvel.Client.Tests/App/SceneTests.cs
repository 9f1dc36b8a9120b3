/*
 * Loads scenes in a GameRun and counts the messages published on the way, to check the return to
 * the first scene and the single report of loading time.
 */
using Quarvel.Engine;
using static Quarvel.Client.App.NetworkReachability;

namespace Quarvel.Client.Tests;

public class SceneTests
{
    /// <summary>
    /// In the lobby, a switch from one kind of network to another counts as much as a loss, but
    /// gaining one after having none doesn't. In the first scene there is nowhere to go back to.
    /// </summary>
    [Theory]
    [InlineData(SceneName.LobbyScene, ReachableViaLocalAreaNetwork, NotReachable, true)]
    [InlineData(SceneName.LobbyScene, ReachableViaCarrierDataNetwork, ReachableViaLocalAreaNetwork, true)]
    [InlineData(SceneName.LobbyScene, NotReachable, ReachableViaLocalAreaNetwork, false)]
    [InlineData(SceneName.FirstScene, ReachableViaLocalAreaNetwork, NotReachable, false)]
    [InlineData(SceneName.FirstScene, ReachableViaCarrierDataNetwork, ReachableViaLocalAreaNetwork, false)]
    public void A_lost_or_changed_network_leads_back_to_the_first_scene(SceneName scene, NetworkReachability before, NetworkReachability now, bool leadsBack)
    {
        using var run = new GameRun();
        run.Load(scene);
        // Listening starts after the load, so only events caused by the trigger are counted.
        var back = GameRun.Listen<PushBackToFirstSceneEvent>();

        MessageBus.Publish(new ConnectionStatusTrigger(before, now));
        run.Frames(1);

        Assert.Equal(leadsBack ? 1 : 0, back.Count);
        Assert.Equal(leadsBack ? SceneName.FirstScene : scene, GameSceneLoader.Instance.currentScene);
        // The loader and the engine each keep their own idea of the current scene, and the two
        // must agree.
        Assert.Equal(GameSceneLoader.Instance.currentScene.ToString(), Scenes.Running.Name);
    }

    [Fact]
    public void The_time_of_loading_is_reported_once_in_a_run()
    {
        using var run = new GameRun();
        // This listener has to be there before the first load, or the one report could be missed.
        var reports = GameRun.Listen<GameAnalyticsData>();

        run.Load(SceneName.LobbyScene);
        run.Load(SceneName.Gameplay);
        run.Load(SceneName.FirstScene);
        run.Load(SceneName.LobbyScene);

        Assert.Single(reports, report => report.gameAnalyticsEvent == GameAnalyticsEvent.general_time_loading);
    }
}
