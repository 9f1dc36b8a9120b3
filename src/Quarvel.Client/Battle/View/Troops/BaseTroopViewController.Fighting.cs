using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// <summary>How a unit gives and takes blows.</summary>
public partial class BaseTroopViewController
{
    /// <summary>For which an attack's pictures last at their own pace.</summary>
    private const float AttackPicturesSeconds = 0.7f;

    public virtual void OnStartAttack(float speed)
    {
        if (artConfigData is { Attackduration: > 0 and var seconds }) speed *= AttackPicturesSeconds / seconds;
        GetCharacterMediator()?.PlayAttackAnimation(GetTroopSide(), entity!.isCharacterFlipX, IsStandingOnCastle(), speed, false, true);
    }

    public override void OnActionMoment() => OnAttack();

    protected virtual void OnAttack()
    {
        PlaySFX(TroopSoundId.Attack, false, 0, 0);
        // Who strikes out of the fog is seen for a moment.
        if (!IsAlly && !IsSeenPresent) CreateDefog(true, gameSingleton.GameConfigManager.GetTemporaryDefogDuration(), 0);
    }

    public virtual void OnTakeDamage()
    {
        GetCharacterMediator()?.PlayBehitOnSelf();
        if (IsSeenPresent) return;
        contexts.game.CreateEntity().AddTempRevealAnArea(gameSingleton.GameConfigManager.GetTemporaryDefogRatio() * (cardConfig?.Collisionradius ?? 0), new(Position.X, Position.Y), 1);
    }

    /// <summary>Who throws this unit's missiles.</summary>
    protected virtual CharacterMediator? GetSourceAttackMediator() => characterMediator;
}
