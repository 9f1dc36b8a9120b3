/*
 * Turns the player's filtered inputs into packed data for the battle's server. GameInit subscribes
 * to them and Teardown ends the subscription. In between, OnGetUserInput has MakeInput build the
 * message and DataPacker pack it, then publishes it for the offline server or the real one, as
 * runningOffline says.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Takes the player's inputs to whoever runs the battle.
public sealed class ClientInOutManager : IManager
{
    private readonly Bag _disposable = new();

    /// The battle is played against the server inside the game.
    public bool runningOffline => BattleSetup.Now.IsOffline;

    public void Init() { }
    public void PosInit() { }
    public void OnDisable() { }

    /// What an earlier battle left would send everything twice.
    public void GameInit()
    {
        _disposable.Clear();
        MessageBus.Subscribe<InputFilterData>(OnGetUserInput).AddTo(_disposable);
    }

    public void Teardown() => _disposable.Clear();

    public void OnGetUserInput(InputFilterData inputFilterData)
    {
        // An input is dropped without a word when MakeInput does not know its type or the packer
        // returns null.
        if (MakeInput(inputFilterData) is not { } input || DataPacker.CreateInputData(input) is not { } data) return;
        if (runningOffline)
        {
            MessageBus.Publish(new ClientToServerDummyDataPacket(data));
            return;
        }
        LogMessage.Log($"Send input {input.InputType} to the server");
        MessageBus.Publish(new SendInputUnit(data));
    }

    private static UserInput? MakeInput(InputFilterData filtered)
    {
        switch (filtered.InputType)
        {
            case UserInputType.SpawnTroop or UserInputType.DeployCardInHand:
                var frame = Contexts.sharedInstance.game.gameFrame.value;
                LogMessage.Log($"Client >> frameid {frame}");
                // A card from the hand is named by its slot, a spawned troop by its id, and both
                // travel in the same field. The input type tells them apart.
                var troopId = filtered.InputType == UserInputType.DeployCardInHand ? filtered.slotIDSelecting : filtered.troopIdSelecting;
                // Just the first unit number is sent. A missing or an empty list both become −1.
                return new DeployTroop(filtered.InputType, filtered.teamId, troopId, filtered.troopUid?.FirstOrDefault(-1) ?? -1, filtered.keyUpPosition, frame);
            case UserInputType.Retreat or UserInputType.CancelRetreat or UserInputType.Surrender:
                return new UserInput(filtered.InputType, filtered.teamId);
            default:
                return null;
        }
    }
}

/// A packed input for the game server.
public readonly record struct SendInputUnit(int[] data);
