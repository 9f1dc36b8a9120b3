using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Lobby;

/// Keeps the header true: name, level and experience.
public sealed class PlayerInforBar : Component
{
    public Header header = null!;

    private readonly Bag _disposable = new();

    /// A card grows, and what is learned from it flies here first.
    private bool _awaitsStars;

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<RequestUpgradeCardData>(_ => _awaitsStars = true).AddTo(_disposable);
        MessageBus.Subscribe<PlayerCastleLevelUpdate>(_ => Tell(header.House.Grow)).AddTo(_disposable);
        MessageBus.Subscribe<OnUserExpChanged>(_ =>
        {
            if (!_awaitsStars) UpdatePlayerInfor();
        }).AddTo(_disposable);
        MessageBus.Subscribe<OnLoginStatusChanged>(_ => UpdatePlayerInfor()).AddTo(_disposable);
        UpdatePlayerInfor();
    }

    protected override void OnDisabled() => _disposable.Clear();

    public void UpdatePlayerInfor() => Tell(header.House.Show);

    /// Whoever is on the highest level has a full bar.
    private void Tell(Action<string, int, float> tell)
    {
        _awaitsStars = false;
        var (config, now) = (GameSingleton.Instance.GameConfigManager, Player.Me.GetCurrentLevel());
        var isTop = now.level >= config.GetCastleMaxLevel();
        var needed = config.GetCastleLevelConfigData(now.level)?.Expfornextlv ?? 0;
        tell(Player.Me.username ?? "", Math.Max(now.level, 1), isTop ? 1 : needed > 0 ? (float)now.exp / needed : 0);
    }
}
