using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Lobby;

/// Keeps the header true: name, level and experience.
public sealed class PlayerInforBar : Component
{
    public Header header = null!;

    private readonly Bag _disposable = new();

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<OnUserExpChanged>(_ => UpdatePlayerInfor()).AddTo(_disposable);
        MessageBus.Subscribe<OnLoginStatusChanged>(_ => UpdatePlayerInfor()).AddTo(_disposable);
        UpdatePlayerInfor();
    }

    protected override void OnDisabled() => _disposable.Clear();

    /// Whoever is on the highest level has a full bar.
    public void UpdatePlayerInfor()
    {
        var (config, now) = (GameSingleton.Instance.GameConfigManager, Player.Me.GetCurrentLevel());
        var isTop = now.level >= config.GetCastleMaxLevel();
        var needed = config.GetCastleLevelConfigData(now.level)?.Expfornextlv ?? 0;
        header.House.Show(Player.Me.username ?? "", Math.Max(now.level, 1), isTop ? 1 : needed > 0 ? (float)now.exp / needed : 0);
    }
}
