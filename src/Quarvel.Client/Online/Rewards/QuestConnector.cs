/*
 * Passes quest requests to the server and its answers to the QuestManager, which holds the list.
 * Buying goes through Pay, so a second press while the first is unanswered sends nothing; listing
 * and claiming are sent directly. The answer to a purchase has no branch in OnAnswer, as the base
 * class has already ended the wait.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Rules;

namespace Quarvel.Client.Online;

/// The player's quests and what they pay.
public sealed class QuestConnector : PayingConnector
{
    public QuestConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<RequestQuests>(_ => Send(OperationsCode.Quest)).AddTo(_disposable);
        MessageBus.Subscribe<RequestBuyQuest>(_ => Pay(OperationsCode.BuyQuest)).AddTo(_disposable);
        MessageBus.Subscribe<RequestQuestReward>(wish => Send(OperationsCode.QuestReward, new()
        {
            [ParameterCode.QuestId] = wish.questId, [ParameterCode.PackUID] = wish.packUID == "" ? null : wish.packUID,
        })).AddTo(_disposable);
    }

    public override bool Sends(OperationsCode code) => code is OperationsCode.Quest or OperationsCode.QuestReward or OperationsCode.BuyQuest;

    protected override void OnAnswer(Message response)
    {
        var quests = GameSingleton.Instance.QuestManager;
        if (response.Operation == OperationsCode.Quest) quests.OnGetQuestDataFromServer(RecordJson.Read<List<QuestDataModel>>(response.Text(ParameterCode.Quest)) ?? []);
        else if (response.Operation == OperationsCode.QuestReward)
        {
            var id = response.Int(ParameterCode.QuestId);
            // Looked up before the quest is confirmed below, while the list is still unchanged. An
            // unknown id or a reward other than a card adds no prize, but the quest is confirmed
            // all the same.
            if (quests.QuestList.Find(quest => quest.Id == id)?.rewardData is { rewardType: RewardType.Card } card)
                Gifts.Now.AddPrizes([card.Reward], "Quest");
            quests.OnServerConfirmQuestComplete(id);
        }
    }
}
