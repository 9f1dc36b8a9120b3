using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// Anything that flies, by its name among the effects.
[Template("Prefabs/Missiles/*")]
internal static class MissileTemplate
{
    /// What is hardly to be seen in a hand must be seen in the air.
    private const float Usual = 1.25f, Tiny = 1.7f;

    public static SceneObject Build(string clip)
    {
        var missile = Lasting(clip);
        missile.Air(clip, clip is "Marble" or "Pebble" or "Seeds" ? Tiny : Usual);
        // Quick things are seen by the line they draw.
        if (clip is "Marble" or "Pebble" or "Arrow" or "Bolt" or "Paper Dart") missile.Trail(Color.White.Faded(0.7f), 0.07f, 0.12f);
        return missile;
    }
}

/// The mark of a blow, by its name among the effects.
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
