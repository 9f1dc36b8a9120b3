/*
 * Builds a bar of one picture, where the end of the prefab's path comes in as the side: "Ally"
 * gives the blue one, anything else the red one.
 */
namespace Quarvel.Client.DevTools;

/// Shows where a figure's health bar would be.
[Template("Prefabs/Test/HealthBar_*")]
internal static class TestHealthBarTemplate
{
    private static SceneObject Build(string side)
    {
        var bar = new SceneObject("HealthBar");
        var picture = bar.Add<SpriteRenderer>();
        picture.Sprite = Resources.Load<Sprite>($"GUI/GamePlay/hp_bar_vl_{(side == "Ally" ? "blue" : "red")}");
        (picture.Size, picture.SortingLayer) = (new(0.4f, 0.06f), SortingLayer.Bars);
        return bar;
    }
}
