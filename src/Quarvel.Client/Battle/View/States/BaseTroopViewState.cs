using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// What a unit's picture shows while the unit is in one state.
public abstract class BaseTroopViewState(BaseTroopViewController troopView)
{
    protected readonly BaseTroopViewController _troopView = troopView;

    protected GameEntity Unit => _troopView.Entity!;
    protected BaseCharacterAnimationControllerV2? Movements => _troopView.GetAnimatorController();

    public virtual void OnEnter() { }
    public virtual void OnLeave() { }

    /// With each snapshot.
    public virtual void OnUpdate() => Play(GetStateAnimId());

    protected virtual TroopState GetStateAnimId() => TroopState.Idle;

    protected void Play(TroopState movement, float speed = 1) => Movements?.PlayAnimation(_troopView.GetTroopSide(), movement, Unit.isCharacterFlipX, true, speed, true);
}

public sealed class TroopViewMoveState(BaseTroopViewController troopView) : BaseTroopViewState(troopView)
{
    /// World units a second at which the pictures' steps cover the ground.
    private const float PicturesPace = 0.6f;

    private readonly float pace = troopView.CardConfig is { } card && GameSingleton.Instance.GameConfigManager.ConstantsConfig.GetMoveSpeed(card.MOVESPEEDLEVEL, BattleSetup.Now.Mode) is > 0 and var speed ? speed / PicturesPace : 1;

    public override void OnUpdate() => Play(TroopState.Run, pace);
}

public sealed class TowerViewWaitState(BaseTroopViewController troopView) : BaseTroopViewState(troopView);
