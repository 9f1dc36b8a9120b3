using System.Numerics;

namespace Quarvel.Simulation;

/// Remembers where a unit's targets stood, so that a missile lands there even if the target is gone.
public class TrackTargetPositionModule(BattleSimulator simulator, BaseGameEntity selfEntity)
{
    public static readonly Vector2 OutsideTheField = new(0, 20);

    private readonly List<(int uid, Vector2 point)> targets = [];

    public void AddTarget(int uid)
    {
        if (IndexOf(uid) < 0 && simulator.GetEntity(uid) is { } unit && unit.IsTargetable(false))
            targets.Add((uid, PointOf(unit)));
    }

    /// The first target that is gone, from the newest on, ends the walk: older ones keep their last points.
    public void Update()
    {
        for (var i = targets.Count - 1; i >= 0; i--)
        {
            var uid = targets[i].uid;
            if (simulator.GetEntity(uid) is not { } unit || !unit.IsAlive() || !unit.IsTargetable(false))
                return;
            targets[i] = (uid, PointOf(unit));
        }
    }

    public Vector2 GetTargetPosition(int uid)
    {
        var index = IndexOf(uid);
        return index < 0 ? OutsideTheField : targets[index].point;
    }

    private Vector2 PointOf(BaseGameEntity unit) =>
        unit.ActivePositionInCirSystem(selfEntity.ActivePositionInCirSystem(Vector2.Zero));

    private int IndexOf(int uid)
    {
        for (var i = 0; i < targets.Count; i++)
            if (targets[i].uid == uid)
                return i;
        return -1;
    }
}
