/*
 * Keeps the local copy of the casual modes in step with the server. Requests go out from the bus,
 * and each readable CasualModeInformation answer overwrites the stored progress and is then
 * announced. The answer to a claim is not handled here, so the stored progress changes only with
 * the next information answer.
 */
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;

namespace Quarvel.Client.Online;

/// How the casual modes and their giant quest stand.
public sealed class CasualModeConnector : ServerConnector
{
    public CasualModeConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<RequestUpdateCasualModeInformation>(_ => Send(OperationsCode.CasualModeInformation)).AddTo(_disposable);
        MessageBus.Subscribe<RequestClaimGiantQuestReward>(wish => Send(OperationsCode.CasualModeClaimReward, new() { [ParameterCode.PackUID] = wish.packUID })).AddTo(_disposable);
    }

    public override void OnOperationResponse(Message response)
    {
        if (response.Operation != OperationsCode.CasualModeInformation || RecordJson.Read<UserCasualModeData>(response.Text(ParameterCode.Data)) is not { } news) return;
        var data = CasualModeLocalData.Now;
        (data.currentChickenWing, data.claimRewardCount, data.rewardState) = (news.RewardProgress, news.ClaimRewardCount, news.RewardState);
        data.rewardPerModeDatas = [.. news.RewardPerModeDatas];
        data.giantQuestStartTime = new(news.StartTimeQuest, DateTimeKind.Utc);
        // A start time other than the remembered one means a new quest. It is remembered first and
        // the bubble switched on, so a second answer with the same start leaves the bubble as the
        // player left it.
        if (data.giantQuestStartTime != data.GetOldStartTime())
        {
            data.SetOldStartTime(data.giantQuestStartTime);
            data.SetIsShowGiantQuestNotiBubble(1);
        }
        MessageBus.Publish(new OnGetCasualModeInformationResponse());
    }
}
