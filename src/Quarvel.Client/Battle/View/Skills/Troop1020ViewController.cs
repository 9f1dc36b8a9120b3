using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// A firework drops, hisses and blows up.
public sealed class Troop1020ViewController : BaseSkillViewController
{
    private const int LeftBehind = 1;
    private const float DropSeconds = 0.5f;

    protected override void CallEventPreview() => Announce((cardConfig?.Deploytime ?? 0) + SkillValue(SkillValueType.DeployTime));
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
        var liesThere = entity.entityData.value.customValue == LeftBehind;
        Play(liesThere ? "boom_blink" : "boom_drop", liesThere);
        After(DropSeconds, () => Play("boom_blink", true));
        PlaySFX(TroopSoundId.Deploy);
    }

    protected override bool GoesOn => true;
    protected override void PlaySkillEffect() => After(SkillValue(SkillValueType.DeployTime), Explode);

    private void Explode()
    {
        var radius = gameSingleton.CardManager.GetCardConfigData(CardId, false)?.Damageradius ?? 0;
        characterMediator?.SetVisible(false);
        poolService.Spawn("Prefabs/FX/FireworkBlast", null, Position);
        EffectCasterSystem.Instance.Cast(VFXId.aoeIndicator, Position)?.Transform.LocalScale = new(radius, radius, 1);
        PlayShakeEffect(0);
        PlayBehit(GameTools.GetListEntityIdInRange(contexts, 1 - teamID, Position, radius));
        PlaySFX(TroopSoundId.Attack);
    }

    private void Play(string movement, bool loop) => characterMediator?.animationController?.PlayAnimation(movement, loop: loop);
}
