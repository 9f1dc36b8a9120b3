using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Social;

namespace Quarvel.Client.Online;

/// The player's quests and what they pay.
public sealed class QuestConnector : ServerConnector
{
    public QuestConnector(TCPServer server) : base(server) =>
        MessageBus.Subscribe<RequestQuestReward>(wish => Send(OperationsCode.QuestReward, new()
        {
            [ParameterCode.QuestId] = wish.questId, [ParameterCode.PackUID] = wish.packUID == "" ? null : wish.packUID,
        })).AddTo(_disposable);

    public override void SendRequestToServer(OperationsCode operationCode, Parameters? table, bool showLoadingPopup)
    {
        if (operationCode is OperationsCode.Quest or OperationsCode.QuestReward or OperationsCode.BuyQuest) Send(operationCode, table);
    }

    public override void OnOperationResponse(Message response)
    {
        var quests = GameSingleton.Instance.QuestManager;
        if (response.Operation == OperationsCode.Quest) quests.OnGetQuestDataFromServer(RecordJson.Read<List<QuestDataModel>>(response.Text(ParameterCode.Quest)) ?? []);
        else if (response.Operation == OperationsCode.QuestReward) quests.OnServerConfirmQuestComplete(response.Int(ParameterCode.QuestId));
    }
}
