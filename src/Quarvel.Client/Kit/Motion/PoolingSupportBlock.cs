using System.Collections;

namespace Quarvel.Client.Kit;

/// How a pooled object gives itself back.
public sealed class PoolingSupportBlock : Component
{
    /// Not before the next frame; not at all if the object is off, or is switched off before.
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
