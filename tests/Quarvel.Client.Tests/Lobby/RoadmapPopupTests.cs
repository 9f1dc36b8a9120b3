using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public class RoadmapPopupTests
{
    [Fact]
    public void Rewards_are_claimed_one_after_the_other_however_often_one_taps()
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        Player.Me = new("Ann", 90);
        Player.Me.arenaData!.Init(1);
        RoadmapLocalData.Now.Init(90, 0);
        run.Load(SceneName.LobbyScene);
        run.Seconds(1);
        var line = new OwnLine(server => new RoadmapConnector(server));
        run.Play("press RoadButton\nwait for RoadmapPopup\nwait 3\npress CollectButton\npress CollectButton\nwait 0.2");

        var asked = Assert.Single(line.Asked);
        Assert.Equal(1, asked.Int(ParameterCode.Roadmap));
        // The same answer twice must not skip a step.
        line.Answer(OperationsCode.Roadmap, new() { [ParameterCode.Reward] = 1 });
        line.Answer(OperationsCode.Roadmap, new() { [ParameterCode.Reward] = 1 });
        Assert.Equal(1, RoadmapLocalData.Now.gotRewardCheckPoint);

        run.Play("wait 1\npress CollectButton\nwait 0.2");
        Assert.Equal(2, line.Asked[^1].Int(ParameterCode.Roadmap));
        // Who moves in comes out of a hat, and into the collection.
        line.Answer(OperationsCode.Roadmap, new() { [ParameterCode.Reward] = 1005 });
        run.Play("press LuckySpinRewardPopup/TakeButton\nwait for no LuckySpinRewardPopup");
        Assert.True(run.Game.CardManager.IsCardOwned(1005));
        Assert.Empty(run.Errors);

        run.Play("back\nwait for no RoadmapPopup");
    }
}
