/*
 * Shows a fighting unit from its deployment to its end. `InitializeView` prepares the figure and a
 * new state machine; then each snapshot goes through `OnUpdateDataFromSnapshot`, which updates
 * direction and status effects, passes on a changed state and advances the machine. `OnUpdate`
 * runs between snapshots for effects only. `DestroyView` plays the farewell and clears what the
 * unit held. Subclasses change the behaviour through the virtual methods, and most access to the
 * figure allows for there being none.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// The picture of a unit that fights.
public partial class BaseTroopViewController : BaseViewController, ITroopView, IVisibleListener
{
    private const float SnapshotSeconds = 0.2f;
    private const float UntilCheer = 1.1f;

    protected static readonly Color redShadeColor = new(1, 0.6392157f, 0.68235296f);
    private static readonly Color greenShadeColor = new(0.75f, 1, 0.78f);

    protected CharacterArtConfigData? artConfigData;
    protected CharacterMediator? characterMediator;
    protected TroopEffectCcController? _effectCcController;
    protected TroopViewStateMachineController? _stateMachineController;
    /// <summary>
    /// The last state taken from a snapshot, which can differ from the machine's own once the game
    /// is finished.
    /// </summary>
    protected CharacterState currentState;

    /// Where each attack that began was aimed, until it is due.
    public readonly Queue<Vector3> targetPosition = [];

    /// The site over an enemy's building.
    public TowerBuildProgress? towerBuildProgress;

    private int lastCCState;

    public CharacterArtConfigData? ArtConfig => artConfigData;
    public TroopEffectCcController? StatusEffects => _effectCcController;

    /// Out of health, and not just called back.
    protected bool HasFallen => entity is { hasHealth: true, health.value: < BattleConfigs.minHpPercent };

    /// <summary>
    /// Only for allies: an enemy that retreats gets the usual farewell.
    /// </summary>
    private bool IsComingHome => IsAlly && !HasFallen && entity is { hasCharacterState: true, characterState.value: CharacterState.Retreat };

    public override Vector3 BodyPosition => characterMediator?.GetCharacterPartPos(CharacterPartType.BehitPos) ?? Position;

    public override bool Active
    {
        // With a figure, its visibility is what counts, not that of the object. The setter makes
        // the same choice.
        get => characterMediator?.IsVisible ?? base.Active;
        set
        {
            if (characterMediator is { } figure) figure.SetVisible(value);
            else base.Active = value;
            // Effects and the hero's light aren't part of the figure and have to be told
            // separately.
            _effectCcController?.SetVisible(value);
            SetActive(value);
        }
    }

    /// <summary>
    /// Can run again on the same object, which keeps its figure, so state, effect flags and waiting
    /// aims of the former life are cleared.
    /// </summary>
    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        (currentState, lastCCState) = (CharacterState.None, 0);
        targetPosition.Clear();
        CreateCharacterMediator();
        // After the figure is there, since the setter would otherwise switch the whole object.
        Active = true;
        _stateMachineController = CreateStateMachine();
    }

    protected override void InitConfigs()
    {
        // The entity's card id leads to both configs, so the entity must be set before this runs.
        var card = entity!.entityData.value.cardId;
        cardConfig = gameSingleton.CardManager.GetCardConfigData(card);
        artConfigData = gameSingleton.GameConfigManager.GetArtConfigData(card);
    }

    protected virtual void CreateCharacterMediator()
    {
        // Looked up once and then kept, also through later lives of the view.
        characterMediator ??= Get<CharacterMediator>();
        if (characterMediator is not { } figure) return;
        figure.Init(entity);
        figure.IsActive = true;
        // Comes last, as it sets the reveal state on the figure that was just initialised.
        ProcessReveal();
    }

    protected virtual void SetupAnimation() { }
    protected virtual TroopViewStateMachineController CreateStateMachine() => new(GetViewStateSet(), CharacterState.Deploy);
    /// <summary>
    /// Towers have a set of their own; castles and all others share the plain one.
    /// </summary>
    protected virtual TroopViewStateSet GetViewStateSet() => cardConfig?.TROOPTYPE == TroopType.Tower ? new TowerViewStateMachineSet(this) : new TroopViewStateSet(this);

    public virtual void GetRequiredComponents()
    {
        SetupAnimation();
        if (GetCharacterMediator() is { } figure) _effectCcController = new(figure, IsAlly || IsSeenPresent);
    }

    public void OnUpdateDataFromSnapshot()
    {
        // Direction and effects come first, so that a state that begins now finds them up to date.
        ActionOnUpdateData();
        // Only a change is passed on. `currentState` starts as None, so a first snapshot that says
        // Deploy is passed on too.
        if (entity!.characterState.value is var state && state != currentState) _stateMachineController!.CurrentState = currentState = state;
        // The machine's clock advances by a fixed 0.2 seconds per snapshot, whatever the frame
        // rate.
        _stateMachineController!.Process(SnapshotSeconds);
    }

    protected virtual void ActionOnUpdateData()
    {
        if (GetCharacterMediator() is { } figure) figure.lookAtDir = new(entity!.moveDirection.value, 0);
        CheckEffectState();
    }

    protected virtual void CheckEffectState()
    {
        // The flags rarely differ between snapshots, so an unchanged value ends it here. The start
        // value of 0 means a unit without effects does nothing.
        if (entity is not { hasEntityData: true } unit || unit.entityData.value.ccFlag == lastCCState) return;
        lastCCState = unit.entityData.value.ccFlag;
        // Goes through all effects, not just the new ones, so that those whose bit was cleared are
        // hidden.
        foreach (var effect in Enum.GetValues<EVisualEffect>())
            if (HasCC(effect, lastCCState)) _effectCcController?.ShowHardCCEffect(effect);
            else _effectCcController?.HideEffect(effect);
    }

    public override void OnUpdate(float dt)
    {
        _effectCcController?.OnUpdate();
        ShowTestDamageTakenBlock();
    }

    /// The land is nobody's any more, and the winners are glad.
    public override void OnGameFinished()
    {
        // Set on the machine alone. `currentState` stays, so a later snapshot with the same state
        // as before doesn't undo this.
        _stateMachineController!.CurrentState = CharacterState.Enagage;
        HideViewRange();
        // Win is for allies, Lose for enemies, so just the winning side cheers. The wait of 1.1 to
        // 1.4 seconds differs per unit, so they don't move in step.
        if (contexts.game.gameState.value == (IsAlly ? GameState.Win : GameState.Lose)) CallAfter(UntilCheer + Random.Shared.NextSingle() * 0.3f, Cheer);
    }

    protected virtual string GladMovement => "Cheer";

    private void Cheer()
    {
        // The cheer was arranged more than a second ago, so readiness is asked now.
        if (isReady) GetAnimatorController()?.PlayAndLock(GladMovement);
    }

    public override void PlayAffectedEffect() => GetCharacterMediator()?.PlayAffectedEffect(redShadeColor);

    /// As `PlayAffectedEffect`, for a card that would do it good.
    public virtual void PlayHelpedEffect() => GetCharacterMediator()?.PlayAffectedEffect(greenShadeColor);

    /// <summary>
    /// The order matters: the farewell takes its picture from the figure and the returned mana is
    /// reckoned from the entity's health, so both come before the figure is reset and the base
    /// class ends the view.
    /// </summary>
    public override void DestroyView()
    {
        gameSingleton.SoundToolManager.PlayDeath(Position);
        RemoveBuildProgressEffectImmediately();
        if (IsSeenPresent && !IsComingHome) SayFarewell();
        BringFireHome();
        HideViewRange();
        _effectCcController?.Clear();
        if (characterMediator is { } figure)
        {
            figure.TriggerCharacterEvent(CharacterTriggerType.Die);
            figure.ResetData();
            figure.IsActive = false;
        }
        RemoveHeroBuff();
        base.DestroyView();
    }

    /// Summoned ones cost nothing, and bring nothing back.
    private void BringFireHome()
    {
        if (!IsComingHome || cardConfig is not { Manacost: > 0 } card || contexts.game.gameState.value != GameState.Playing
            || entity is not { hasHealth: true, entityUID.entityUID: < DataPacker.troopCountThreshold } unit) return;
        // Each unit returns its share of the card's cost, by the health it has left. With a return
        // value of 0.5, a cost of 4, health 0.5 and two units on the card, that is 0.5 mana.
        FireHome.Fly(gameSingleton.GameConfigManager.GetRetreatManaReturnValue() * card.Manacost * unit.health.value / Math.Max(card.Count, 1), Position);
    }

    /// How it goes, for all to see.
    protected virtual void SayFarewell()
    {
        // Without a figure to show there is no farewell.
        if (GetCharacterMediator() is not { animationService.Figure: { } figure } body) return;
        if (cardConfig?.TROOPTYPE == TroopType.Tower) poolService.Spawn<BuildingFall>("Prefabs/FX/BuildingFalls", null, Position)?.Init(figure);
        else EffectCasterSystem.Existing?.Cast(VFXId.Die, Position)?.Get<Farewell>()?.Init(figure, body.headPosY * 0.8f, IsAlly, HasFallen);
    }

    public TroopType GetTroopType() => cardConfig?.TROOPTYPE ?? TroopType.Troop;
    public virtual bool IsStandingOnCastle() => false;
    /// <summary>
    /// Never below 1, also without an entity or with a card level of 0.
    /// </summary>
    public virtual int GetLevel() => entity is { isEnabled: true, hasEntityData: true } ? Math.Max(1, entity.entityData.value.cardLevel) : 1;
    public virtual CharacterSide GetTroopSide() => entity!.characterSide.value;
    /// <summary>
    /// Finds the figure by itself if it is asked for before `CreateCharacterMediator` has run.
    /// </summary>
    public virtual CharacterMediator? GetCharacterMediator() => characterMediator ??= Get<CharacterMediator>();
    public virtual BaseCharacterAnimationControllerV2? GetAnimatorController() => GetCharacterMediator()?.animationController;
    /// <summary>
    /// The effect's number is its bit. Flags of 5 have bits 0 and 2 set, so effect 2 is on and
    /// effect 1 is off.
    /// </summary>
    public virtual bool HasCC(EVisualEffect cc, int ccFlags) => (ccFlags >> (int)cc & 1) != 0;

    /// What hangs on the figure and isn't part of it.
    public virtual void SetActive(bool isActive) => heroBuffFX?.Owner.SetActive(isActive);

    /// `offset`: From the one who asks; large bodies are hit where that one stands.
    public virtual Vector3 GetCharacterPartPosition(CharacterPartType partType, Vector3 offset = default) => GetCharacterMediator()?.GetCharacterPartPos(partType) ?? Position;
}
