/*
 * Extends the health bar for a castle with numbers and a second bar. InitializeView works out the
 * maximum health from the castle's level, and OnUpdate watches the shield and repaints when it
 * comes or goes. While the shield holds, the main bar and the text tell its strength, and the
 * second bar follows the health of the hall. Each repaint ends in SetBarValue, which writes the
 * text.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A hall's health in numbers, and yellow while its shield holds.
public sealed class CastleHealthBarController : HealthBarViewController
{
    private const int ShieldSkill = 702;

    public WorldLabel hpText = null!;
    public SpriteRenderer fakeHealthBarSpriteRenderer = null!;

    private int maxHpValue;
    private bool isShielded, isInitHealthText;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        // Makes the first update repaint and write the text even if the shield hasn't changed.
        isInitHealthText = false;
        base.InitializeView(contexts, entity);
        if (!HasTarget) return;
        isShielded = IsTargetShielded;
        var config = gameSingleton.GameConfigManager;
        // Only ranking uses the castle's own level, kept between 1 and the highest. Other modes
        // take the full level.
        var level = BattleSetup.Now.ScoreMode == GameplayScoreMode.Ranking
            ? Math.Clamp(GameplayModeLocalData.Now.GetCastleViewLevel(IsMine), 1, config.GetCastleMaxLevel())
            : BattleConfigs.FullLevel;
        // A level without config data gives a maximum of 0.
        maxHpValue = (int)(config.GetCastleHpScaleValue(targetEntity!.entityData.value.teamId) * (config.GetCastleLevelConfigData(level)?.Castlehp ?? 0));
        SetLevel(level);
        SetBarColor();
    }

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (!HasTarget) return;
        // The base class keeps a shield flag of its own and may just have called
        // SetLevelBackgroundSprite while the flag here was still old. This second call paints the
        // new state.
        if (IsTargetShielded != isShielded || !isInitHealthText)
        {
            isShielded = IsTargetShielded;
            isInitHealthText = true;
            SetLevelBackgroundSprite();
        }
        if (isShielded && CastleEntityViewController.Of(targetEntity!.entityData.value.teamId) is { } hall) fakeHealthBarSpriteRenderer.Transform.LocalScale = new(hall.HallHealth, 1, 1);
    }

    public override void SetBarValue(float currentvalue)
    {
        base.SetBarValue(currentvalue);
        // The shield value is a percentage of the maximum health: 25 of 4000 is 100000 / 100 =
        // 1000, and a current value of 0.5 then shows 500 of 1000.
        var most = isShielded ? (int)(gameSingleton.GameConfigManager.GetSkillSpellValue(ShieldSkill, SkillValueType.ShieldValue, 1) * maxHpValue) / 100 : maxHpValue;
        hpText.Text = $"{(int)(most * currentvalue):N0}/{most:N0}";
    }

    /// <summary>
    /// Leaves out the base version, so the bar keeps its width under a shield.
    /// </summary>
    protected override void SetLevelBackgroundSprite()
    {
        levelBarSpriteRenderer.Sprite = isShielded ? Resources.Load<Sprite>("GUI/GamePlay/shield-icon") : Picture("level_");
        SetBarColor();
        SetBarValue(targetEntity!.hasHealth ? targetEntity.health.value : 1);
    }

    protected override void Resize(float width)
    {
        base.Resize(width);
        fakeHealthBarSpriteRenderer.Size = hpBarSpriteRenderer.Size;
    }

    private void SetBarColor()
    {
        fakeHealthBarSpriteRenderer.Sprite = AsBar(Picture("castle hp "));
        fakeHealthBarSpriteRenderer.Owner.SetActive(isShielded);
        hpBarSpriteRenderer.Sprite = AsBar(isShielded ? Resources.Load<Sprite>("GUI/GamePlay/castle hp yellow") : Picture("castle hp "));
    }
}
