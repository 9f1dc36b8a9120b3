using System.Numerics;

namespace Quarvel.Simulation;

public class DeployTroop : UserInput
{
    /// A card id for `SpawnTroop`, a hand slot for `DeployCardInHand`.
    public int TroopId { get; set; }

    /// The unit id that the sender proposes; negative marks an input that must not be applied.
    public int UId { get; set; }

    public int frameId { get; set; }

    public Vector2 Position { get; set; }

    public DeployTroop()
    {
    }

    public DeployTroop(UserInputType inputType, int teamId) : base(inputType, teamId)
    {
    }

    public DeployTroop(UserInputType inputType, int teamId, int troopId, int uid, Vector2 pos, int clientFrameId = 0)
        : base(inputType, teamId)
    {
        TroopId = troopId;
        UId = uid;
        Position = pos;
        frameId = clientFrameId;
    }
}
