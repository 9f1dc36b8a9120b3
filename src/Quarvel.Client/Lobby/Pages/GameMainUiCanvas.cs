using Quarvel.Client.App;

namespace Quarvel.Client.Lobby;

/// The canvas of the scene that runs.
public sealed class GameMainUiCanvas : Component
{
    private static readonly PerRun<RectTransform?> Own = new(() => null);

    public static RectTransform? Instance => Own.Value;

    protected override void OnCreated()
    {
        Own.Value = Transform as RectTransform;
        if (Own.Value is null) LogMessage.LogError("Cannot get Canvas Component");
    }

    protected override void OnDestroyed()
    {
        if (Own.Value == Transform) Own.Value = null;
    }
}
