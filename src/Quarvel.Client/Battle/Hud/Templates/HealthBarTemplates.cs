/*
 * Builds the health bars that stand in the world over troops and castles. HealthBarParts.Build
 * makes the common pieces for whichever controller type it is given and stores them in that
 * controller's fields. The troop template takes the result as it is, while the castle template
 * adds a second bar behind the fill and a number on top. All pieces share the Bars layer, so their
 * order numbers alone decide what covers what.
 */
using System.Numerics;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

[Template("Prefabs/FX/HealthBar_Troop")]
internal static class TroopHealthBarTemplate
{
    public static SceneObject Build() => HealthBarParts.Build<HealthBarViewController>(height: 0.1f, badge: 0.145f, letters: 11).Owner;
}

[Template("Prefabs/FX/HealthBar_Castle")]
internal static class CastleHealthBarTemplate
{
    public static SceneObject Build()
    {
        var bar = HealthBarParts.Build<CastleHealthBarController>(height: 0.4f, badge: 0.36f, letters: 24);
        // Order 1 puts it between the back (0) and the fill (2). Its height is taken from the
        // fill, 0.4 * 0.72 = 0.288, so the two match; Picture has set that Size by now, which is
        // why it may be read without a null check.
        bar.fakeHealthBarSpriteRenderer = HealthBarParts.Picture(bar.healthBarObject, "Behind", 1, bar.hpBarSpriteRenderer.Size!.Value.Y);
        bar.fakeHealthBarSpriteRenderer.Transform.LocalPosition = bar.hpValue.LocalPosition;
        bar.hpText = bar.healthBarObject.With(new("Numbers")).Add<WorldLabel>();
        // Half the full width of a castle's bar, so the numbers sit at its middle.
        bar.hpText.Transform.LocalPosition = new(GameplayGeneralVariables.GetHpBarValue(HpBarType.Castle) / 2, 0, 0);
        (bar.hpText.Style, bar.hpText.SortingLayer, bar.hpText.Order) = (HudParts.OverStreet with { Size = 26 }, SortingLayer.Bars, 4);
        return bar.Owner;
    }
}

internal static class HealthBarParts
{
    public static T Build<T>(float height, float badge, float letters) where T : HealthBarViewController, new()
    {
        var root = new SceneObject("HealthBar");
        var bar = root.Add<T>();
        bar.healthBarObject = root.With(new("Bar"));
        bar.hpBarBgSpriteRenderer = Picture(bar.healthBarObject, "Back", 0, height);
        var fill = bar.healthBarObject.With(new("Fill"));
        // A small step in from the left end, so that a rim of the back stays visible. The picture
        // hangs under this object, so whatever moves or scales hpValue takes it along.
        fill.Transform.LocalPosition = new(0.02f, 0, 0);
        bar.hpValue = fill.Transform;
        bar.hpBarSpriteRenderer = Picture(fill, "Picture", 2, height * 0.72f);
        bar.fXScaler = bar.healthBarObject.Add<HealthbarFXScaler>();
        var flash = Picture(bar.healthBarObject, "Flash", 3, 0.5f);
        (flash.Sprite, flash.Color) = (Resources.Load<Sprite>("GUI/Hud/Light"), Color.White.Faded(0.8f));
        (bar.fXScaler.bar, bar.fXScaler.light, bar.fXScaler.flash) = (bar.hpBarBgSpriteRenderer, flash, flash.Owner.Add<AutoDisableBlock>());
        // Hidden until it is needed; the scaler holds its AutoDisableBlock.
        flash.Owner.SetActive(false);

        bar.levelBarObject = root.With(new("Level"));
        bar.levelBarSpriteRenderer = Picture(bar.levelBarObject, "Badge", 4, badge);
        bar.levelBarSpriteRenderer.Size = new(badge);
        bar.levelValue = bar.levelBarObject.With(new("Number")).Add<WorldLabel>();
        (bar.levelValue.Style, bar.levelValue.SortingLayer, bar.levelValue.Order) = (HudParts.OverStreet with { Size = letters, Outline = letters / 12 }, SortingLayer.Bars, 5);
        return bar;
    }

    /// <summary>
    /// Width and height both start as the given height, so a fresh picture is a square, and a bar
    /// still needs its real width from elsewhere.
    /// </summary>
    public static SpriteRenderer Picture(SceneObject parent, string name, int order, float height)
    {
        var picture = parent.With(new(name)).Add<SpriteRenderer>();
        (picture.SortingLayer, picture.Order, picture.Size) = (SortingLayer.Bars, order, new Vector2(height));
        return picture;
    }
}
