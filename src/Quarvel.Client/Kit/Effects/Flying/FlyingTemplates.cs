/*
 * Builds the objects for the flying icons, the sender and the single icon, and fills the component
 * references that both use without a null check.
 */
namespace Quarvel.Client.Kit;

[Template("Prefabs/FX/EffectIncrease")]
internal static class EffectIncreaseTemplate
{
    private static SceneObject Build()
    {
        var group = SceneObject.Rect("FlyingIcons");
        group.Add<EffectIncrease>().poolingSupportBlock = group.Add<PoolingSupportBlock>();
        return group;
    }
}

[Template("Prefabs/FX/EffectIncreaseItem")]
internal static class EffectIncreaseItemTemplate
{
    private static SceneObject Build()
    {
        var icon = SceneObject.Rect("FlyingIcon");
        var item = icon.Add<EffectIncreaseItem>();
        (item.image, item.poolingSupportBlock) = (icon.Add<Image>(), icon.Add<PoolingSupportBlock>());
        // Keeps an icon in flight from catching touches meant for what lies beneath.
        item.image.BlocksTouches = false;
        return icon;
    }
}
