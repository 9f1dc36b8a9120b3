/*
 * Holds a unit in the movement of its first hard effect, chosen once on entering.
 */
namespace Quarvel.Client.Battle;

/// Stunned or frozen.
public sealed class TroopViewUnderHardCcState(BaseTroopViewController troopView) : BaseTroopViewState(troopView)
{
    public override void OnEnter()
    {
        if (_troopView.StatusEffects is { } effects && effects.GetHardCcId() is not TroopState.None and var movement) Play(movement, effects.GetAnimationSpeed());
    }

    /// <summary>
    /// The base method would put idle in place of the stun with each snapshot.
    /// </summary>
    public override void OnUpdate() { }
}
