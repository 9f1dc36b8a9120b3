using System.Collections;

namespace Quarvel.Client.Kit;

/// <summary>How a pooled object gives itself back.</summary>
public sealed class PoolingSupportBlock : Component
{
    /// <summary>Not before the next frame; not at all if the object is off, or is switched off before.</summary>
    public void ReturnPool(float delay)
    {
        if (Owner.Active) Run(Return());

        IEnumerator Return()
        {
            if (delay > 0) yield return Wait.Seconds(delay);
            else yield return null;
            DoReturnPool();
        }
    }

    public void DoReturnPool() => Pool.Recycle(Owner);
}
