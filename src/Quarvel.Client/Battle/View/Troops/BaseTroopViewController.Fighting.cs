using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// How a unit gives and takes blows.
public partial class BaseTroopViewController
{
    /// For which an attack's pictures last at their own pace.
    private const float AttackPicturesSeconds = 0.7f;

    public virtual void OnStartAttack(float speed)
    {
        if (artConfigData is { Attackduration: > 0 and var seconds }) speed *= AttackPicturesSeconds / seconds;
        GetCharacterMediator()?.PlayAttackAnimation(GetTroopSide(), entity!.isCharacterFlipX, IsStandingOnCastle(), speed, false, true);
    }

    public override void OnActionMoment() => OnAttack();

    protected virtual void OnAttack()
    {
        PlaySFX(TroopSoundId.Attack);
        StepOutOfFog();
    }

    /// Who strikes out of the fog is seen for a moment.
    protected void StepOutOfFog()
    {
        if (!IsAlly && !IsSeenPresent) CreateDefog(true, gameSingleton.GameConfigManager.GetTemporaryDefogDuration(), 0);
    }

    public virtual void OnTakeDamage()
    {
        GetCharacterMediator()?.PlayBehitOnSelf();
        if (IsSeenPresent) return;
        contexts.game.CreateEntity().AddTempRevealAnArea(gameSingleton.GameConfigManager.GetTemporaryDefogRatio() * (cardConfig?.Collisionradius ?? 0), Position.AsVector2(), 1);
    }

    /// Where this unit's blows land on somebody: long halls are hit where it stands.
    public Vector3 GetHitPlace(GameEntity target) =>
        target.troopView.instance.GetCharacterPartPosition(CharacterPartType.BehitPos, BodyPosition - target.view.instance.BodyPosition);

    /// Who throws this unit's missiles.
    protected virtual CharacterMediator? GetSourceAttackMediator() => characterMediator;
}
