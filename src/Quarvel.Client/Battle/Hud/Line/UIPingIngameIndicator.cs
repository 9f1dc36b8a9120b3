using System.Globalization;
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Battle;

/// Warns when the line to the server fails, and shows how quick it is.
public sealed class UIPingIngameIndicator : Component, IGameStateListener
{
    private const float timeStepSendEvent = 1;
    private const int SlowestPing = 500;

    private static readonly Color Broken = Color.Hex("#FF6A5A");

    public Label pingText = null!;
    public SceneObject lagIndicator = null!;

    private readonly Bag _disposable = new();
    private readonly LostSnapShotMonitor _lostSnapShotMonitor = new();
    private float sendEventLostSnapshotTrack;
    private GameEntity? entity;
    private GameState currentState;
    private bool isTutorialOver;

    protected override void OnStart()
    {
        entity = Contexts.sharedInstance.game.CreateEntity();
        entity.AddGameStateListener(this);
        MessageBus.Subscribe<ConnectionPingTrigger>(OnUpdatePing).AddTo(_disposable);
        MessageBus.Subscribe<SnapShootDataEvent>(OnGetSnapShotData).AddTo(_disposable);
        _lostSnapShotMonitor.getSnapshotEvent += GetSnapshotEvent;
        isTutorialOver = GameSingleton.Instance.TutorialManager.TutorialOver;
        lagIndicator.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        if (entity is { isEnabled: true }) entity.Destroy();
    }

    public void OnGameState(GameEntity entity, GameState value) => currentState = value;

    protected override void OnUpdate()
    {
        if (currentState >= GameState.GameOver)
        {
            lagIndicator.SetActive(false);
            return;
        }
        if (TestServerSimulation.Existing?.IsPauseGameForTutorial() == true)
        {
            _lostSnapShotMonitor.Rest();
            return;
        }
        _lostSnapShotMonitor.Update(Time.Delta);
        if (sendEventLostSnapshotTrack > 0)
        {
            sendEventLostSnapshotTrack -= Time.Delta;
            return;
        }
        var isLost = _lostSnapShotMonitor.currentLagLevel >= LagLevel.Medium;
        if (isLost) sendEventLostSnapshotTrack += timeStepSendEvent;
        lagIndicator.SetActive(isLost && isTutorialOver);
        MessageBus.Publish(new ClientSnapshotStatusTracking(!lagIndicator.ActiveSelf));
    }

    public void OnGetSnapShotData(SnapShootDataEvent snapshot)
    {
        if (!TestConfig.Instance.TestConnectionSuck && snapshot.IsOfThisBattle) _lostSnapShotMonitor.OnGetSnapShot();
    }

    public void GetSnapshotEvent(LagLevel laglevel, float lostsnapshottime)
    {
        if (laglevel < LagLevel.Medium) return;
        var seconds = lostsnapshottime.ToString(CultureInfo.InvariantCulture);
        LogMessage.Log($"laglevel: {laglevel} lostsnapshottime: {seconds}");
        Report.Send(GameAnalyticsEvent.general_network_error,
            Report.Text(GameAnalyticsParameterName.error_code, "NoSnapShot"), Report.Text(GameAnalyticsParameterName.lost_snapshot_time, seconds), Report.Arena);
    }

    public void OnUpdatePing(ConnectionPingTrigger trigger)
    {
        if (trigger.type != ConnectionType.UDP) return;
        var ping = isTutorialOver ? trigger.ping : Random.Shared.Next(30, 60);
        if (ping >= 0) (pingText.Text, pingText.Color) = ($"{ping} ms", ping > SlowestPing ? Broken : Color.White);
    }
}
