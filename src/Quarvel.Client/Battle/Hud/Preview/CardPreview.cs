using System.Numerics;

namespace Quarvel.Client.Battle;

/// <summary>What shows while the finger is above the red line.</summary>
public sealed class AboveRedLinePreviewCard
{
    public required SceneObject gameObject;

    /// <summary>An ellipse for a reach of 1.</summary>
    public required SpriteRenderer attackRange;

    /// <summary>From the finger to where the card will land.</summary>
    public required LineRenderer leash;

    public required WorldLabel cardName;
    public required WorldLabel cardLevel;
}

/// <summary>What shows while the finger is below the red line.</summary>
public sealed class BelowRedLinePreviewCard
{
    public required SceneObject gameObject;
    public required SpriteRenderer cardSprite;
}

/// <summary>The card under the finger, on the field.</summary>
public sealed class CardPreview : Component
{
    private const int RollingCheese = 1028, Firework = 1020, FlyingRibbon = 503;

    public AboveRedLinePreviewCard aboveRedLinePreviewCard = null!;
    public BelowRedLinePreviewCard belowRedLinePreviewCard = null!;
    public SceneObject cardPreviewContainer = null!;
    public SceneObject gridIconObject = null!;

    private BaseCardPreviewBehavior? cardPreviewBehavior;

    public void Init(InputFilterData input)
    {
        gridIconObject.SetActive(BattleSetup.Now.Mode == GameplayMode.LongCastle);
        cardPreviewBehavior = Choose(input) ?? cardPreviewBehavior;
        cardPreviewBehavior?.Init(aboveRedLinePreviewCard, belowRedLinePreviewCard, cardPreviewContainer, Transform, input);
    }

    /// <param name="validPosition">Where the card would land.</param>
    /// <param name="realPosition">Where the finger is.</param>
    public void UpdatePosition(TroopType type, Vector2 validPosition, Vector2 realPosition) => cardPreviewBehavior?.UpdatePosition(type, validPosition, realPosition);

    public void ReturnPool()
    {
        cardPreviewBehavior?.ReturnPool();
        Pool.Recycle(Owner);
    }

    private static BaseCardPreviewBehavior? Choose(InputFilterData input) => (input.troopType, input.troopIdSelecting) switch
    {
        (TroopType.Hero, _) => new HeroCardPreviewBehavior(),
        (TroopType.Troop, RollingCheese) => new Card1028Preview(),
        (TroopType.Troop, _) => new TroopCardPreviewBehavior(),
        (TroopType.Tower, _) => new TowerCardPreviewBehavior(),
        (TroopType.Spell, Firework) => new SpellHasPreview(),
        (TroopType.Spell, _) => new SpellCardPreviewBehavior(),
        (TroopType.HeroSkill, FlyingRibbon) => new Skill3Preview(),
        (TroopType.HeroSkill, _) => new HeroSkillPreviewBehavior(),
        _ => null,
    };
}
