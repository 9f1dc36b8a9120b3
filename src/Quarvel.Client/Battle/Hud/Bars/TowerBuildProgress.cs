using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// The building site of a tower.
public sealed class TowerBuildProgress : DeployClock
{
    private const float UNITSCALE_TOWER_BUILD_PROGRESS = 0.005f;

    /// `targetSize`: Of the tower's picture.
    public void Init(int troopUID, float targetSize, float duration)
    {
        var scale = UNITSCALE_TOWER_BUILD_PROGRESS * targetSize;
        Transform.LocalScale = new(scale, scale, 0);
        Begin(troopUID, duration);
    }

    public void ChangeLayersRecursively(int layer) => Owner.SetLayer(layer);

    protected override void OnClear()
    {
        var tutorial = GameSingleton.Instance.TutorialManager;
        if (!tutorial.TutorialOver && tutorial.PendingTut) MessageBus.Publish(new ResumeTutorial(0.5f));
    }
}

/// The waiting lesson may go on, after that many seconds.
public readonly record struct ResumeTutorial(float delay);
