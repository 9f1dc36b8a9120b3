using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// The picture of a hero's skill or a spell: it announces itself, acts once, and goes. The simulation decides whom it hurts.
public class BaseSkillViewController : BaseViewController, ITroopView
{
    protected CharacterMediator? characterMediator;
    protected CharacterState currentState;
    protected int teamID;

    private int _life, _level;

    public override bool IsAlly => gameSingleton.IsMyTeam(teamID);

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        _life++;
        base.InitializeView(contexts, entity);
        currentState = CharacterState.None;
        var data = entity.entityData.value;
        cardConfig = gameSingleton.CardManager.GetCardConfigData(data.cardId, false);
        (teamID, _level) = (data.teamId, data.cardLevel);
        CallEventPreview();
        characterMediator ??= Get<CharacterMediator>();
        if (characterMediator is not null)
        {
            characterMediator.Init(entity);
            characterMediator.IsActive = true;
        }
        if (entity.hasEntityUID) ExtrapolateViewSystem.Existing?.SetUseExtrapolateView(data.cardId, entity.entityUID.entityUID);
    }

    public override void DestroyView()
    {
        characterMediator?.ResetData();
        characterMediator?.IsActive = false;
        base.DestroyView();
    }

    /// The snapshot that brought it tells already that it acts; the next one would come too late.
    public override void OnUpdate(float dt)
    {
        if (currentState == CharacterState.None) OnUpdateDataFromSnapshot();
    }

    public virtual void OnUpdateDataFromSnapshot()
    {
        var (state, isFirstLook) = (entity!.characterState.value, currentState == CharacterState.None);
        if (state == currentState) return;
        currentState = state;
        if (state != CharacterState.Enagage) return;
        CreateDefog();
        if (isFirstLook && entity.entityData.value.stoodThere && !GoesOn) return;
        PlaySkillEffect();
        OnActionMoment();
    }

    /// Tells the other side where something is about to happen.
    protected virtual void CallEventPreview() => Announce(GetLifeTimeOfSkill());

    protected void Announce(float duration) => MessageBus.Publish(new SkillCastEvent(entity!, duration));

    protected virtual float GetLifeTimeOfSkill() => SkillValue(SkillValueType.LifeTime, BattleConfigs.FullLevel);

    /// Whoever comes back after the cast still sees it.
    protected virtual bool GoesOn => false;

    /// The moment of the cast.
    protected virtual void PlaySkillEffect() { }

    /// Seconds from the cast until it is felt.
    protected virtual float GetActionMoment() => gameSingleton.GameConfigManager.GetArtConfigData(CardId)?.Actionmoment ?? 0;

    /// Our own skills lift the fog around them.
    protected virtual void CreateDefog()
    {
        if (!IsAlly) return;
        var radius = GetRadius();
        var hole = contexts.game.CreateEntity();
        hole.AddAsset(AssetType.VisualFx, (int)VFXId.DefogAreaObj);
        hole.AddTransform(Position with { Z = GameplayGeneralVariables.FOW_Z_POSITION }, new(radius, radius * BattleConfigs.Cir2EllipseScaleValue, radius), false);
        hole.AddFollowTarget(entity!.entityUID.entityUID, new(0, 0, GameplayGeneralVariables.FOW_Z_POSITION));
        contexts.game.CreateEntity().AddTempRevealAnArea(radius, Position.AsVector2(), GetLifeTimeOfSkill());
    }

    /// Everybody whom it reaches now feels it.
    protected virtual void PlayBehitOnTargets() => PlayBehit(GameTools.GetListEntityIdInRange(contexts, 1 - teamID, entity!.transform.position, GetRadius()));

    protected void PlayBehit(List<int> targets) => contexts.game.CreateEntity().AddBeHit(targets, 0);

    /// Does something later, unless the skill is over by then.
    protected void After(float seconds, Action step)
    {
        if (seconds <= 0)
        {
            step();
            return;
        }
        var life = _life;
        contexts.game.CreateEntity().AddTimerAction(seconds, () =>
        {
            if (isReady && life == _life) step();
        });
    }

    protected float GetRadius() => SkillValue(SkillValueType.Radius, _level);

    public virtual Vector3 GetCharacterPartPosition(CharacterPartType partType, Vector3 offset = default) => Position;
    public virtual TroopType GetTroopType() => cardConfig is null ? TroopType.HeroSkill : TroopType.Spell;
    public virtual CharacterMediator? GetCharacterMediator() => characterMediator;
}
