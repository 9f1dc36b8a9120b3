/*
 * Shows a level badge and a health bar for one target unit, which the bar's own entity names by
 * id. InitializeView finds the target and sets pictures, level and size, and OnUpdate then follows
 * the target's health, visibility and shield. Updates stop once the target is gone, or when
 * DestroyView or OnGameFinished lets go of it. Subclasses replace single steps such as
 * SetBarValue, Resize or SetLevelBackgroundSprite, which the base class calls itself.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// A unit's level, and beside it, once it has been hurt, its health.
public class HealthBarViewController : BaseViewController
{
    /// <summary>
    /// Smaller changes of health aren't drawn. They are measured against the last value taken over,
    /// so slow loss adds up: two steps of 0.0003 pass the limit.
    /// </summary>
    private const float Grain = 0.0005f;
    private const float levelBarWidth = GameplayGeneralVariables.troopLevelBarWidth;
    private const float EnergyBarDrop = -0.045f, Joint = 0.015f;
    private const float waitingForPunchLevelTime = 0.5f, punchTime = 0.5f;
    private const float BarEnd = 6;
    /// <summary>
    /// Makes the fill 0.04 narrower than its background.
    /// </summary>
    private static readonly Vector2 offSet = new(-0.04f, 0);
    private static readonly int[] listCardHasEnergyBar = [1018, 1019, 1023];
    private static readonly Color levelBuffColor = Color.Hex("#FFD45E");

    // Pieces of the template
    public Transform hpValue = null!;
    public WorldLabel levelValue = null!;
    public SceneObject levelBarObject = null!, healthBarObject = null!;
    public SpriteRenderer hpBarBgSpriteRenderer = null!, hpBarSpriteRenderer = null!, levelBarSpriteRenderer = null!;
    public HealthbarFXScaler fXScaler = null!;

    protected GameEntity? targetEntity;
    private readonly Bag _compositeDisposable = new();
    private HpBarType hpBarType;
    private float healthBarWidth, currentHpValue;
    private bool isShielded;
    private int targetId;

    protected bool IsMine { get; private set; }

    /// <summary>
    /// The entity can be disabled while this reference is still held, so ask again before each use.
    /// </summary>
    protected bool HasTarget => targetEntity is { isEnabled: true, hasEntityData: true };
    protected bool IsTargetShielded => targetEntity is { hasTroopView: true } unit && unit.troopView.instance.HasCC(EVisualEffect.ShieldUp, unit.entityData.value.ccFlag);

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        // Comes before the search, so that a bar without a target stays off.
        Owner.SetActive(false);
        targetId = entity.followTarget.targetId;
        targetEntity = contexts.game.GetEntityWithEntityUID(targetId);
        if (!HasTarget) return;
        var data = targetEntity!.entityData.value;
        cardConfig = gameSingleton.CardManager.GetCardConfigData(data.cardId);
        // A Lantern never counts as the player's own, even in the same team, and so gets the red
        // pictures.
        IsMine = data.teamId == BattleSetup.Now.Team && data.cardId != Fixtures.Lantern;
        hpBarSpriteRenderer.Sprite = AsBar(Picture("hp_bar_vl_"));
        hpBarBgSpriteRenderer.Sprite = AsBar(Picture("hp_bar_"));
        levelBarSpriteRenderer.Sprite = Picture("level_");
        isShielded = false;
        // The order matters from here on. SetDefaultValue decides whether the bar is visible,
        // InitBarSize needs hpBarType, and SetTransform places the badge by both.
        SetDefaultValue();
        SetLevel(entity.healthBar.levelValue);
        hpBarType = entity.healthBar.hpBarType;
        InitBarSize();
        SetTransform(healthBarWidth);
        // Drops an earlier subscription, so that a view initialised again doesn't react twice.
        _compositeDisposable.Clear();
        MessageBus.Subscribe<OnCastEffectChangeHealthbar>(OnCastEffectChangeHealthbar).AddTo(_compositeDisposable);
    }

    public override void DestroyView()
    {
        _compositeDisposable.Clear();
        Tweens.Kill(levelBarObject, complete: true);
        targetEntity = null;
        base.DestroyView();
    }

    /// It has nothing more to tell.
    public override void OnGameFinished()
    {
        targetEntity = null;
        Owner.SetActive(false);
    }

    protected override void OnDestroyed() => _compositeDisposable.Dispose();

    public override void OnUpdate(float dt)
    {
        if (!HasTarget) return;
        var target = targetEntity!;
        if (target.hasHealth) FollowHealth(target);
        if (target.hasReveal) Reveal(target);
        // Without a troop view the last shield state stays, because IsTargetShielded would report
        // false.
        if (!target.hasTroopView || IsTargetShielded == isShielded) return;
        isShielded = !isShielded;
        SetLevelBackgroundSprite();
    }

    private void FollowHealth(GameEntity target)
    {
        var health = target.health.value;
        if (MathF.Abs(currentHpValue - health) > Grain)
        {
            // Taken over even if nothing is drawn, so a change during Deploy becomes visible only
            // with the next one. Towers are drawn during Deploy too.
            currentHpValue = health;
            var state = target.hasCharacterState ? target.characterState.value : CharacterState.None;
            if (state != CharacterState.None && (state != CharacterState.Deploy || cardConfig?.TROOPTYPE == TroopType.Tower)) SetBarValue(health);
        }
        // The size type can change during play, and then width, positions and effects are set up
        // anew.
        if (entity!.healthBar.hpBarType == hpBarType) return;
        hpBarType = entity.healthBar.hpBarType;
        InitBarSize();
        SetTransform(healthBarWidth);
        fXScaler.Init();
    }

    private void Reveal(GameEntity target)
    {
        var isThere = target is { hasView: true } && target.view.instance.Active;
        // Without fog the bar follows the unit's view. In fog a static unit shows its bar once it
        // counts as seen before, and a moving one only while it is visible.
        Active = !BattleSetup.Now.HasFog ? isThere
            : target.isStaticTroop ? target.reveal.value.isSeenPast
            : target.visible.value && isThere;
    }

    protected virtual void SetLevelBackgroundSprite()
    {
        levelBarSpriteRenderer.Sprite = isShielded ? Resources.Load<Sprite>("GUI/GamePlay/shield-icon") : Picture("level_");
        // Under a shield the bar borrows the medium width. healthBarWidth keeps the real one,
        // which returns when the shield ends.
        var width = isShielded ? GameplayGeneralVariables.GetHpBarValue(HpBarType.Troop_Medium) : healthBarWidth;
        Resize(width);
        SetTransform(width);
    }

    public virtual void SetBarValue(float currentvalue)
    {
        // The first call makes the bar visible, so SetTransform has to follow and move the badge
        // from the middle to the left.
        healthBarObject.SetActive(true);
        SetTransform(healthBarWidth);
        hpValue.LocalScale = new(currentvalue, 1, 1);
    }

    /// Buildings show their health from the start.
    public virtual void SetDefaultValue()
    {
        currentHpValue = 1;
        hpValue.LocalScale = Vector3.One;
        // Enemy castles, troops, and enemy towers without energy bars start with the badge alone.
        // Their bar appears with the first SetBarValue.
        healthBarObject.SetActive(cardConfig?.TROOPTYPE switch
        {
            TroopType.Tower => IsMine || GameplayGeneralVariables.IsUseTowerEnergyBar(),
            TroopType.Castle => IsMine,
            _ => false,
        });
    }

    public virtual void SetLevel(int level)
    {
        levelValue.Color = Color.White;
        levelValue.Text = $"{level}";
        // For a bettered hero the badge starts one lower and counts up. Level 8 reads 7 for half a
        // second, then counts to 8 in a quarter of a second and takes the buff colour.
        if (!BattleHeroes.MakeBetter(cardConfig, IsMine)) return;
        levelValue.Text = $"{level - 1}";
        levelBarObject.Transform.PunchScale(new(1.1f), punchTime, 2, 0.4f).Delayed(waitingForPunchLevelTime);
        Tweens.Whole(level - 1, level, punchTime / 2, (int shown) => levelValue.Text = $"{shown}").For(levelBarObject).Delayed(waitingForPunchLevelTime).OnComplete(() => levelValue.Color = levelBuffColor);
    }

    public void OnCastEffectChangeHealthbar(OnCastEffectChangeHealthbar data)
    {
        if (data.targetUID == targetId) fXScaler.Init();
    }

    private void InitBarSize()
    {
        // Stands for full health, so the next update redraws the bar if the unit is hurt.
        currentHpValue = 1;
        healthBarWidth = GameplayGeneralVariables.GetHpBarValue(hpBarType);
        Resize(healthBarWidth);
    }

    protected virtual void Resize(float width)
    {
        // Only the width changes. The height is read back from the sprites, which must therefore
        // have a size already.
        hpBarBgSpriteRenderer.Size = new(width, hpBarBgSpriteRenderer.Size!.Value.Y);
        hpBarSpriteRenderer.Size = new Vector2(width, hpBarSpriteRenderer.Size!.Value.Y) + offSet;
    }

    /// Puts level and bar side by side.
    protected virtual void SetTransform(float width)
    {
        if (hpBarType == HpBarType.None) return;
        // With a visible bar of width 0.6 the badge sits at −0.3 and the bar starts half a badge
        // further right, less the joint. Without a bar the badge sits in the middle.
        var x = healthBarObject.ActiveSelf ? -width / 2 : 0;
        levelBarObject.Transform.LocalPosition = new(x, HasEnergyBar() ? EnergyBarDrop : 0, 0);
        healthBarObject.Transform.LocalPosition = new(x + levelBarWidth / 2 - Joint, 0, 0);
    }

    /// <summary>
    /// Only the listed cards shift their badge down, and only while energy bars are in use.
    /// </summary>
    private bool HasEnergyBar() => cardConfig is { } card && BarPlace.IsUsed && listCardHasEnergyBar.Contains(card.Id);

    /// <summary>
    /// Depends on IsMine, which must be set before the first picture is loaded.
    /// </summary>
    protected Sprite? Picture(string start) => Resources.Load<Sprite>($"GUI/GamePlay/{start}{(IsMine ? "blue" : "red")}");

    /// Bars grow from their left end, which keeps its shape.
    protected static Sprite? AsBar(Sprite? sprite) => sprite is null ? null : sprite with { Pivot = new(0, 0.5f), Border = new(BarEnd, 0, BarEnd, 0) };
}
