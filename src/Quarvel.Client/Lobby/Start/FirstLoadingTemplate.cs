/*
 * Builds the first loading scene from a single FirstLoadingScene, which does the work.
 */
namespace Quarvel.Client.Lobby;

[Template("Scenes/FirstLoading")]
public static class FirstLoadingTemplate
{
    public static SceneObject Build()
    {
        var scene = new SceneObject("FirstLoading");
        scene.Add<FirstLoadingScene>();
        return scene;
    }
}
