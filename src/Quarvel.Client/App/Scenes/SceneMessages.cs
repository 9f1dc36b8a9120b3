namespace Quarvel.Client.App;

/// Asks for another scene.
public sealed class LoadSceneEvent(SceneName sceneName)
{
    public SceneName sceneName { get; } = sceneName;
}

/// A scene stands; the one before it was shown for that many seconds.
public readonly record struct OnLoadSceneCompleted(SceneName currentScene, string previousScene, int previousSceneDuration);

/// The player is sent back to the first scene: whoever works for the present one stops.
public readonly struct PushBackToFirstSceneEvent;

/// Closes every popup.
public sealed class ClearAllPopups;
