using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Shows what a card will do, and where. Each drag gets a new one.
public abstract class BaseCardPreviewBehavior
{
    private const float UNITSCALE_PREVIEW_ATTACK_RANGE = 0.6f;
    private const float NameOverGround = 0.95f, NameOverHeads = 0.2f, BesideName = 0.1f;

    private static readonly Color ClearGhost = Color.White.Faded(0.85f);

    protected readonly List<CharacterMediator> troopPreviewMediators = [];
    protected AboveRedLinePreviewCard aboveRedLinePreviewCard = null!;
    protected BelowRedLinePreviewCard belowRedLinePreviewCard = null!;
    protected SceneObject cardPreviewContainer = null!;
    protected Transform cardPreviewTransform = null!;
    protected int troopId, formId, troopPreviewCount;

    protected static GameSingleton Game => GameSingleton.Instance;

    protected Vector2 Place => cardPreviewTransform.Position.AsVector2();

    private Color Tint => GameArea.IsPositionInBattlefield(Place) ? ClearGhost : GameplayGeneralVariables.COLOR_RED_TRANSPARENT;

    public virtual void Init(AboveRedLinePreviewCard above, BelowRedLinePreviewCard below, SceneObject container, Transform preview, InputFilterData input)
    {
        (aboveRedLinePreviewCard, belowRedLinePreviewCard, cardPreviewContainer, cardPreviewTransform) = (above, below, container, preview);
        SetCardInformation(input);
        if (input.cardData is { } card) below.cardSprite.Sprite = Resources.Load<Sprite>($"GUI/Hud/card_{card.Id}_{card.RARITY}");
        var reach = getPreviewRange(input) * UNITSCALE_PREVIEW_ATTACK_RANGE;
        above.attackRange.Transform.LocalScale = new(reach, reach * BattleConfigs.Cir2EllipseScaleValue, reach);
        above.attackRange.Color = GetAttackRangeColor();
        InitFormation(input);
        SetFormation();
        // Some heads are higher than others, and some stand further back.
        var heads = troopPreviewMediators.Select(figure => figure.Transform.LocalPosition.Y + figure.GetHealthBarLocalPosition().Y + NameOverHeads);
        above.cardName.Transform.LocalPosition = new(0, heads.DefaultIfEmpty(NameOverGround).Max(), 0);
    }

    public void UpdatePosition(TroopType type, Vector2 validPosition, Vector2 realPosition)
    {
        if (float.IsNegativeInfinity(validPosition.X)) return;
        var isAbove = GameArea.IsPositionAboveRedLine(realPosition, type);
        aboveRedLinePreviewCard.gameObject.SetActive(isAbove);
        belowRedLinePreviewCard.gameObject.SetActive(!isAbove);
        cardPreviewTransform.Position = new(isAbove ? validPosition : realPosition, 0);
        if (isAbove)
        {
            SetPreviewVisual();
            KeepNameInSight();
        }
        aboveRedLinePreviewCard.leash.SetPoints(realPosition, validPosition);
        UpdateEffective();
    }

    private void KeepNameInSight()
    {
        var name = aboveRedLinePreviewCard.cardName;
        var room = Math.Max(0, GameplayCamera.HalfHeight * Camera.Aspect - name.Width / 2 - BesideName);
        name.Transform.LocalPosition = name.Transform.LocalPosition with { X = Math.Clamp(Place.X, -room, room) - Place.X };
    }

    public virtual void ReturnPool()
    {
        foreach (var figure in troopPreviewMediators) figure.LeaveGhost();
        troopPreviewMediators.Clear();
    }

    protected virtual void InitFormation(InputFilterData input) =>
        (troopId, formId, troopPreviewCount) = (input.troopIdSelecting, input.cardData?.Spawnformation ?? 0, input.cardData?.Count ?? 0);

    protected virtual void SetFormation() { }

    protected void CreateTroopPreview(int troopID, Vector2 place)
    {
        if (Contexts.sharedInstance.meta.viewService.instance.CreateTroopView(troopID, cardPreviewContainer, new(place, 0)) is not { } figure) return;
        figure.LookLikeGhost(GameplayGeneralVariables.COLOR_WHITE_TRANSPARENT);
        troopPreviewMediators.Add(figure);
    }

    protected virtual void SetPreviewVisual()
    {
        foreach (var figure in troopPreviewMediators) figure.LookLikeGhost(Tint);
        aboveRedLinePreviewCard.attackRange.Owner.SetActive(true);
    }

    protected virtual float getPreviewRange(InputFilterData input) => 0;
    protected virtual Color GetAttackRangeColor() => Color.White;

    protected virtual void SetCardInformation(InputFilterData input) => Write(input.troopIdSelecting, input.cardData?.Title ?? "");

    /// The name follows a sign for how the card fights. A skill has its hero's level.
    protected void Write(int card, string name)
    {
        var owner = GameplayGeneralVariables.IsSkillId(card) ? GameplayGeneralVariables.GetSkillId(card) : card;
        aboveRedLinePreviewCard.cardLevel.Text = $"{GameplayModeLocalData.Now.GetCardPreviewLevel(owner)}";
        aboveRedLinePreviewCard.cardName.Text = $"<sprite={(int)Game.GameConfigManager.GetAttackType(card)}> {name}";
    }

    /// Whoever the card would touch shows it.
    protected virtual void UpdateEffective() { }

    /// Null without the line's template.
    protected LineRenderer? TakeLine(string template, float width)
    {
        var line = Pool.Spawn(template, aboveRedLinePreviewCard.gameObject)?.Get<LineRenderer>();
        line?.WidthFactor = width;
        return line;
    }
}
