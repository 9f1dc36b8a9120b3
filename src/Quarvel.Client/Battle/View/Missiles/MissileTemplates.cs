using static Quarvel.Client.EffectParts;

namespace Quarvel.Client;

/// <summary>Anything that flies, by its name among the effects.</summary>
[Template("Prefabs/Missiles/*")]
internal static class MissileTemplate
{
    /// <summary>What is hardly to be seen in a hand must be seen in the air.</summary>
    private const float Usual = 1.25f, Tiny = 1.7f;

    public static SceneObject Build(string clip)
    {
        var missile = Lasting(clip);
        missile.Air(clip, clip is "Marble" or "Pebble" or "Seeds" ? Tiny : Usual);
        return missile;
    }
}

/// <summary>The mark of a blow, by its name among the effects.</summary>
[Template("Prefabs/Hits/*")]
internal static class HitTemplate
{
    public static SceneObject Build(string clip)
    {
        var hit = OneShot(clip, 0.8f);
        hit.Air(clip);
        return hit;
    }
}
