/*
 * Builds what is seen of mana: the number for a gain, the lantern that falls and breaks, and the
 * drop that flies to a hall. The lantern effects are one-shots with a set time. The gain and the
 * drop are lasting objects driven by a component added here, whose public fields must be filled
 * before it is used.
 */
using Quarvel.Client.Kit;
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

[Template("Prefabs/FX/GainMana")]
internal static class GainManaTemplate
{
    private static SceneObject Build()
    {
        // Lasting, because GainManaEffect recycles the object itself once its fade is over; a set
        // time here would compete with the lifeTime handed to Init.
        var gain = Lasting("GainMana");
        var effect = gain.Add<GainManaEffect>();
        effect._text = gain.With(new("Number") { Layer = gain.Layer }).Add<WorldLabel>();
        (effect._text.Style, effect._text.SortingLayer) = (HudParts.OverStreet with { Size = 30 }, SortingLayer.Bars);
        effect.flame = gain.With(new("Flame") { Layer = gain.Layer }).Add<SpriteRenderer>();
        (effect.flame.Sprite, effect.flame.Size, effect.flame.SortingLayer) = (Resources.Load<Sprite>("GUI/Icons/Mana"), new(0.42f), SortingLayer.Bars);
        // Puts the flame to the right of the number and a little higher.
        effect.flame.Transform.LocalPosition = new(0.42f, 0.04f, 0);
        return gain;
    }
}

[Template("Prefabs/FX/ManaDropShowUp")]
internal static class LanternFallsTemplate
{
    private static SceneObject Build()
    {
        var effect = OneShot("LanternFalls", 0.9f);
        var circle = effect.Ground("Summoning Circle", 0.45f, 0, 0.8f);
        (circle.From, circle.FadeOut) = (0.2f, 0.4f);
        effect.Air("Dust", 1);
        return effect;
    }
}

[Template("Prefabs/FX/ManaDropBreak")]
internal static class LanternBreaksTemplate
{
    private static SceneObject Build()
    {
        var effect = OneShot("LanternBreaks", 0.9f);
        effect.Air("Broken Lamp", 1.5f, y: 0.15f);
        effect.Flash(0.8f, 0, 0.4f, "#7FF5E6", SortingLayer.Shadows);
        return effect;
    }
}

/// A drop of lamp-fire that flies to a hall.
[Template("Prefabs/FX/ManaDropOnBattlefield")]
internal static class ManaDropTemplate
{
    private static SceneObject Build()
    {
        var drop = Lasting("ManaDrop");
        drop.Air("Lamp Fire", 0.6f).From = 0.2f;
        drop.Add<PoolingSupportBlock>();
        // C# evaluates the left side first, so ManaDropOnBattlefield is added before its mover,
        // and the two are linked only after both are on the drop.
        drop.Add<ManaDropOnBattlefield>().moveToTargetBlock = drop.Add<MoveToTargetWithParabolPath>();
        return drop;
    }
}
