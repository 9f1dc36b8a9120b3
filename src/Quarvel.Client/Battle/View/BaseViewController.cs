using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// What all pictures of the battle share. They are used again: whoever changes something sets it back in `InitializeView`.
public class BaseViewController : Component, IViewController
{
    protected CardConfigData? cardConfig;
    protected IPoolService poolService = null!;
    protected GameEntity? entity;
    protected Contexts contexts = null!;
    protected GameSingleton gameSingleton = null!;

    /// Between `InitializeView` and `DestroyView`.
    protected bool isReady;

    public GameEntity? Entity => entity;
    public CardConfigData? CardConfig => cardConfig;

    public Vector3 Position { get => Transform.Position; set => Transform.Position = value; }
    public Vector3 Scale { get => Transform.LocalScale; set => Transform.LocalScale = value; }
    public virtual Vector3 BodyPosition => Position;

    public virtual bool Active
    {
        get => Owner.ActiveSelf;
        set => Owner.SetActive(value);
    }

    public Vector2 PositionInCirSystem => Position.AsVector2().Vector2InCirSystem();

    /// The last snapshot of a battle stays: what it tells must not happen again and again.
    protected bool IsOver => contexts.game.gameState.value > GameState.Playing;

    public virtual bool IsAlly => entity is { hasEntityData: true } && gameSingleton.IsMyTeam(entity.entityData.value.teamId);
    public virtual bool IsManaSpring => cardConfig?.TROOPTYPE == TroopType.ManaSpring;
    public virtual bool IsSeenPast => entity is { hasReveal: true } && entity.reveal.value.isSeenPast;
    public virtual bool IsSeenPresent => !BattleSetup.Now.HasFog || entity is { hasVisible: true, visible.value: true };

    public virtual void InitializeView(Contexts contexts, GameEntity entity)
    {
        this.contexts = contexts;
        poolService = contexts.meta.objectPoolService.instance;
        gameSingleton = GameSingleton.Instance;
        this.entity = entity;
        isReady = true;
        InitConfigs();
        SetupRevealData();
    }

    protected virtual void InitConfigs() { }

    protected int CardId => entity is { hasEntityData: true } ? entity.entityData.value.cardId : cardConfig?.Id ?? 0;

    protected float SkillValue(SkillValueType type, int level = 1) => gameSingleton.GameConfigManager.GetSkillSpellValue(CardId, type, level);

    /// Heard where it stands.
    public virtual GameSoundUnit? PlaySFX(TroopSoundId sound, bool isLoop = false) => gameSingleton.SoundToolManager.PlaySound(CardId, sound, isLoop)?.At(Position);

    /// The moment of an attack at which its effect is due.
    public virtual void OnActionMoment() { }

    /// A card that is being dragged would reach this.
    public virtual void PlayAffectedEffect() { }

    public virtual void DestroyView()
    {
        isReady = false;
        poolService.Recycle(Owner);
    }

    public virtual void OnGameFinished() { }
    public virtual void SetupRevealData() { }
    public virtual void ProcessReveal() { }
    public virtual void OnUpdate(float dt) { }

    /// The path of the shake that this picture gives the camera; empty for none.
    protected virtual string GetShakeEffectPreset() => "";

    protected void PlayShakeEffect(float delay)
    {
        if (contexts.game.gameState.value != GameState.Playing) return;
        contexts.game.CreateEntity().AddTimerAction(delay, () => contexts.meta.cameraService.instance.Shake(GetShakeEffectPreset()));
    }
}
