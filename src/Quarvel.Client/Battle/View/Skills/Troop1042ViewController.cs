using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Cats run over everybody, a paw at a time.
public sealed class Troop1042ViewController : BaseSkillViewController
{
    private readonly SpecialMove start = new(rest: 3);

    protected override void CallEventPreview() => Announce(GetLifeTimeOfSkill() + 0.5f);

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        start.Begin();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (start.IsMadeNow(entity, dt)) CastEffect();
    }

    private void CastEffect()
    {
        PlaySFX(TroopSoundId.Deploy);
        var paws = (int)SkillValue(SkillValueType.Count);
        for (var i = 0; i < paws; i++)
        {
            var isLeft = i % 2 == 0;
            After(SkillValue(SkillValueType.LifeTime) / paws * i, () => Run(isLeft));
        }
    }

    private void Run(bool isLeft)
    {
        var cat = poolService.Spawn("Prefabs/FX/CatRuns", null, Position)?.Get<CatRuns>();
        cat?.Init(GetRadius(), GetActionMoment(), IsAlly, isLeft);
        After(GetActionMoment(), PlayBehitOnTargets);
    }
}
