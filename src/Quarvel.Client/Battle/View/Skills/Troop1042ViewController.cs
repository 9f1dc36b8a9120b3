using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Cats run over everybody, a paw at a time.
public sealed class Troop1042ViewController : BaseSkillViewController
{
    private const int Starts = 1;
    private const float Lock = 3;

    private float timeTrackingCustomFlag;

    protected override bool IsSpell() => true;
    protected override void CallEventPreview() => Announce(GetLifeTimeOfSkill() + 0.5f);

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        timeTrackingCustomFlag = 0;
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (timeTrackingCustomFlag > 0) timeTrackingCustomFlag -= dt;
        else if (entity is { hasEntityData: true } && entity.entityData.value.customValue == Starts) CastEffect();
    }

    private void CastEffect()
    {
        timeTrackingCustomFlag = Lock;
        var paws = (int)SkillValue(SkillValueType.Count, FirstLevel);
        for (var i = 0; i < paws; i++)
        {
            var isLeft = i % 2 == 0;
            After(SkillValue(SkillValueType.LifeTime, FirstLevel) / paws * i, () => Run(isLeft));
        }
    }

    private void Run(bool isLeft)
    {
        var cat = poolService.Spawn("Prefabs/FX/CatRuns", null, Position)?.Get<CatRuns>();
        cat?.Init(GetRadius(), GetActionMoment(), IsAlly, isLeft);
        After(GetActionMoment(), () =>
        {
            PlaySFX(TroopSoundId.Deploy);
            PlayBehitOnTargets();
        });
    }
}
