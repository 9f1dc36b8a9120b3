/*
 * Draws a thin second bar below a unit's health bar and shortens it as the energy falls. Init
 * places it and picks its layer, and OnChange then sets the fill. SetBarTransform must come before
 * OnChange, because it stores the width that the fill is measured by. BarPlace holds the rules for
 * position and visibility, and the health bar asks it too whether such bars are in use.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// What is left in a tower that burns itself out.
public sealed class EnergyBarController : Component
{
    private const float baseCellSizeY = 0.08f, Drop = 0.085f;

    public SpriteRenderer bg = null!, energyBar = null!;

    private float barWidth;

    public void Init(HpBarType type, Transform target, Vector2 healthBarLocalPosition, bool isAlly)
    {
        SetBarTransform(type, target, healthBarLocalPosition);
        SetBarLayer(isAlly);
    }

    public void SetBarTransform(HpBarType type, Transform target, Vector2 healthBarLocalPosition)
    {
        Transform.Position = BarPlace.Under(type, target, healthBarLocalPosition, Drop);
        barWidth = GameplayGeneralVariables.GetHpBarValue(type);
        bg.Size = energyBar.Size = new(barWidth, baseCellSizeY);
    }

    public void SetBarLayer(bool isAlly) => BarPlace.Hide(Owner, isAlly);
    /// <summary>
    /// Values outside 0 to 1 are cut off, so the fill never outgrows its background.
    /// </summary>
    public void OnChange(float percentage) => energyBar.Size = new(Math.Clamp(percentage, 0, 1) * barWidth, baseCellSizeY);
    public void ReturnPool() => Pool.Recycle(Owner);
}

/// Where a second bar lies, and who sees it.
internal static class BarPlace
{
    private const float troopLevelBarWidth = GameplayGeneralVariables.troopLevelBarWidth, castleLevelBarWidth = GameplayGeneralVariables.castleLevelBarWidth;
    private const float Joint = 0.015f;

    /// Towers that lose health by themselves need none.
    public static bool IsUsed => !GameSingleton.Instance.GameConfigManager.ConstantsConfig.Burnhptower && GameplayGeneralVariables.IsUseTowerEnergyBar();

    public static Vector3 Under(HpBarType type, Transform target, Vector2 healthBar, float drop)
    {
        var badge = type == HpBarType.Castle ? castleLevelBarWidth : troopLevelBarWidth;
        // Except for castles, this is the x offset that HealthBarViewController.SetTransform gives
        // a visible health bar, so the two formulas and their Joint must change together. With a
        // badge of 0.2 and a bar of 0.6 it is 0.1 − 0.3 − 0.015 = −0.215.
        var place = target.Position.AsVector2() + healthBar + new Vector2(badge / 2 - GameplayGeneralVariables.GetHpBarValue(type) / 2 - Joint, -drop);
        return new(place, 0);
    }

    public static void Hide(SceneObject bar, bool isAlly)
    {
        // Classic shows the bar to both sides, FogOfWar only the ally's. In other modes the layer
        // stays as it is.
        if (BattleSetup.Now.Mode is GameplayMode.Classic or GameplayMode.FogOfWar)
            bar.SetLayer(isAlly || BattleSetup.Now.Mode == GameplayMode.Classic ? GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER : GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER);
    }
}
