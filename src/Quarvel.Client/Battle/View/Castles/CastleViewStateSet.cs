/*
 * Reuses the tower's view states for a castle and replaces just the one for Dead, which starts
 * Stun on entering and then does nothing per frame.
 */
namespace Quarvel.Client.Battle;

public sealed class CastleViewStateSet(CastleEntityViewController castle) : TowerViewStateMachineSet(castle)
{
    public override BaseTroopViewState? CreateState(CharacterState state) => state == CharacterState.Dead ? new CastleViewDeadState(_troopView) : base.CreateState(state);
}

/// The hero reels on the ruins.
public sealed class CastleViewDeadState(BaseTroopViewController castle) : BaseTroopViewState(castle)
{
    public override void OnEnter() => Play(TroopState.Stun);
    public override void OnUpdate() { }
}
