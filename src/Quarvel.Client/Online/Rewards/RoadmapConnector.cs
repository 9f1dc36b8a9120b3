using Quarvel.Client.App;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;

namespace Quarvel.Client.Online;

/// The trophy road's rewards.
public sealed class RoadmapConnector : ServerConnector
{
    private int _asked;

    public RoadmapConnector(TCPServer server) : base(server) => MessageBus.Subscribe<RequestRoadmapReward>(wish =>
    {
        if (wish.data is not { } step) return;
        _asked = step.Id;
        Send(OperationsCode.Roadmap, new() { [ParameterCode.Roadmap] = step.Id, [ParameterCode.PackUID] = GameSingleton.Instance.CurrentTimePackUID });
    }).AddTo(_disposable);

    private static RoadmapLocalData Road => RoadmapLocalData.Now;

    public override void OnOperationResponse(Message response)
    {
        // Packs are asked for until they come: the same step may be answered several times.
        if (response.Operation != OperationsCode.Roadmap || _asked <= Road.gotRewardCheckPoint) return;
        var reward = response.Int(ParameterCode.Reward);
        Road.gotRewardCheckPoint = _asked;
        MessageBus.Publish(new ResponseRoadmapReward(reward));
        MessageBus.Publish(new OnChangeDataRoadMap());
    }

    public override void OnEvent(Message eventData)
    {
        if (eventData.Event != EventCode.Trophy || eventData.Int(ParameterCode.Trophy) is var trophies && trophies < Road.currentTrophyMax) return;
        Road.OnUserMaxTrophyChanged(trophies);
        MessageBus.Publish(new OnChangeDataRoadMap());
    }
}
