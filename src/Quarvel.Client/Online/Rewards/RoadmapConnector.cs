/*
 * Claims steps of the trophy road and follows the player's highest trophy count. The step asked
 * for is kept in _asked, because the answer is judged by it and not by an id of its own.
 * RoadmapLocalData holds how far the rewards have been taken.
 */
using Quarvel.Client.App;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Online;

/// The trophy road's rewards.
public sealed class RoadmapConnector : ServerConnector
{
    private RoadmapRewardConfigData? _asked;

    public RoadmapConnector(TCPServer server) : base(server) => MessageBus.Subscribe<RequestRoadmapReward>(wish =>
    {
        if (wish.data is not { } step) return;
        _asked = step;
        Send(OperationsCode.Roadmap, new() { [ParameterCode.Roadmap] = step.Id, [ParameterCode.PackUID] = wish.packUID });
    }).AddTo(_disposable);

    private static RoadmapLocalData Road => RoadmapLocalData.Now;

    public override void OnOperationResponse(Message response)
    {
        // Packs are asked for until they come: the same step may be answered several times.
        if (response.Operation != OperationsCode.Roadmap || _asked is not { } step || step.Id <= Road.gotRewardCheckPoint) return;
        var reward = response.Int(ParameterCode.Reward);
        // Raised before anything is given, which makes repeats harmless: with the mark at 3, step
        // 4 passes and sets it to 4, and a second answer for step 4 stops at the check above.
        Road.gotRewardCheckPoint = step.Id;
        if (step.REWARDTYPE == RewardType.Card) Gifts.Now.AddPrizes([new(RewardType.Card, reward, step.Rewardquantity)], "RoadMap");
        MessageBus.Publish(new ResponseRoadmapReward(reward));
        MessageBus.Publish(new OnChangeDataRoadMap());
    }

    public override void OnEvent(Message eventData)
    {
        // The count is read only for a Trophy event. With a maximum of 300, 299 is passed over,
        // while 300 and more go on.
        if (eventData.Event != EventCode.Trophy || eventData.Int(ParameterCode.Trophy) is var trophies && trophies < Road.currentTrophyMax) return;
        Road.OnUserMaxTrophyChanged(trophies);
        MessageBus.Publish(new OnChangeDataRoadMap());
    }
}
