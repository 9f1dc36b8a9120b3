namespace Quarvel.Client;

/// <summary>The building site of a tower.</summary>
public sealed class TowerBuildProgress : Component
{
    private const float UNITSCALE_TOWER_BUILD_PROGRESS = 0.005f;

    public GaugeRenderer gauge = null!;

    private float fillTime, timeTracking;

    public int troopUID { get; private set; }
    public bool IsActive { get; private set; }

    /// <param name="targetSize">Of the tower's picture.</param>
    public void Init(int troopUID, float targetSize, float duration)
    {
        var scale = UNITSCALE_TOWER_BUILD_PROGRESS * targetSize;
        Transform.LocalScale = new(scale, scale, 0);
        gauge.Amount = 0;
        (this.troopUID, fillTime, timeTracking, IsActive) = (troopUID, duration, 0, true);
    }

    public void ChangeLayersRecursively(int layer) => Owner.SetLayer(layer);

    protected override void OnUpdate()
    {
        if (!IsActive) return;
        if (timeTracking > fillTime)
        {
            Clear();
            return;
        }
        gauge.Amount = fillTime > 0 ? timeTracking / fillTime : 1;
        timeTracking += Time.Delta;
    }

    public void Clear()
    {
        if (!IsActive) return;
        var tutorial = GameSingleton.Instance.TutorialManager;
        if (!tutorial.TutorialOver && tutorial.PendingTut) MessageBus.Publish(new ResumeTutorial(0.5f));
        IsActive = false;
        Pool.Recycle(Owner);
    }
}

/// <summary>The waiting lesson may go on, after that many seconds.</summary>
public readonly record struct ResumeTutorial(float delay);
