/*
 * Builds the object that EngineSoundService spawns by the template's path, so both strings must
 * match.
 */
namespace Quarvel.Client.App;

[Template("SoundTool/SoundUnit")]
public static class SoundUnitTemplate
{
    public static SceneObject Build()
    {
        var unit = new SceneObject("SoundUnit");
        unit.Add<GameSoundUnit>();
        return unit;
    }
}
