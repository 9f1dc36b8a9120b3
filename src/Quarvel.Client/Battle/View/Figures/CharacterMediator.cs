using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Knows how a figure is built: its pictures, its body, what it throws and who belongs to it. Works without a unit too, to be looked at.
public sealed partial class CharacterMediator : Component
{
    // Pieces and values of the template
    public int cardId;
    public string customAnimationController = nameof(BaseCharacterAnimationControllerV2);
    public HpBarType hpBarType;
    public Vector3 effectScaleValue = Vector3.One;
    public float headPosY = 0.5f, behitPosY = 0.15f;
    public Vector3 atkPosFront = new(0, 0.1f, 0), atkPosBack = new(0, 0.3f, 0), atkPosRightSide = new(0.16f, 0.17f, 0);
    public bool hasAtkPosFront, hasAtkPosBack;
    public BaseAnimationServiceV2? animationService;

    /// Under its feet, in the colour of its side.
    public SpriteRenderer? townMark;

    public readonly List<CharacterAttributeBlock> characterAttributeBlocks = [];
    public readonly List<CharacterMediator> childCharacterMediators = [];
    public readonly List<Renderer> renderers = [];

    /// Of a roof on which it stands: it is in front of its house.
    public float heightAboveGround;

    public EAttackType currentAttackType;
    public Vector3 lookAtDir = Vector3.UnitX;

    /// A unit's shadow and glow lie over frost, soot and circles.
    private const int OverMarks = 10_000;

    private GameEntity? _gameEntity;
    private CharacterSide _characterSide = CharacterSide.Side;
    private int currentLayerId;

    public BaseCharacterAnimationControllerV2? animationController { get; private set; }

    /// Belongs to a living unit.
    public bool IsActive { get; set; }

    public bool IsVisible { get; private set; }

    public GameEntity? SelfEntity => _gameEntity;

    /// Begins a new life; without a unit it is only looked at.
    public void Init(GameEntity? gameEntity)
    {
        _gameEntity = gameEntity;
        SetVisible(true);
        animationController ??= CreateController(customAnimationController);
        animationController.Init(gameEntity, animationService);
        Dress(gameEntity is not { hasEntityData: true } || GameSingleton.Instance.IsMyTeam(gameEntity.entityData.value.teamId));
        if (gameEntity is { hasEntityUID: true }) animationService?.DressAsMember(gameEntity.entityUID.entityUID / 2);
        currentAttackType = EAttackType.NormalAttack;
        heightAboveGround = 0;
        // Whoever wore it last may have left it in the fog.
        SetRevealedState();
        SetRendererColor(characterDefaultColor);
        UpdateSortingLayer();
    }

    /// In the colours of its side.
    public void Dress(bool isAlly)
    {
        animationService?.Dress(cardId, isAlly);
        townMark?.Color = (isAlly ? GameplayGeneralVariables.COLOR_DEPLOY_ALLY : GameplayGeneralVariables.COLOR_DEPLOY_ENEMY).Faded(0.55f);
    }

    public void SetVisible(bool isVisible)
    {
        IsVisible = isVisible;
        foreach (var renderer in renderers) renderer.Enabled = isVisible;
        foreach (var child in childCharacterMediators) child.SetVisible(isVisible);
    }

    /// Who stands lower on the screen stands in front.
    public void UpdateSortingLayer()
    {
        var order = Renderer.OrderAt(Transform.Position.Y - heightAboveGround);
        foreach (var renderer in renderers) renderer.Order = renderer.SortingLayer == SortingLayer.Shadows ? order + OverMarks : order;
    }

    public void SetRevealedState() => SetRendererLayer(GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER);

    /// The fog lies over it.
    public void SetNormalRevealState() => SetRendererLayer(GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER);

    public int GetRendererLayerID() =>
        childCharacterMediators is [var child, ..] ? child.GetRendererLayerID() : renderers is [var renderer, ..] ? renderer.Owner.Layer : 0;

    public Vector3 GetCharacterPartPos(CharacterPartType part) => Transform.Position + GetCharacterPartLocalPosition(part);

    public Vector3 GetCharacterPartLocalPosition(CharacterPartType part) => part switch
    {
        CharacterPartType.BehitPos => new(0, behitPosY, 0),
        CharacterPartType.HeadPos => new(0, headPosY, 0),
        CharacterPartType.AttackPos => GetAttackPoint(),
        _ => default,
    };

    public Vector3 GetHealthBarLocalPosition() => new(0, headPosY + 0.1f, 0);

    /// Of the light around dear cards.
    public float GetScaleHeroBuffEffect(float defaultSize) => headPosY / defaultSize;

    /// The next life begins without anything from this one.
    public void ResetData()
    {
        animationController?.Reset();
        SetFrost(0, 0);
        changeColorRequestQueue.Clear();
        callbackData.Clear();
        if (curProcessedColorRequest is { } shown) curProcessedColorRequest = shown with { dueTime = 0 };
        foreach (var child in childCharacterMediators) child.ResetData();
    }

    protected override void OnUpdate()
    {
        ProcessCharacterAttributeCallback(Time.Delta);
        ProcessCharacterColor();
        UpdateSortingLayer();
    }

    /// With all that hangs on it.
    private void SetRendererLayer(int layerId)
    {
        if (layerId == currentLayerId) return;
        currentLayerId = layerId;
        Owner.SetLayer(layerId);
        foreach (var child in childCharacterMediators) child.SetRendererLayer(layerId);
    }

    private Vector3 GetAttackPoint()
    {
        if (_characterSide == CharacterSide.Front && hasAtkPosFront) return atkPosFront;
        if (_characterSide == CharacterSide.Back && hasAtkPosBack) return atkPosBack;
        var isRight = _characterSide == CharacterSide.Side && (_gameEntity is { isEnabled: true } ? !_gameEntity.isCharacterFlipX : lookAtDir.X > 0);
        return isRight ? atkPosRightSide : atkPosRightSide with { X = -atkPosRightSide.X };
    }

    private static BaseCharacterAnimationControllerV2 CreateController(string name) => name switch
    {
        nameof(HeroAnimationControllerV2) => new HeroAnimationControllerV2(),
        nameof(Hero2AnimationControllerV2) => new Hero2AnimationControllerV2(),
        nameof(Hero3AnimationController) => new Hero3AnimationController(),
        nameof(TowerAnimationControllerV2) => new TowerAnimationControllerV2(),
        nameof(ManaSpringAnimationControllerV2) => new ManaSpringAnimationControllerV2(),
        nameof(Troop1024AnimationController) => new Troop1024AnimationController(),
        nameof(Troop1029AnimationController) => new Troop1029AnimationController(),
        _ => new BaseCharacterAnimationControllerV2(),
    };
}
