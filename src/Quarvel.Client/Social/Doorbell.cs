using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// Whoever comes to see the player is let in: books of neighbours, mittens of friends.
public sealed class Doorbell : PersistentSingleton<Doorbell>
{
    private readonly Bag _subscriptions = new();
    private PendingBattleRequestPopup? _mitten;
    private WaitingBattleRequestPopup? _waiting;

    private static ChallengeBattleLocalData Requests => ChallengeBattleLocalData.Now;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Existing != this) return;
        MessageBus.Subscribe<ShowPlayerProfile>(shown => PopupManager.Instance.ShowPlayerProfilePopup(shown.profile)).AddTo(_subscriptions);
        MessageBus.Subscribe<OnChangeBattleRequest>(_ => OnChangeBattleRequest()).AddTo(_subscriptions);
        MessageBus.Subscribe<FriendlyBattleRequested>(asked => Wait(asked.data)).AddTo(_subscriptions);
        MessageBus.Subscribe<FriendlyBattleAnswered>(answer =>
        {
            if (answer.isRefused) _waiting?.ThrowBack();
            else _waiting?.ForceClose();
            _waiting = null;
        }).AddTo(_subscriptions);
    }

    protected override void OnDestroyed() => _subscriptions.Dispose();

    /// A friend's mitten has just fallen: what was open makes room for it.
    public static IDisposable WhenSomebodyAsks(Action makeRoom)
    {
        var known = Requests.currentData;
        return MessageBus.Subscribe<OnChangeBattleRequest>(_ =>
        {
            if (Requests.currentData is { } asked && asked != known && GameSceneLoader.Instance.currentScene == SceneName.LobbyScene) makeRoom();
        });
    }

    /// One mitten at a time, and only where the player has a hand free.
    private void OnChangeBattleRequest()
    {
        if (Requests.currentData is not null) return;
        _mitten?.ForceClose();
        _mitten = null;
        if (GameSceneLoader.Instance.currentScene == SceneName.LobbyScene && Requests.GetRequestData() is { } asked)
        {
            _mitten = PopupManager.Spawn<PendingBattleRequestPopup>("Prefabs/Popups/PendingRequestBattlePopup");
            _mitten?.CustomInit(asked.opponentName ?? "", asked.opponentUserID);
        }
    }

    private void Wait(BattleRequestData friend)
    {
        PopupManager.Instance.HideLoadingPopup();
        // Whoever asks again on a slow line is answered twice.
        if (_waiting is { IsOpen: true, IsClosing: false }) return;
        _waiting = PopupManager.Spawn<WaitingBattleRequestPopup>("Prefabs/Popups/WaitingRequestBattlePopup");
        _waiting?.CustomInit(friend.opponentName ?? "", friend.opponentUserID);
    }
}
