/*
 * Spawns flying icons one by one from a coroutine, then returns its own object to the pool. Each
 * icon gets the same route and callback and looks after itself from there.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Sends a group of icons on their way, one after the other.
public sealed class EffectIncrease : Component
{
    public PoolingSupportBlock poolingSupportBlock = null!;

    public void Init(ResourceType type, int effectAmount, Vector3 originPosition, Vector3 targetPosition, RectTransform parentRectTransform, float duration, Action? actionOnFinish, float interval)
    {
        Run(Send());

        IEnumerator Send()
        {
            var template = GameSingleton.Instance.GameConfigManager.VisualDatabase.vFXDatabase.effectIncreaseItem;
            for (var i = 0; i < effectAmount; i++)
            {
                // Icons hang under the given parent, not under this object, so they fly on after
                // it has gone back.
                Pool.Spawn(template, parentRectTransform.Owner)?.Get<EffectIncreaseItem>()
                    ?.InitWithWorldPosition(type, new(originPosition.X, originPosition.Y), new(targetPosition.X, targetPosition.Y), duration, actionOnFinish);
                yield return Wait.Seconds(interval);
            }
            // Reached at once when effectAmount is zero, and otherwise one interval after the last
            // icon.
            poolingSupportBlock.ReturnPool(0);
        }
    }
}
