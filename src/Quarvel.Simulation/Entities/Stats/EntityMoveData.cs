using System.Numerics;

namespace Quarvel.Simulation;

public class EntityMoveData(float originalSpeed)
{
    private const float SlowestProportion = 0.2f;

    private float buffProportion = 1;
    private float knockbackAcce;
    private float knockbackVelo0;
    private float knockbackDuration;
    private Vector2 knockbackDir;

    public float originalSpeed { get; } = originalSpeed;

    /// How many effects hold the unit still.
    public int freezeCount { get; set; }

    public float countdownFindPath { get; set; }

    /// Where the unit wants to go in this frame.
    public Vector2 preferredMoveVector { get; set; }

    public float knockbackCountdown { get; private set; }

    /// Reads as a fifth at least, however many effects slow the unit.
    public float BuffProportion
    {
        get => Math.Max(buffProportion, SlowestProportion);
        set => buffProportion = value;
    }

    /// Made at the first search: most units never need one.
    public Queue<(int x, int y)>? path { get; set; }

    public float GetCurrentSpeed() => freezeCount > 0 ? 0 : originalSpeed * BuffProportion;

    public void AddBuffProportion(float value) => buffProportion += value;

    public void AddKnockback(Vector2 dir, float distance, float duration)
    {
        if (duration <= 0)
            return;
        knockbackDir = dir;
        knockbackDuration = knockbackCountdown = duration;
        knockbackAcce = -2 * distance / (duration * duration);
        knockbackVelo0 = -knockbackAcce * duration;
    }

    /// The push takes the place of where the unit wanted to go.
    public void ProcessKnockback(float dt)
    {
        knockbackCountdown = Math.Max(knockbackCountdown - dt, 0);
        preferredMoveVector = knockbackDir * (knockbackVelo0 + knockbackAcce * (knockbackDuration - knockbackCountdown)) * dt;
    }
}
