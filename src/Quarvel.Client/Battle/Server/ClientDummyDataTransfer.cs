/*
 * Carries data both ways between the client and a simulator in the same process. Input packets
 * come in over the message bus, are decoded and go to the simulator; its snapshots go out as bus
 * events marked offline. Init must run first, as it sets the simulator and subscribes to the
 * input. At the end of a game the statistics are read before the subscriptions are cleared.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Stands in for the network between the client and the battle that runs inside it.
public sealed class ClientDummyDataTransfer : DataTransfer
{
    private readonly Bag disposables = new();
    private BattleSimulator? battleSimulator;
    private GamePlayStatisticModule? statisticModule;

    public void Init(BattleSimulator battleSimulator)
    {
        this.battleSimulator = battleSimulator;
        statisticModule = new(battleSimulator, new EngineLogService());
        MessageBus.Subscribe<ClientToServerDummyDataPacket>(packet => OnReciveData(packet.data)).AddTo(disposables);
    }

    public void OnReciveData(int[] data) => battleSimulator?.OnGetUserInput(DataPacker.DecocdeInputData(data));

    public void SendData(int[] data) => MessageBus.Publish(new SnapShootDataEvent(data, IsOffline: true));

    public void SendDataGameover(int[] data) => SendData(data);

    public void OnEndGame()
    {
        statisticModule?.GetGameResult();
        // Without a module, as when Init has not run, the list is empty and not null.
        EndBattleInfo.Last.hardestHitters = statisticModule?.GetHardestHitters(GameSingleton.Instance.TeamId) ?? [];
        disposables.Clear();
    }

    public void SendChat(int idChat, int teamId) => MessageBus.Publish(new PlayerChatMessageReceive(idChat, teamId));

    public void Close() => disposables.Dispose();
}

/// A player shows an emoji.
public readonly record struct PlayerChatMessageReceive(int emojiID, int teamID);
