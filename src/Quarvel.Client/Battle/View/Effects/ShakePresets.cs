/*
 * Looks up camera shakes by the last part of their path.
 */
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// How hard the camera shakes, by who does it.
public static class ShakePresets
{
    public const string Folder = "Prefabs/FX/ShakePreset/";

    /// <summary>
    /// `path` must begin with Folder, whose length is cut off unchecked:
    /// "Prefabs/FX/ShakePreset/0Shake" is looked up as "0Shake". Unknown names give null.
    /// </summary>
    public static ShakePreset? Find(string path) => path[Folder.Length..] switch
    {
        "Hero0DeployShake" => new(0.4f, new(0.1f, 0.16f, 0), 26),
        "0Shake" => new(0.5f, new(0.08f, 0.2f, 0), 24),
        "1020Shake" => new(0.4f, new(0.14f, 0.14f, 0), 30),
        "2002Shake" => new(0.25f, new(0.05f, 0.1f, 0), 26),
        _ => null,
    };
}
