/*
 * Builds the scene objects of four hero prefabs and hangs glows, particles or a dash ribbon on
 * them. Each Build starts from CharacterTemplate and gives null if the object or the expected view
 * controller is missing. The helpers in HeroParts create the effects and enter them in the
 * mediator's renderers, so the hero must already carry a CharacterMediator. The templates then
 * store the effects in fields of the view.
 */
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

[Template("Prefabs/CharacterPrefabs/0Prefab")]
internal static class BronaTemplate
{
    private static SceneObject? Build()
    {
        if (CharacterTemplate.Build("0Prefab") is not { } brona || brona.Get<Hero0ViewController>() is not { } view) return null;
        view.lightFX = brona.Shine("#9FD8FF");
        // At 3 sparks a second that live 0.1 to 0.2 seconds, fewer than one is alive on average,
        // so they flash singly.
        view.sparkFX = brona.Surround(new(Sprites("Spark"))
        {
            Loops = true, Rate = 3, Life = (0.1f, 0.2f), Speed = 0, Size = (0.12f, 0.24f), Shape = ParticleShape.Box, Radius = new(0.24f, 0.3f), Angle = (0, 360),
        }, height: 0.32f);
        return brona;
    }
}

[Template("Prefabs/CharacterPrefabs/1Prefab")]
internal static class KessaTemplate
{
    private static SceneObject? Build()
    {
        if (CharacterTemplate.Build("1Prefab") is not { } kessa || kessa.Get<Hero1ViewController>() is not { } view) return null;
        view.auraFX = kessa.Shine("#38E0CC");
        view.flameFX = kessa.Surround(new(Sprites("Fox Fire"))
        {
            Loops = true, Rate = 2.5f, Life = (0.7f, 1.1f), Speed = (0.1f, 0.25f), Size = (0.1f, 0.17f), Shape = ParticleShape.Disc, Radius = new(0.26f, 0.1f), Gravity = new(0, 0.4f), SizeOverLife = [0, 1, 0],
        }, height: 0.1f);
        return kessa;
    }
}

[Template("Prefabs/CharacterPrefabs/3Prefab")]
internal static class SilkTemplate
{
    private static SceneObject? Build() => HeroParts.Dashing("3Prefab", "#B088F0");
}

[Template("Prefabs/CharacterPrefabs/3003Prefab")]
internal static class ShadowTemplate
{
    private static SceneObject? Build() => HeroParts.Dashing("3003Prefab", "#6A6478");
}

/// What surrounds a hero on the field. On a roof he goes without.
internal static class HeroParts
{
    /// A dash leaves a ribbon in the air.
    public static SceneObject? Dashing(string prefab, string color)
    {
        if (CharacterTemplate.Build(prefab) is not { } silk || silk.Get<Hero3ViewController>() is not { } view) return null;
        // The view needs its own reference because the trail starts with Emits off and draws
        // nothing until that is switched on.
        var trail = view._dashTrailRenderer = silk.Trail(Color.Hex(color).Faded(0.8f), 0.36f, 0.4f);
        trail.Transform.LocalPosition = new(0, 0.3f, 0);
        (trail.SortingLayer, trail.Emits) = (SortingLayer.Default, false);
        silk.Get<CharacterMediator>()!.renderers.Add(trail);
        return silk;
    }

    public static ParticleEffect Shine(this SceneObject hero, string color)
    {
        // 1.5 glows a second, each living 1.6 seconds, overlap at about 2.4 on average; as each
        // fades in and out, the light pulses without going dark.
        var shine = hero.Surround(new(Sprites("Glow"))
        {
            Loops = true, Rate = 1.5f, Life = 1.6f, Speed = 0, Size = 1.1f, Stretch = BattleConfigs.Cir2EllipseScaleValue, ColorOverLife = [Color.Clear, Color.White.Faded(0.5f), Color.Clear],
        }, height: 0);
        (shine.StartColor, shine.SortingLayer) = (Color.Hex(color), SortingLayer.Shadows);
        return shine;
    }

    /// Sleeps until the hero comes, and is hidden with him.
    public static ParticleEffect Surround(this SceneObject hero, ParticleRecipe recipe, float height)
    {
        var effect = hero.Sparks(recipe, SortingLayer.Default);
        effect.Transform.LocalPosition = new(0, height, 0);
        // The owner starts inactive, so an effect made here stays unseen until its object is
        // activated.
        effect.Owner.SetActive(false);
        hero.Get<CharacterMediator>()!.renderers.Add(effect);
        return effect;
    }
}
