/*
 * Plays the puppet show three times within one run, closing it in between, and gathers the pages
 * shown in a set, which reaches the number of shows only if no page comes twice.
 */
using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public class PuppetShowTests
{
    [Fact]
    public void Each_show_plays_one_piece_and_the_next_show_another()
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Load(SceneName.LobbyScene);
        HashSet<SceneObject> played = [];
        for (var shows = 1; shows <= 3; shows++)
        {
            PuppetShow.Play(null);
            run.Seconds(1);
            var show = GameLoop.Find<PuppetShow>()!;
            played.Add(Assert.Single(GameLoop.Find<TutStepByImage>()!.allSteps, step => step.Page.ActiveSelf).Page);
            Assert.Equal(shows, played.Count);
            show.ClosePopup();
            run.Seconds(1);
        }
    }
}
