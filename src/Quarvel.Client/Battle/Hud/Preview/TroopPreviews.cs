using System.Numerics;

namespace Quarvel.Client.Battle;

/// Ghosts in the formation in which the units will come.
public class TroopCardPreviewBehavior : BaseCardPreviewBehavior
{
    protected override float getPreviewRange(InputFilterData input) => input.troopViewRange;

    protected override void SetFormation()
    {
        for (var position = 0; position < troopPreviewCount; position++)
            CreateTroopPreview(troopId, Game.GameConfigManager.GetOffsetWithFormation(formId, position));
    }
}

public sealed class HeroCardPreviewBehavior : TroopCardPreviewBehavior;

/// Those whom the hero's skill calls.
public sealed class HeroSkillSpawnTroopPreview : TroopCardPreviewBehavior
{
    public static bool Calls(int skill) => Game.GameConfigManager.GetSkillSpellValues(skill)?.ContainsKey(SkillValueType.CardID) == true;

    protected override float getPreviewRange(InputFilterData input) => Contexts.sharedInstance.meta.configService.instance.GetCardConfigData(Value(input, SkillValueType.CardID))?.Viewrange ?? 0;

    protected override void InitFormation(InputFilterData input) =>
        (troopId, formId, troopPreviewCount) = (Value(input, SkillValueType.CardID), Value(input, SkillValueType.FormationID), Value(input, SkillValueType.Count));

    private static int Value(InputFilterData input, SkillValueType type) => (int)Game.GameConfigManager.GetSkillSpellValue(input.troopIdSelecting, type, BattleConfigs.FullLevel);
}

/// Shows the land that the tower will claim, and the springs on it.
public sealed class TowerCardPreviewBehavior : TroopCardPreviewBehavior
{
    private float range;

    protected override float getPreviewRange(InputFilterData input) => range = input.troopBuildableRange;
    protected override Color GetAttackRangeColor() => new(0, 1, 1);

    protected override void UpdateEffective()
    {
        foreach (var spring in GameTools.GetManaSpringInRange(Place, range)) spring.PlayAffectedEffect();
    }
}

/// A line as far as the cheese will roll.
public sealed class Card1028Preview : TroopCardPreviewBehavior
{
    private LineRenderer? skillPreview;
    private float travelDistance;

    public override void Init(AboveRedLinePreviewCard above, BelowRedLinePreviewCard below, SceneObject container, Transform preview, InputFilterData input)
    {
        base.Init(above, below, container, preview, input);
        skillPreview = TakeLine("Prefabs/FX/1028Preview", 2 * input.troopCollisionRadius);
        var config = Game.GameConfigManager;
        travelDistance = config.GetSkillSpellValue(troopId, SkillValueType.ProjectileSpeed, BattleConfigs.FullLevel) * config.GetSkillSpellValue(troopId, SkillValueType.Duration, BattleConfigs.FullLevel);
    }

    protected override void SetPreviewVisual()
    {
        base.SetPreviewVisual();
        skillPreview?.SetPoints(Place, Place + new Vector2(0, travelDistance));
        aboveRedLinePreviewCard.attackRange.Owner.SetActive(false);
    }

    public override void ReturnPool()
    {
        base.ReturnPool();
        Pool.Recycle(skillPreview?.Owner);
    }
}
