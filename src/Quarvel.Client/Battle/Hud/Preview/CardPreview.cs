using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// What shows while the finger is above the red line.
public sealed class AboveRedLinePreviewCard
{
    public required SceneObject gameObject;

    /// An ellipse for a reach of 1.
    public required SpriteRenderer attackRange;

    /// From the finger to where the card will land.
    public required LineRenderer leash;

    public required WorldLabel cardName;
    public required WorldLabel cardLevel;
}

/// What shows while the finger is below the red line.
public sealed class BelowRedLinePreviewCard
{
    public required SceneObject gameObject;
    public required SpriteRenderer cardSprite;
}

/// The card under the finger, on the field.
public sealed class CardPreview : Component
{
    private const int RollingCheese = 1028, DroppedFirework = 1020, FlyingRibbon = 503;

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

    /// `validPosition`: Where the card would land.
    /// `realPosition`: Where the finger is.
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
        (TroopType.Spell, DroppedFirework) => new SpellHasPreview(),
        (TroopType.Spell, _) => new SpellCardPreviewBehavior(),
        (TroopType.HeroSkill, FlyingRibbon) => new Skill3Preview(),
        (TroopType.HeroSkill, var skill) when HeroSkillSpawnTroopPreview.Calls(skill) => new HeroSkillSpawnTroopPreview(),
        (TroopType.HeroSkill, _) => new HeroSkillPreviewBehavior(),
        _ => null,
    };
}
