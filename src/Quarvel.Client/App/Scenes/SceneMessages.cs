namespace Quarvel.Client.App;

/// <summary>Asks for another scene.</summary>
public sealed class LoadSceneEvent(SceneName sceneName)
{
    public SceneName sceneName { get; } = sceneName;
}

/// <summary>A scene stands; the one before it was shown for that many seconds.</summary>
public readonly record struct OnLoadSceneCompleted(SceneName currentScene, string previousScene, int previousSceneDuration);

/// <summary>The player is sent back to the first scene: whoever works for the present one stops.</summary>
public readonly struct PushBackToFirstSceneEvent;

/// <summary>Closes every popup.</summary>
public sealed class ClearAllPopups;
