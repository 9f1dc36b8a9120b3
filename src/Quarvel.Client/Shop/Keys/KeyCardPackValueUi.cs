using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

public static class KeyCounters
{
    /// From now on it counts the player's keys. What a press on it does is the screen's business.
    public static Button CountKeys(this KeyValueUi counter)
    {
        var keys = counter.Owner.Add<KeyCardPackValueUi>();
        (keys.counter, keys.sendRequestGetKey) = (counter, true);
        counter.Owner.Add<GameButtonSound>();
        return counter.Owner.Add<Button>();
    }
}

/// Keeps a counter of keys true. The server grows the keys: when one is due, this asks for it.
public sealed class KeyCardPackValueUi : Component
{
    private const float _timeBetween2TimeUpdate = 0.5f, _timeBetween2TimeRequest = 5, HeldSeconds = 8;

    public KeyValueUi counter = null!;

    /// One counter of a screen asks, others only show.
    public bool sendRequestGetKey;

    private readonly Bag _disposable = new();
    private float _currentTimeDelayBetweenRequest;
    private double _heldUntil;
    private int _shown = -1;

    private static CardPackDataManager Keys => GameSingleton.Instance.CardPackDataManager;

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<CardPackSlotDataChangedEvent>(_ =>
        {
            _heldUntil = 0;
            RefreshUi();
        }).AddTo(_disposable);
        MessageBus.Subscribe<RequestDecreaseKeyBeforeOpenCardpack>(gone =>
        {
            _heldUntil = Time.UnscaledNow + HeldSeconds;
            Show(Keys.GetCurrentKey() - gone.numberKey);
        }).AddTo(_disposable);
        RefreshUi();
        Run(Tick());
    }

    protected override void OnDisabled() => _disposable.Clear();

    /// Keys that fly to a pack stay away until the server has counted them.
    private void RefreshUi()
    {
        if (Time.UnscaledNow >= _heldUntil) Show(Keys.GetCurrentKey());
    }

    private void Show(int keys)
    {
        if (keys == _shown) return;
        counter.Show(_shown = Math.Max(0, keys));
    }

    private IEnumerator Tick()
    {
        while (true)
        {
            if (Keys.MissingKeys > 0 && Keys.TimeOfKey(1) < GameTime.UtcNow && _currentTimeDelayBetweenRequest <= 0)
            {
                if (sendRequestGetKey) MessageBus.Publish(new RefreshNumberCardPackKey());
                _currentTimeDelayBetweenRequest = _timeBetween2TimeRequest;
            }
            yield return Wait.RealSeconds(_timeBetween2TimeUpdate);
            _currentTimeDelayBetweenRequest -= _timeBetween2TimeUpdate;
            RefreshUi();
        }
    }
}
