/*
 * Shows gold and gems and sends newly won things flying to their counters. Enabled bars enter
 * themselves in a shared list, and the last one in it is the bar in front. Each of them hears of a
 * purchase, but just the front one casts the effect; the others bring their counters up to date at
 * once. CountGold ends the special state of gold from the last battle when another tab is opened.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Lobby;

/// The player's purse. What he earns flies there.
public sealed class PlayerResourcesBar : Component
{
    private const int Icons = 10;
    private const float Interval = 0.05f;

    /// Above the road strip, where trophies are counted.
    private static Vector3 TrophyPlace => new(0, GameScreen.GetScreenSize().Y / 200 - 1.5f, 0);

    /// Popups bring one of their own; the last is in front.
    private static readonly PerRun<List<PlayerResourcesBar>> Open = new(() => []);

    public Header header = null!;

    private readonly Bag _disposable = new();

    public void Init() => UpdatePlayerResources();

    public void UpdatePlayerResources()
    {
        header.Gold.RefreshUi();
        header.Gems.RefreshUi();
    }

    /// No more coins fly home from the last battle.
    internal static void CountGold()
    {
        if (!EndBattleInfo.Last.isIncreseGold) return;
        // Cleared before publishing, so that listeners already find the flag down, and a second
        // call does nothing.
        EndBattleInfo.Last.isIncreseGold = false;
        MessageBus.Publish(new OnPlayerCurrencyValueChanged(CurrencyType.Gold));
    }

    protected override void OnEnabled()
    {
        Open.Value.Add(this);
        // Where gold is spent, the purse tells all of it.
        MessageBus.Subscribe<OpenTabEvent>(page =>
        {
            if (page.tabCode != LobbyTabCode.BattleTab) CountGold();
        }).AddTo(_disposable);
        MessageBus.Subscribe<ItemResourcePurchasedEvent>(OnGetEventResourcePurchased).AddTo(_disposable);
    }

    protected override void OnDisabled()
    {
        // Takes out this very bar, wherever it stands, and the one before it is in front again if
        // it was the last.
        Open.Value.Remove(this);
        _disposable.Clear();
    }

    private void OnGetEventResourcePurchased(ItemResourcePurchasedEvent gain)
    {
        switch (gain.currencyType)
        {
            case CurrencyType.Gold: FlyTo(header.Gold, ResourceType.Gold); break;
            case CurrencyType.Gem: FlyTo(header.Gems, ResourceType.Gem); break;
            // Keys and trophies have no counter to update on arrival, so they just fly.
            case CurrencyType.Key: Fly(ResourceType.Key, header.Keys.icon!.Transform.Position, null); break;
            case CurrencyType.Trophy: Fly(ResourceType.TrophyBattleTabProgress, TrophyPlace, null); break;
        }

        void FlyTo(GameCurrencyUi counter, ResourceType type)
        {
            // Holds the counter back until the icons have landed: flight time, plus 10 × 0.05
            // seconds between icons, plus one to spare. A flight of 1 second gives 2.5. It must
            // come before the flight starts.
            if (Open.Value[^1] == this) counter.Await(Icons, gain.duration + Icons * Interval + 1);
            Fly(type, counter.icon!.Transform.Position, counter.ActionOnValueChanged);
        }

        void Fly(ResourceType type, Vector3 target, Action? onArrival)
        {
            // The list can't be empty here, because a bar joins it before it subscribes.
            if (Open.Value[^1] != this) onArrival?.Invoke();
            else PopupManager.Instance.GuiEffectManager.CastEffectIncrease(type, Icons, gain.startPosition, target, gain.duration, onArrival, Interval);
        }
    }
}
