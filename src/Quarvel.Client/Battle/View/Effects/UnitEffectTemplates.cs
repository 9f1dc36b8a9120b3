using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

[Template("Prefabs/FX/DustOnGround")]
internal static class LandingTemplate
{
    private static SceneObject Build()
    {
        var dust = Lasting("Landing");
        dust.Air("Dust");
        return dust;
    }
}

[Template("Prefabs/FX/Die")]
internal static class FarewellTemplate
{
    private static SceneObject Build()
    {
        var farewell = Lasting("Farewell");
        farewell.Air("Farewell", 1.1f);
        return farewell;
    }
}

[Template("Prefabs/FX/BeStunned")]
internal static class StunnedTemplate
{
    private static SceneObject Build()
    {
        var stars = Lasting("Stunned");
        stars.Air("Stars");
        return stars;
    }
}

[Template("Prefabs/FX/Frozen")]
internal static class FrozenTemplate
{
    private static SceneObject Build()
    {
        var ice = Lasting("Frozen");
        ice.Air("Ice");
        return ice;
    }
}

[Template("Prefabs/FX/Healing")]
internal static class RegenerationTemplate
{
    private static SceneObject Build()
    {
        var healing = Lasting("Healing");
        healing.Air("Healing");
        return healing;
    }
}

[Template("Prefabs/Fx/1031_shield")]
internal static class ShieldTemplate
{
    private static SceneObject Build()
    {
        var shield = Lasting("Shield");
        shield.Air("Shield", 0.5f).Color = Color.White.Faded(0.8f);
        return shield;
    }
}

[Template("Prefabs/FX/1033_teleport_fx")]
internal static class TeleportTemplate
{
    private static SceneObject Build()
    {
        var swirl = OneShot("Teleport", 0.9f);
        swirl.Air("Sooty Swirl");
        return swirl;
    }
}
