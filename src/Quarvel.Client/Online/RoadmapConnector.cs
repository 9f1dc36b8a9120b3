using Quarvel.Client.App;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;

namespace Quarvel.Client.Online;

/// The trophy road's rewards.
public sealed class RoadmapConnector : ServerConnector
{
    public RoadmapConnector(TCPServer server) : base(server) => MessageBus.Subscribe<RequestRoadmapReward>(wish =>
    {
        if (wish.data is { } step) Send(OperationsCode.Roadmap, new() { [ParameterCode.Roadmap] = step.Id, [ParameterCode.PackUID] = GameSingleton.Instance.CurrentTimePackUID });
    }).AddTo(_disposable);

    private static RoadmapLocalData Road => CacheTool.roadmapLocalData;

    public override void OnOperationResponse(Message response)
    {
        if (response.Operation != OperationsCode.Roadmap) return;
        var reward = response.Int(ParameterCode.Reward);
        Road.gotRewardCheckPoint++;
        MessageBus.Publish(new ResponseRoadmapReward(reward));
        MessageBus.Publish(new OnChangeDataRoadMap());
    }

    public override void OnEvent(Message eventData)
    {
        if (eventData.Event == EventCode.Trophy && eventData.Int(ParameterCode.Trophy) is var trophies && trophies >= Road.currentTrophyMax) Road.OnUserMaxTrophyChanged(trophies);
    }
}
