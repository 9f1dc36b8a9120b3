using System.Text.Json;
using Quarvel.Simulation;

namespace Quarvel.Protocol.Tests;

public class RecordJsonTests
{
    /// Other programs read these texts: a renamed member breaks them silently.
    public static TheoryData<object, string> Records => new()
    {
        { new WinRewardData(3, 2, 40) { chikenWings = 1 }, """{"packId":3,"arena_From1":2,"gold":40,"chikenWings":1}""" },
        { new Desk { DeskId = 1, HeroId = 2, Datas = [1000, 1001], Active = true },
            """{"DeskId":1,"HeroId":2,"Datas":[1000,1001],"Active":true,"CardsData":""}""" },
        { new InventoryCard(1000, 3, 12), """{"CardId":1000,"Level":3,"Numb":12}""" },
        { new SlotData { Slot = 1, State = StateChest.Ready },
            """{"Slot":1,"IdArena":0,"PackId":0,"State":2,"SecondsTimeRemaining":0,"TimeToOpenInSec":0}""" },
        { new QuestDataModel { Id = 4, status = QuestState.Complete, rewardData = new() { rewardType = RewardType.Pack, rewardId = 1, rewardQuantity = 1 } },
            """{"Id":4,"progress":0,"status":1,"rewardData":{"rewardType":3,"rewardId":1,"rewardQuantity":1},"isLocked":false,"isShowBuyButton":false,"StartEpochTime":0,"EndEpochTime":0}""" },
        { new LeaderBoardDataItem { Name = "Ada", UserId = "u1" },
            """{"Name":"Ada","Level":0,"Arena":0,"Trophy":0,"UserId":"u1","rankDiffFromLastTimeGetData":0,"index":0,"Rank":0,"Country":"","AvatarId":0,"Status":-1,"SocialId":""}""" },
        { new OfflineChallengeData("a", "b", "Ada"), """{"senderId":"a","receiverId":"b","senderName":"Ada"}""" },
        { new UserCasualModeData { RewardPerModeDatas = [new() { Mode = GameplayMode.FogOfWar, RemainReward = 5 }] },
            """{"RewardProgress":0,"StartTimeQuest":0,"RewardPerModeDatas":[{"Mode":2,"RemainReward":5}],"ClaimRewardCount":0,"RewardState":0}""" },
        { new CardPackContentData(CardPackType.SilverPack) { cardDatas = [new(CardType.CardUnit, 3, 1004)] },
            """{"cardPackType":1,"cardDatas":[{"cardType":2,"quantity":3,"unitId":1004}],"dualChoiceCardDatas":null,"bonusCardData":[]}""" },
    };

    [Theory, MemberData(nameof(Records))]
    public void Records_keep_their_member_names(object record, string json) => Assert.Equal(json, RecordJson.Write(record));

    [Fact]
    public void A_long_list_travels_in_pieces()
    {
        var cards = Enumerable.Range(0, 900).Select(id => new InventoryCard((short)id, 1, 2)).ToArray();

        var pieces = RecordJson.WritePieces(cards);

        Assert.True(pieces.Length > 1);
        Assert.Equal(cards.Select(card => card.CardId), RecordJson.Read<InventoryCard[]>(string.Concat(pieces))!.Select(card => card.CardId));
    }

    [Fact]
    public void Missing_texts_are_empty_and_damage_is_told()
    {
        Assert.Equal("", RecordJson.Read<LeaderBoardDataItem>("""{"Name":null}""")!.Name);
        Assert.Throws<JsonException>(() => RecordJson.Read<Desk[]>("""[{"DeskId":"""));
    }

    [Fact]
    public void Maps_travel_as_columns()
    {
        var map = new MapDataModel { mapId = 1, data = RawMap.Load(1)! };

        var back = RecordJson.Read<MapDataModel>(RecordJson.Write(map))!;

        Assert.Equal(map.data, back.data);
        Assert.Empty(RecordJson.Read<MapDataModel>("""{"mapId":1,"data":[[99]]}""")!.data);
    }
}
