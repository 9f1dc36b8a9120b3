using static Quarvel.Client.EffectParts;

namespace Quarvel.Client;

/// <summary>Anything that flies, by its name among the effects.</summary>
[Template("Prefabs/Missiles/*")]
internal static class MissileTemplate
{
    public static SceneObject Build(string clip)
    {
        var missile = Lasting(clip);
        missile.Air(clip);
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
