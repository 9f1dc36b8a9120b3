/*
 * Shows a building that summons in a limited number of turns, all read from one number in its
 * snapshot data. OnUpdate splits that number into the turns left and a summoning flag, passes the
 * turns to the bar, plays a summon when the flag is set and shuts the building down at zero. A
 * subclass changes only the effect of a summon and keeps this flow.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A workshop that sends people out by turns. The cells under its health tell how many turns are left; then its wheel stands still.
public class Troop1018ViewController : BaseTroopViewController
{
    private const float BetweenSummons = 0.9f, SummonSeconds = 0.7f, Faded = 0.55f;

    private SpawnSummonBarController? summonBarController;
    private int spawnTurnCount;
    private float timeTrackingCustomFlag;
    private bool isOutOfSummon;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        (isOutOfSummon, timeTrackingCustomFlag) = (false, 0);
        // The figure may come from an earlier battle, in which OnOutOfSummon turned it grey.
        characterMediator?.animationService?.Figure.Grey = 0;
        spawnTurnCount = (int)SkillValue(SkillValueType.SpawnTurnCount);
        // Without a bar the controller stays null, and the later calls to it do nothing.
        if (!BarPlace.IsUsed) return;
        summonBarController = poolService.Spawn<SpawnSummonBarController>("Prefabs/FX/SummonBar");
        summonBarController?.Init(getHpBarType(), Transform, new(GetHpBarOffset().X, GetHpBarOffset().Y), spawnTurnCount, IsAlly);
    }

    public override void DestroyView()
    {
        summonBarController?.ReturnPool();
        summonBarController = null;
        base.DestroyView();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        // Counts down before the early return, so the wait also runs off while the building is
        // stunned.
        if (timeTrackingCustomFlag > 0) timeTrackingCustomFlag -= dt;
        // Stunned workshops don't tell how many turns they have.
        if (isOutOfSummon || entity!.characterState.value is CharacterState.Deploy or CharacterState.UnderControlled or CharacterState.None) return;
        // The last digit is the flag and the rest are the turns: 31 means three turns left and
        // summoning, 30 means three left and at rest.
        var (turnsLeft, isSummoning) = Math.DivRem(entity.entityData.value.customValue, 10);
        summonBarController?.OnChange(turnsLeft);
        // The flag can stay set over many frames; the wait of 0.9 seconds makes one summon of
        // them. This comes before the check for zero turns, so the last summon is still shown.
        if (isSummoning % 2 == 1 && !IsOver && timeTrackingCustomFlag <= 0) TryCastSkill();
        if (turnsLeft <= 0) OnOutOfSummon();
    }

    protected virtual void CastEffectWhenCastSkill()
    {
        // The formation is read at full level, but the count at level 1, the default of
        // SkillValue.
        var formation = (int)SkillValue(SkillValueType.FormationID, BattleConfigs.FullLevel);
        for (var i = 0; i < (int)SkillValue(SkillValueType.Count); i++)
            CastAtDoor(VFXId.DeployFX_1018, Position + new Vector3(gameSingleton.GameConfigManager.GetOffsetWithFormation(formation, i), 0));
    }

    protected void CastAtDoor(VFXId effect, Vector3 place) => EffectCasterSystem.Existing?.Cast(effect, place, FogLayer);

    private void TryCastSkill()
    {
        timeTrackingCustomFlag = BetweenSummons;
        CastEffectWhenCastSkill();
        PlaySFX(TroopSoundId.Attack);
        if (GetAnimatorController() is not { } moves) return;
        moves.PlayAnimation(GetTroopSide(), TroopState.Attack, false, loop: false);
        moves.lockAnimation = true;
        // The lock ends after 0.7 seconds, before the 0.9 seconds until the next summon are over.
        CallAfter(SummonSeconds, () => moves.lockAnimation = false);
    }

    private void OnOutOfSummon()
    {
        // Set at once, so that OnUpdate returns early and this runs once for each life of the
        // view; the picture changes later, when the last summon has been seen.
        isOutOfSummon = true;
        CallAfter(SummonSeconds, () =>
        {
            GetAnimatorController()?.PlayAndLock("OutOfSummon");
            characterMediator?.animationService?.Figure.Grey = Faded;
        });
    }
}

/// Hens come out of the door one at a time.
public sealed class Troop1019ViewController : Troop1018ViewController
{
    /// <summary>
    /// One effect at the door replaces the formation; without a mediator it appears at the
    /// building's own position.
    /// </summary>
    protected override void CastEffectWhenCastSkill() => CastAtDoor(VFXId.DeployFX_1019, Position + (characterMediator?.atkPosRightSide ?? default));
}
