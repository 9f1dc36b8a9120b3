namespace Quarvel.Simulation;

public enum KestrelStatus
{
    Success = 0,
    Failure = 1,
    Running = 2,
}

/// A node of a bot's behaviour tree. It keeps its state from tick to tick until somebody resets it.
public class TreeNode
{
    public virtual KestrelStatus Tick(float timeTick, AISimulatorContext context) => KestrelStatus.Failure;

    public virtual void Reset()
    {
    }
}
