using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class DayTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void After_a_day_on_a_bad_line_the_game_shows_what_the_server_holds(int seed)
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var town = new Town(new(seed));
        var packs = GameRun.Listen<PackDataResponseFromServer>();
        town.Greet();
        Wait(() => run.Game.ShopDataManager.DailyDealItems.Count == 3);

        // A pack is asked for again and again until it is there.
        Open(id => MessageBus.Publish(new RequestQuestReward(35, id)));
        Open(run.Game.ShopDataManager.DailyDealItems[1].BuyItem);
        run.Game.ShopDataManager.DailyDealItems[0].BuyItem();
        Open(id => MessageBus.Publish(new RequestOpenCardPackEvent(true, CardPackType.GoldenPack, id)));
        MessageBus.Publish(new LuckySpinRequest(DailySpinType.FreeSpin, 1));
        Open(id => MessageBus.Publish(new RequestClaimDailyReward(4, 0, id)));
        Wait(() => town.IsQuiet);

        var me = Player.Me;
        Assert.Equal((town.Gold, town.Gems), (me.gold, me.gem));
        Assert.Equal(town.Deals.Select(deal => deal.isItemCollected), run.Game.ShopDataManager.DailyDealItems.Select(deal => deal.isCollected));
        Assert.Equal(town.Quests.Count, run.Game.QuestManager.NumberCompletedQuest);
        Assert.Equal(town.Spins, LuckySpinLocalData.Now.freeTurnAmount);
        Assert.False(DailyRewardLocalData.Now.IsTodayRewardAvailable());
        Assert.Equal(town.Packs, packs.Select(pack => pack.currentTimePackUID).ToHashSet());
        Assert.Empty(run.Errors);

        void Open(Action<string> ask)
        {
            var id = Guid.NewGuid().ToString();
            for (var frame = 0; packs.TrueForAll(pack => pack.currentTimePackUID != id); frame++)
            {
                Assert.True(frame < 1000);
                if (frame % 4 == 0) ask(id);
                town.Service();
            }
        }

        void Wait(Func<bool> done)
        {
            for (var frame = 0; !done(); frame++)
            {
                Assert.True(frame < 1000);
                town.Service();
            }
        }
    }

    /// A small server of one player, behind a line that breaks now and then. What was under way arrives later, in order and once.
    private sealed class Town : IServerPeer
    {
        private readonly Random _chance;
        private readonly OwnLine _line;
        private readonly Queue<Message> _asked = [];
        private readonly Queue<Action> _told = [];
        private int _broken;

        public Town(Random chance)
        {
            _chance = chance;
            _line = new(server => new PurseConnector(server), server => new PackConnector(server), server => new QuestConnector(server), server => new ShopConnector(server),
                server => new DailyRewardConnector(server), server => new LuckySpinConnector(server));
            foreach (var connector in TCPServer.Instance.listConnector) connector.Init(this);
        }

        public int Gold { get; private set; } = 500;
        public int Gems { get; } = 50;
        public int Spins { get; private set; } = 2;
        public bool IsDayDue { get; private set; } = true;
        public HashSet<string> Packs { get; } = [];
        public DailyDealData[] Deals { get; } = [Deal(1, DailyDealItemType.Card, 1000), Deal(2, DailyDealItemType.CardPack, 3), Deal(3, DailyDealItemType.Gem, 0)];
        public List<QuestDataModel> Quests { get; } = [new() { Id = 35, status = QuestState.Complete }, new() { Id = 36, status = QuestState.Complete }];
        public bool IsQuiet => _asked.Count + _told.Count == 0;

        public void Greet()
        {
            TellBalance();
            TellDay();
            Answer(OperationsCode.UserDailyDeal, new() { [ParameterCode.DateTime] = 0L, [ParameterCode.Param_1] = 0, [ParameterCode.Param_2] = 0, [ParameterCode.DailyDeal] = RecordJson.Write(Deals) });
            Answer(OperationsCode.Quest, new() { [ParameterCode.Quest] = RecordJson.Write(Quests) });
        }

        public void Send(Message request) => _asked.Enqueue(request);

        public void Service()
        {
            if (_broken == 0 && _chance.Next(5) == 0) _broken = _chance.Next(20);
            if (_broken > 0)
            {
                _broken--;
                return;
            }
            for (var count = _chance.Next(4); count > 0 && _told.TryDequeue(out var tell); count--) tell();
            for (var count = _chance.Next(4); count > 0 && _asked.TryDequeue(out var wish); count--) Hear(wish);
        }

        public void Connect(string address, string applicationName) { }
        public void Disconnect() { }

        private void Hear(Message wish)
        {
            switch (wish.Operation)
            {
                case OperationsCode.QuestReward:
                    if (Quests.RemoveAll(quest => quest.Id == wish.Int(ParameterCode.QuestId)) > 0) Answer(OperationsCode.QuestReward, new() { [ParameterCode.QuestId] = wish.Int(ParameterCode.QuestId) });
                    Give(wish);
                    break;
                case OperationsCode.BuyDailyDeal:
                    var deal = Deals[wish.Int(ParameterCode.PackId) - 1];
                    if (!deal.isItemCollected)
                    {
                        deal.isItemCollected = true;
                        Gold -= deal.priceInGold;
                        Answer(OperationsCode.BuyDailyDeal);
                        TellBalance();
                    }
                    if (deal.dealType == DailyDealItemType.CardPack) Give(wish);
                    break;
                case OperationsCode.OpenLootBox: Give(wish); break;
                case OperationsCode.DailySpin:
                    Spins--;
                    Answer(OperationsCode.DailySpin, new() { [ParameterCode.FreeSpinCount] = Spins, [ParameterCode.Param_1] = 0, [ParameterCode.Param_2] = 0 });
                    break;
                case OperationsCode.ClaimDailyReward:
                    IsDayDue = false;
                    Give(wish);
                    TellDay();
                    break;
            }
        }

        private void Give(Message wish)
        {
            var id = wish.Text(ParameterCode.PackUID);
            Packs.Add(id);
            Answer(OperationsCode.OpenLootBox, new() { [ParameterCode.ContentPack] = RecordJson.Write(new CardPackContentData(CardPackType.GoldenPack)), [ParameterCode.PackUID] = id });
        }

        private void TellBalance()
        {
            var (gold, gems) = (Gold, Gems);
            _told.Enqueue(() => _line.Tell(EventCode.UserBalance, new() { [ParameterCode.Gold] = gold, [ParameterCode.Gem] = gems, [ParameterCode.Reason] = "" }));
        }

        private void TellDay()
        {
            var isDue = IsDayDue;
            _told.Enqueue(() => _line.Tell(EventCode.UserDailyRewardData, new() { [ParameterCode.DailyReward] = 4, [ParameterCode.Status] = isDue, [ParameterCode.DateTime] = 0L }));
        }

        private void Answer(OperationsCode code, Parameters? values = null) => _told.Enqueue(() => _line.Answer(code, values));
        private static DailyDealData Deal(int slot, DailyDealItemType type, int content) => new() { slotId = slot, dealType = type, contentId = content, quantity = 1, priceInGold = 40 * slot };
    }
}
