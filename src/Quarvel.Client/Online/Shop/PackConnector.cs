using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Rules;

namespace Quarvel.Client.Online;

/// Packs, the keys that open them, and the slots where they wait. Whatever a pack was given for, its contents come the same way.
public sealed class PackConnector : PayingConnector
{
    /// Slots whose pack is being opened: what the server still says of its countdown comes too late.
    private readonly HashSet<int> _opening = [];

    public PackConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<RequestOpenCardPackEvent>(wish =>
        {
            Gifts.Now.WonPack = null;
            Send(OperationsCode.OpenLootBox, new() { [ParameterCode.PackId] = (int)wish.pack, [ParameterCode.PackUID] = wish.packUID, [ParameterCode.Param_1] = wish.isEnoughKey ? 0 : 1 });
        }).AddTo(_disposable);
        MessageBus.Subscribe<TestRequestCardPack>(wish => Send(OperationsCode.OpenLootBox, new() { [ParameterCode.PackId] = (int)wish.type, [ParameterCode.PackUID] = wish.packUID })).AddTo(_disposable);
        MessageBus.Subscribe<ConfirmGetPackFromServer>(pack => Send(OperationsCode.ConfirmCardPack, new() { [ParameterCode.PackUID] = pack.currentTimePackUID })).AddTo(_disposable);
        MessageBus.Subscribe<SkipPackRequest>(wish =>
        {
            Gifts.Now.WonPack = null;
            SendWhenConnected(OperationsCode.SkipLootBox, new() { [ParameterCode.PackId] = (int)wish.pack });
        }).AddTo(_disposable);

        MessageBus.Subscribe<RequestCountdownChestSlot>(wish => SendSlot(OperationsCode.OpenSlot, wish.slotID)).AddTo(_disposable);
        MessageBus.Subscribe<RequestReduceUnlockTime>(wish => SendSlot(OperationsCode.ChestReduceTimeByAds, wish.slotID)).AddTo(_disposable);
        MessageBus.Subscribe<RequestOpenChestSlotByGem>(wish =>
        {
            _opening.Add(wish.slotID);
            Send(OperationsCode.UnlockChestSlotByGem, new() { [ParameterCode.IdSlot] = wish.slotID, [ParameterCode.Gem] = wish.price, [ParameterCode.PackUID] = wish.packUID });
        }).AddTo(_disposable);
        MessageBus.Subscribe<RequestRefused>(refusal =>
        {
            if (refusal.operation == OperationsCode.UnlockChestSlotByGem) _opening.Clear();
        }).AddTo(_disposable);
        // Only the developers' panel asks, and servers for players refuse it.
        MessageBus.Subscribe<RequestAddChest>(_ => Send(OperationsCode.AddChestSlot)).AddTo(_disposable);

        // A counter asks, not the player: he needn't hear that the line is away.
        MessageBus.Subscribe<RefreshNumberCardPackKey>(_ =>
        {
            if (GameInternetConnection.IsInternetAvailable(false) && Server.IsConnect()) Send(OperationsCode.ChestSlot);
        }).AddTo(_disposable);
        MessageBus.Subscribe<RequestBuyKeyEvent>(wish =>
        {
            if (IsConnected) Pay(OperationsCode.BuyKey, new() { [ParameterCode.KeyPack] = wish.numberKey });
        }).AddTo(_disposable);
    }

    protected override void OnAnswer(Message response)
    {
        switch (response.Operation)
        {
            case OperationsCode.Login:
                _opening.Clear();
                HomeChestSlotData.Now.Clear();
                TakeWaitingPacks(response);
                break;
            case OperationsCode.OpenLootBox:
                if (response.Has(ParameterCode.Reward)) Gifts.Now.WonPack = RecordJson.Read<WinRewardData>(response.Text(ParameterCode.Reward));
                TakePack(response);
                break;
            case OperationsCode.UnlockChestSlotByGem:
                _opening.Clear();
                TakePack(response);
                break;
            case OperationsCode.OpenSlot or OperationsCode.ChestReduceTimeByAds: TakeSlot(response); break;
            case OperationsCode.ChestSlot: TakeKeys(response); break;
            case OperationsCode.BuyKey: MessageBus.Publish(new ItemResourcePurchasedEvent(CurrencyType.Key, default)); break;
        }
    }

    /// What was opened without being seen, and the won pack that nobody has opened.
    private static void TakeWaitingPacks(Message login)
    {
        Gifts.Now.WonPack = login.Has(ParameterCode.Reward) ? RecordJson.Read<WinRewardData>(login.Text(ParameterCode.Reward)) : null;
        if (!login.Has(ParameterCode.ContentPack)) return;
        foreach (var pack in RecordJson.Read<UnseenPack[]>(login.Text(ParameterCode.ContentPack)) ?? [])
            MessageBus.Publish(new PackDataResponseFromServer(pack.content, pack.packUID, isCounted: true));
    }

    private static void TakePack(Message answer)
    {
        if (RecordJson.Read<CardPackContentData>(answer.Text(ParameterCode.ContentPack)) is not { } contents) return;
        // Known before the screen shows the pack: there it offers the bonus.
        if (contents.bonusCardData is { } bonus) VideoRewardLocalData.Now.SetPackBonusData(bonus.ConvertAll(item => item.Reward));
        else VideoRewardLocalData.Now.ClearBonusData();
        if (!TestConfig.Instance.TestBlockPackFromServer)
            MessageBus.Publish(new PackDataResponseFromServer(contents, answer.Has(ParameterCode.PackUID) ? answer.Text(ParameterCode.PackUID) : ""));
    }

    /// A pack that couldn't be opened is back, with the time that it still takes.
    public void TakeSlot(Message answer)
    {
        if (RecordJson.Read<SlotData>(answer.Text(ParameterCode.SlotData)) is not { } slot || _opening.Contains(slot.Slot)) return;
        HomeChestSlotData.Now.SetChestSlotData(slot);
        MessageBus.Publish(new ChestSlotCallback(slot));
    }

    private static void TakeKeys(Message answer)
    {
        GameSingleton.Instance.CardPackDataManager.GetDataFromServer(answer.Int(ParameterCode.KeyPack), answer.Text(ParameterCode.TimeKey));
        KeyInfoPopupLocalData.Now.GetDataFromServer(answer.Int(ParameterCode.Param_1), answer.Long(ParameterCode.Param_2));
        MessageBus.Publish(new RequestUpdateKeyUI());
    }

    private void SendSlot(OperationsCode code, int slot) => Send(code, new() { [ParameterCode.IdSlot] = slot });

    /// What the player would no longer expect when the line is back.
    private void SendWhenConnected(OperationsCode code, Parameters? values = null)
    {
        if (IsConnected) Send(code, values);
    }

    private bool IsConnected => GameInternetConnection.IsInternetAvailable(true) && Server.IsConnect();
}
