using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// The trophy road of somebody who is half way up and has rewards to collect. Every claim is granted.
[TestScene("road")]
internal sealed class RoadScene : Component
{
    protected override void OnCreated()
    {
        FirstLoadingScene.WakeAll();
        Timers.AfterFrames(2, Build);
    }

    private static void Build()
    {
        Player.Me = new("Morvane", 1962) { countryCode = "fr", gold = 12480, gem = 365 };
        Player.Me.arenaData!.Init(8);
        RoadmapLocalData.Now.Init(2130, 27);
        MessageBus.Subscribe<RequestRoadmapReward>(wish => Timers.AfterSeconds(0.2f, () =>
        {
            RoadmapLocalData.Now.gotRewardCheckPoint = wish.data!.Id;
            MessageBus.Publish(new ResponseRoadmapReward(wish.data.Rewardidoptions.FirstOrDefault(wish.data.Id)));
        }));
        var root = TestScreen.Canvas();
        root.Backdrop("GUI/LobbyBackground/Arena8");
        root.Enter();
        PopupManager.Instance.ShowRoadmapPopup(RoadmapScrollViewType.ScrollToCurrentCollectableReward);
    }
}
