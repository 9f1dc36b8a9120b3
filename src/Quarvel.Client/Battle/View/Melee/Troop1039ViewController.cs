using System.Numerics;

namespace Quarvel.Client.Battle;

/// Acrobats on each other's shoulders: whoever is hit jumps off, the others carry on.
public sealed class Troop1039ViewController : BaseTroopMeleeViewController
{
    /// By how many of them are left.
    private static readonly (string Skin, float Height)[] Teams = [("Last Acrobat", 0.71f), ("Acrobat Duo", 1), ("", 1.29f)];

    private readonly SpecialMove leap = new(rest: 0.3f);
    private int childCountTracking;

    protected override void CreateCharacterMediator()
    {
        base.CreateCharacterMediator();
        childCountTracking = Teams.Length;
        leap.Begin();
        characterMediator?.headPosY = Teams[^1].Height;
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (leap.IsMadeNow(entity, dt) && childCountTracking > 1) CastChildCountChangeEffect();
        // After a leap the simulation tells one more than are gone: for whoever wasn't there to see it.
        if (Teams.Length + 1 - entity!.entityData.value.customValue is > 0 and var left && left < childCountTracking) Show(left);
    }

    private void CastChildCountChangeEffect()
    {
        HideWithUnit(poolService.Spawn("Prefabs/FX/AcrobatLeaves", null, Position + new Vector3(0, Teams[childCountTracking - 1].Height * 0.7f, 0)));
        EffectCasterSystem.Existing?.CastEffectChangeHealthbar(entity!.entityUID.entityUID);
        Show(childCountTracking - 1);
    }

    private void Show(int members)
    {
        childCountTracking = members;
        if (characterMediator is not { animationService: { } service } figure) return;
        (var skin, figure.headPosY) = Teams[childCountTracking - 1];
        service.SetSkin(skin);
        if (healthBar is { isEnabled: true, hasFollowTarget: true } bar) bar.followTarget.offsetWithTarget = GetHpBarOffset();
    }
}
