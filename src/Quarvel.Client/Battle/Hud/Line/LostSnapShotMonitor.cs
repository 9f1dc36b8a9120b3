using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

public enum LagLevel { None, Low, Medium, Hard, Super, Nightmare }

/// Grades how long no snapshot has come.
public sealed class LostSnapShotMonitor
{
    private const float updateTimeStep = 0.2f;

    private static readonly (float lagTimeThreshold, LagLevel lagLevel)[] _lagProfiles =
        [(0.4f, LagLevel.Low), (0.6f, LagLevel.Medium), (1, LagLevel.Hard), (2, LagLevel.Super), (3, LagLevel.Nightmare)];

    private double lastimeGetSnapshot;
    private float updateTimeTrack;
    private bool isStarted;

    /// The worst since the last snapshot.
    public LagLevel currentLagLevel { get; private set; }

    /// A snapshot came: how bad it was, and after how many seconds.
    public event Action<LagLevel, float>? getSnapshotEvent;

    private float Gap => (float)(Time.UnscaledNow - lastimeGetSnapshot);

    public void OnGetSnapShot()
    {
        if (isStarted) getSnapshotEvent?.Invoke(currentLagLevel, Gap);
        isStarted = true;
        Rest();
    }

    /// Nobody expects any now.
    public void Rest() => (currentLagLevel, lastimeGetSnapshot) = (LagLevel.None, Time.UnscaledNow);

    public void Update(float dt)
    {
        if (!isStarted) return;
        if (updateTimeTrack <= 0)
        {
            updateTimeTrack += updateTimeStep;
            foreach (var (threshold, level) in _lagProfiles)
            {
                if (Gap < threshold || currentLagLevel >= level) continue;
                currentLagLevel = level;
                LogMessage.Log("[Laggggggg] lagLevel: " + level);
            }
        }
        updateTimeTrack -= dt;
    }
}
