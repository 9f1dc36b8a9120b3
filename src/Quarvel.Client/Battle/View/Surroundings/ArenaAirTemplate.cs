/*
 * Builds the prefab for an arena's air with an empty recipe, which `ArenaAir` replaces by the
 * arena's own when it is enabled.
 */
namespace Quarvel.Client.Battle;

[Template("Prefabs/FX/MapEffect/Fx_1")]
internal static class ArenaAirTemplate
{
    private static SceneObject Build()
    {
        var air = EffectParts.Lasting("Air");
        var drift = air.Sparks(new(), SortingLayer.Shadows);
        air.Add<ArenaAir>().drift = drift;
        air.Add<SurroundingsViewController>();
        return air;
    }
}

/// Belongs to the field, not to a unit.
public sealed class SurroundingsViewController : BaseViewController;
