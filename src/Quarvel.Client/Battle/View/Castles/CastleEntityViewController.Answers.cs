using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Where others ask for the unit, the hero answers; where they aim, it is the hall.
public sealed partial class CastleEntityViewController
{
    /// From where it is hit in the middle.
    private const float HalfWidth = 0.8f, Steps = 0.15f, Eaves = 0.3f, Ridge = 0.65f;

    public override CharacterMediator? GetCharacterMediator() => heroMediator;
    protected override CharacterMediator? GetSourceAttackMediator() => heroMediator;
    public override BaseCharacterAnimationControllerV2? GetAnimatorController() => heroMediator?.animationController;
    protected override TroopViewStateSet GetViewStateSet() => new CastleViewStateSet(this);

    public override bool IsStandingOnCastle() => true;
    public override CharacterSide GetTroopSide() => IsAlly ? CharacterSide.Back : CharacterSide.Front;

    public override int GetLevel()
    {
        if (!IsAlly) return BattleSetup.Now.Opponent.GetCurrentLevel().level;
        return BattleSetup.Now.GameMode == GameMode.PlayWithStranger ? Player.Me.GetCurrentLevel().level : BattleConfigs.FullLevel;
    }

    /// A hall cannot be stunned, only who stands on it.
    public override bool HasCC(EVisualEffect cc, int ccFlags) => (cc != EVisualEffect.Stun || currnentHeroStatus) && base.HasCC(cc, ccFlags);

    /// A hall is hit where its attacker stands: on the steps, at a corner, or up on the roof by those behind it.
    public override Vector3 GetCharacterPartPosition(CharacterPartType partType, Vector3 offset = default) =>
        (characterMediator?.GetCharacterPartPos(partType) ?? Position) + (partType == CharacterPartType.OnGround
            ? new Vector3(IsLong ? offset.X : 0, 0, offset.Z)
            : new(IsLong ? offset.X : Math.Clamp(offset.X, -HalfWidth, HalfWidth), Math.Clamp(offset.Y, -Steps, IsLong ? Eaves : Ridge), offset.Z));

    protected override Vector3 GetHpBarOffset() => new(_castleVisualProfile.GetHpOffset(IsAlly), 0);
    protected override HpBarType getHpBarType() => HpBarType.Castle;
    protected override VFXId GetHpBarVisual() => VFXId.HealthBar_Castle;

    public override GameSoundUnit? PlaySFX(TroopSoundId sound, bool isLoop = false) =>
        gameSingleton.SoundToolManager.PlaySound(sound == TroopSoundId.Deploy ? CardId : heroId, sound, isLoop)?.At(Position);
}
