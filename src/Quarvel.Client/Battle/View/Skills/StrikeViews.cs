using System.Numerics;

namespace Quarvel.Client;

/// <summary>A firework drops, hisses and blows up.</summary>
public sealed class Troop1020ViewController : BaseSkillViewController
{
    private const int LeftBehind = 1;
    private const float DropSeconds = 0.5f;

    protected override bool IsSpell() => true;
    protected override void CallEventPreview() => Announce((cardConfig?.Deploytime ?? 0) + SkillValue(SkillValueType.DeployTime, FirstLevel));
    protected override string GetShakeEffectPreset() => "Prefabs/FX/ShakePreset/1020Shake";

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        if (characterMediator is null)
        {
            LogMessage.Log("1020 missing mediator !");
            return;
        }
        characterMediator.SetVisible(true);
        // Somebody who ran with it has left it here: it lies there already.
        Play(entity.entityData.value.customValue == LeftBehind ? "None" : "boom_drop", false);
        After(DropSeconds, () => Play("boom_blink", true));
        PlaySFX(TroopSoundId.Deploy);
    }

    protected override void PlaySkillEffect() => After(SkillValue(SkillValueType.DeployTime, FirstLevel), Explode);

    private void Explode()
    {
        var radius = gameSingleton.CardManager.GetCardConfigData(CardId, false)?.Damageradius ?? 0;
        characterMediator?.SetVisible(false);
        poolService.Spawn("Prefabs/FX/FireworkBlast", null, Position);
        if (gameSingleton.VisualDatabaseManager.GetVFX(VFXId.aoeIndicator) is { } area && poolService.Spawn(area.Prefab, null, Position) is { } ring) ring.Transform.LocalScale = new(radius, radius, 1);
        PlayShakeEffect(0);
        PlayBehit(GameTools.GetListEntityIdInRange(contexts, 1 - teamID, Position, radius));
        PlaySFX(TroopSoundId.Attack);
    }

    private void Play(string movement, bool loop) => characterMediator?.animationController?.PlayAnimation(movement, 1, loop, false);
}

/// <summary>A kite finds somebody, and so does the lightning.</summary>
public sealed class Troop1025ViewController : BaseSkillViewController
{
    private const float HitDelay = 0.4f;

    private SceneObject? effectGameObject;

    protected override void CallEventPreview() { }

    protected override void PlaySkillEffect()
    {
        var victim = entity!.entityData.value.enemyId;
        if (contexts.game.GetEntityWithEntityUID(victim) is not { hasTransform: true } enemy) return;
        entity.transform.position = Position = enemy.transform.position;
        effectGameObject = poolService.Spawn("Prefabs/FX/Fx1025", Owner, Vector3.Zero);
        foreach (var picture in effectGameObject?.GetAllInChildren<EffectPicture>() ?? []) picture.Wear(IsAlly);
        After(HitDelay, () =>
        {
            PlaySFX(TroopSoundId.Deploy);
            PlayBehit([victim]);
        });
    }

    public override void DestroyView()
    {
        poolService.Recycle(effectGameObject);
        effectGameObject = null;
        base.DestroyView();
    }
}

/// <summary>Cats run over everybody, a paw at a time.</summary>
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
