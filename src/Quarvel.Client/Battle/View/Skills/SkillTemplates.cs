using Quarvel.Client.App;
using Quarvel.Client.Cards;
using static Quarvel.Client.Battle.CharacterAttributeType;
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

[Template("Prefabs/CharacterPrefabs/501Prefab")]
internal static class FoxDenTemplate
{
    private static SceneObject? Build()
    {
        if (SkillParts.Circle<Skill1ViewController>(501) is not { } den) return null;
        den.skillVisual!.Ground("Summoning Circle", 0.5f).FadeIn = 0.2f;
        return den.Owner;
    }
}

[Template("Prefabs/CharacterPrefabs/502Prefab")]
internal static class TeaTimeTemplate
{
    private const float Radius = 1.1f;

    private static SceneObject? Build()
    {
        if (SkillParts.Circle<Skill2ViewController>(502) is not { } tea) return null;
        var circle = tea.skillVisual!.Ground("Healing Circle", Radius);
        (circle.From, circle.GrowSeconds, circle.Color) = (0.2f, 0.4f, Color.White.Faded(0.75f));
        tea.skillVisual!.Air("Tea", 2.2f);
        var steam = tea.skillVisual!.Air("Smoke", 0.7f, 0.2f, y: 0.42f);
        (steam.FadeIn, steam.Color) = (0.4f, Color.White.Faded(0.55f));
        tea.skillVisual!.Sparks(new(Sprites("Firefly"))
        {
            Loops = true, Rate = 16, Life = (0.8f, 1.4f), Speed = (0.05f, 0.2f), Gravity = new(0, 0.7f), Size = (0.06f, 0.1f), Shape = ParticleShape.Disc, Radius = new(Radius, Radius * BattleConfigs.Cir2EllipseScaleValue), SizeOverLife = [0, 1, 0],
        }).StartColor = Color.Hex("#A8F08A");
        return tea.Owner;
    }
}

/// The volley's arrows stay in the ground for a moment.
[Template("Prefabs/CharacterPrefabs/1004Prefab")]
internal static class ArrowRainTemplate
{
    private static SceneObject? Build() => SkillParts.Rain<Troop1004ViewController>(1004, "Prefabs/Missiles/Arrow", "Prefabs/Hits/Dust", CharacterProjectileTrajectoryType.Parabol, arc: 2.6f, stays: 0.5f);
}

[Template("Prefabs/CharacterPrefabs/2002Prefab")]
internal static class FallingStarsTemplate
{
    private static SceneObject? Build() => SkillParts.Rain<Troop2002ViewController>(2002, "Prefabs/Projectile/2002_star", "Prefabs/FX/StarLands", CharacterProjectileTrajectoryType.Straight, arc: 0, stays: 0);
}

/// The globe stands there, bursts, and it is winter.
[Template("Prefabs/CharacterPrefabs/1026Prefab")]
internal static class SnowGlobeTemplate
{
    private const float Radius = 1.4f, Burst = 0.4f, Winter = 5;

    private static SceneObject? Build()
    {
        if (SkillParts.Circle<Troop1026ViewController>(1026) is not { } globe) return null;
        var winter = globe.skillVisual!;
        var ice = winter.Ground("Glow", Radius * 1.05f, Burst, Winter);
        (ice.From, ice.GrowSeconds, ice.Growth, ice.FadeOut, ice.Color) = (0.2f, 0.25f, Ease.OutQuad, 0.5f, Color.Hex("#D8F6FF").Faded(0.8f));
        winter.Ground("Frost", Radius, Burst);
        winter.Flash(Radius * 1.5f, Burst, 0.3f);
        winter.Air("Glass Splash", 1.4f, Burst, y: 0.2f).Color = Color.Hex("#BFEFFF");
        winter.Sparks(new(Sprites("Snowflake"))
        {
            Delay = Burst, Duration = 0.3f, Bursts = [(0, 36)], Life = (0.5f, 0.9f), Speed = (1.2f, 2.8f), Drag = 2.6f, Size = (0.12f, 0.22f), Shape = ParticleShape.Disc, Radius = new(0.1f, 0.1f), Spin = (-200, 200), SizeOverLife = [1, 1, 0],
        });
        winter.Sparks(new(Sprites("Snowflake"))
        {
            Delay = Burst, Duration = Winter - 1, Rate = 22, Life = (1, 1.6f), Speed = (0.05f, 0.2f), Gravity = new(0, -0.45f), Size = (0.08f, 0.15f), Shape = ParticleShape.Disc, Radius = new(Radius * 0.9f, Radius * 0.9f), Spin = (-90, 90), SizeOverLife = [0, 1, 1, 0],
        });
        return globe.Owner;
    }
}

/// How skills and spells are put together.
internal static class SkillParts
{
    /// With a ring as wide as its reach, and room for what appears at the cast.
    public static T? Circle<T>(int card) where T : CircleSkillViewController, new()
    {
        if (Figure(card) is not { } figure) return null;
        var view = figure.Owner.Add<T>();
        view.ring = figure.Owner.Ground("Range", 1);
        (view.ring.From, view.ring.FadeIn) = (0.6f, 0.1f);
        view.skillVisual = figure.Owner.With(new("Cast") { Layer = figure.Owner.Layer });
        view.Rest();
        return view;
    }

    /// Many missiles that all look alike.
    public static SceneObject? Rain<T>(int card, string missile, string hit, CharacterProjectileTrajectoryType flight, float arc, float stays) where T : BaseSkillViewController, new()
    {
        if (Figure(card) is not { } figure) return null;
        figure.characterAttributeBlocks.Add(new() { characterAttributeType = ProjectileBlock, objectPath = missile, projectileTrajectoryType = flight, value2 = arc, value3 = stays });
        figure.characterAttributeBlocks.Add(new() { characterAttributeType = BehitFxBlock, objectPath = hit });
        return figure.Owner.Add<T>().Owner;
    }

    private static CharacterMediator? Figure(int card)
    {
        if (GameSingleton.Instance.CardManager.GetCardConfigData(card, false) is not { } row) return null;
        var figure = CharacterParts.Figure(card, row);
        figure.characterAttributeBlocks.Clear();
        return figure;
    }
}
