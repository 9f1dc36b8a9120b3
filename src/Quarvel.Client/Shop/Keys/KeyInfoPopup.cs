/*
 * Shows the player's keys as rows of doormen, awake for each key held, and offers missing keys for
 * gems or a shorter wait for a video. KeyInfoTemplate builds the board, fills the popup's fields
 * and wires its buttons. Init lays out the doormen and then draws; RefreshUi runs again on
 * RequestUpdateKeyUI and once a second from Tick. The fields _keys and _isShort remember what was
 * drawn last, so that pictures, countdown and panel height change only when they must.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Shop;

/// Doormen keep the player's keys on their noses, each his own. Missing ones come with time, after a video, or for gems.
public sealed class KeyInfoPopup : AnimatedPopup
{
    public Countdown nextKey = null!;
    public Button buyKeyGemButton = null!, buttonBuyKeyAds = null!, buttonBuyKeyAdsButCooldown = null!;
    public Label videosLeft = null!;
    public SceneObject chest = null!;
    public SceneObject _messageFullKeyObject = null!, nextKeyGroup = null!;

    private readonly List<Image> _doormen = [];
    private bool _isShort;
    private int _keys = -1;

    private static ConstantSearchValueHelper Constants => GameSingleton.Instance.GameConfigManager.ConstantsConfig;
    private static CardPackDataManager Keys => GameSingleton.Instance.CardPackDataManager;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        // Makes the first RefreshUi call Hand even if the count is the same as at the last
        // opening.
        _keys = -1;
        // Must come before RefreshUi, as Hand paints only doormen that are already in the list.
        LineUp(Constants.Maxkey);
        OpenPopup();
        MessageBus.Subscribe<RequestUpdateKeyUI>(_ => RefreshUi()).AddTo(_disposable);
        RefreshUi();
        Run(Tick());
    }

    /// <summary>
    /// With a price of 50 and 30 gems the event names the 20 that are lacking. The popup closes in
    /// every case, also when no key is missing.
    /// </summary>
    public void RequestBuyKey()
    {
        var (missing, price) = (Keys.MissingKeys, Keys.RefillPrice);
        if (price > Player.Me.gem) MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem, price - Player.Me.gem));
        else if (missing > 0)
        {
            MessageBus.Publish(new RequestBuyKeyEvent(missing));
            Report.Send(GameAnalyticsEvent.Refill_Key);
        }
        ClosePopup();
    }

    public void ReduceTime() => GameSingleton.Instance.AdManager.PlayRewardAd(RewardType.DecreaseKeyCooldown, ClosePopup);

    public void OnReduceTimeButCooldownButtonClick() => Toast.Tell("KEY_INFO_ADS_COOLDOWN_NOTI");

    private IEnumerator Tick()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            RefreshUi();
        }
    }

    private void RefreshUi()
    {
        // Hand also restarts the countdown, so that happens when the number of keys changes, not
        // every second.
        if (_keys != Keys.GetCurrentKey()) Hand(Keys.GetCurrentKey());
        var (isFull, videos) = (Keys.MissingKeys == 0, KeyInfoPopupLocalData.Now);
        Fit(isFull);
        _messageFullKeyObject.SetActive(isFull);
        nextKeyGroup.SetActive(!isFull);
        buyKeyGemButton.Owner.SetActive(!isFull);
        buyKeyGemButton.Caption().Set($"{Ui.Local("TITLE_REFILL")} {Keys.MissingKeys} <sprite=3>");
        buyKeyGemButton.Price(ResourceType.Gem, Keys.RefillPrice);
        var left = Constants.MaxAdsToReduceKeyCooldown - videos.currentAdsWatch;
        var isOffered = !isFull && left > 0 && VideoRewardLocalData.Now.IsFeatureAvailableCustomTimeDelay(RewardType.DecreaseKeyCooldown);
        var wait = videos.nextAdsTime - GameTime.UtcNow;
        // Must stay above the SetActive below: a button that is still off marks the offer as new,
        // so it is reported once per appearance and not at each refresh.
        if (isOffered && wait <= TimeSpan.Zero && !buttonBuyKeyAds.Owner.ActiveSelf) Report.Video(GameAnalyticsEvent.shop_offer_ad, RewardType.DecreaseKeyCooldown, 0, RewardType.DecreaseKeyCooldown);
        buttonBuyKeyAds.Owner.SetActive(isOffered && wait <= TimeSpan.Zero);
        // While a video is offered, exactly one of the two buttons is on; they share one spot on
        // the board.
        buttonBuyKeyAdsButCooldown.Owner.SetActive(isOffered && wait > TimeSpan.Zero);
        buttonBuyKeyAdsButCooldown.Caption().Set($"{Ui.Local("KEY_INFO_POPUP_ADS_COOLDOWN")} {wait:mm\\:ss}");
        videosLeft.Text = $"{left}";
    }

    /// Without anything to buy the board is shorter.
    private void Fit(bool isFull)
    {
        // Without this return, each refresh would change the height by another 170.
        if (isFull == _isShort) return;
        _isShort = isFull;
        Owner.GrowPanel(isFull ? -170 : 170);
    }

    /// Three in each of two rows are as large as they were painted; more of them stand closer, in rows that leave them as large as can be.
    private void LineUp(int count)
    {
        // Doormen are only ever added; when fewer are needed, the loop below hides the surplus.
        for (var i = _doormen.Count; i < count; i++) _doormen.Add(chest.Picture("Doorman", $"GUI/Doormen/Asleep_{i}", 0, 0));
        // Tries every number of rows and keeps the one with the largest Size, the fewest rows on a
        // tie. For 8 keys, one row gives 0.375, two give 0.75 and three 0.67, so two rows win. The
        // Max keeps the range from being empty at 0, where MaxBy would throw.
        var rows = Enumerable.Range(1, Math.Max(1, count)).MaxBy(Size);
        var (size, columns) = (Size(rows), Columns(rows));
        for (var i = 0; i < _doormen.Count; i++)
        {
            _doormen[i].Owner.SetActive(i < count);
            if (i >= count) continue;
            var row = i / columns;
            // The last row may be shorter and is centred by its own number. With 5 keys in rows of
            // 3, the second row has 2, at x 192 and 392.
            var beside = Math.Min(columns, count - row * columns);
            _doormen[i].Transform.LocalScale = new(size);
            _doormen[i].RectTransform.AnchoredPosition = new(292 + (i % columns - (beside - 1) / 2f) * 200 * size, 214 - (row - (rows - 1) / 2f) * 204 * size);
        }

        // Rounds up, so 5 in 2 rows makes 3 columns.
        int Columns(int rows) => (count + rows - 1) / rows;
        float Size(int rows) => Math.Min(1, Math.Min(3f / Columns(rows), 2f / rows));
    }

    /// Whoever gets his key back wakes up and swings it.
    private void Hand(int keys)
    {
        for (var i = 0; i < _doormen.Count; i++)
        {
            _doormen[i].Sprite = Resources.Load<Sprite>(i < keys ? $"GUI/Doormen/Awake_{i}" : $"GUI/Doormen/Asleep_{i}");
            // From 2 keys to 4, doormen 2 and 3 swing. At the first drawing _keys is -1 and nobody
            // does.
            if (_keys >= 0 && i >= _keys && i < keys) _doormen[i].Transform.PunchAngles(new(0, 0, 14), 0.7f, 4);
        }
        // Only after the loop, which compares the old count with the new one.
        _keys = keys;
        // A key that is already due gives zero, never a negative time.
        nextKey.Begin(Keys.TimeOfKey(1) - GameTime.UtcNow is { Ticks: > 0 } left ? left : TimeSpan.Zero, TimeFormat.Auto);
    }
}

[Template("Prefabs/Popups/KeyInfoPopup")]
internal static class KeyInfoTemplate
{
    private static SceneObject Build() => Ui.Popup<KeyInfoPopup>(664)
        .Ribbon("KEY_INFO_TITLE", "Blue").WayOut()
        .Part(430, (popup, place) =>
        {
            place.Piece("Board", "Chest", 292, 215, 604, 430).BlocksTouches = false;
            // LineUp hangs the doormen on this part, so their positions are measured within it.
            popup.chest = place;
        })
        .Part(56, (popup, place) =>
        {
            popup.nextKeyGroup = place.Part("NextKey", 292, 28, 584, 56);
            popup.nextKeyGroup.Text("Text", 190, 28, 370, 50, Letters.OnPaper with { Size = 27, Align = TextAlign.Left }, Letters.Ink).Says("KEY_INFO_NEXT");
            popup.nextKey = popup.nextKeyGroup.Tag("Time", 488, 28, 188, 50, "Clock").Countdown();
            // Shares its part with the countdown; RefreshUi shows one or the other.
            popup._messageFullKeyObject = place.Text("Full", 292, 0, 560, 120, Letters.OnPaper with { Size = 30 }, Letters.Ink).Says("KEY_INFO_FULL").Owner;
        })
        .Part(112, (popup, place) =>
        {
            popup.buyKeyGemButton = place.Sign("RefillButton", Meaning.Confirm, 292, 56, 600, Ui.LargeSign, price: true);
            popup.buyKeyGemButton.Clicked += popup.RequestBuyKey;
        })
        .Part(84, (popup, place) =>
        {
            popup.buttonBuyKeyAds = place.Sign("WatchButton", Meaning.Neutral, 292, 42, 600, 84, "KEY_INFO_POPUP_ADS_REMAIN", "MagicLantern");
            popup.buttonBuyKeyAds.Clicked += popup.ReduceTime;
            popup.videosLeft = popup.buttonBuyKeyAds.Owner.Badge("Left", 586, 78, "Green");
            popup.buttonBuyKeyAdsButCooldown = place.Sign("WaitButton", Meaning.Neutral, 292, 42, 600, 84, "", "MagicLantern");
            popup.buttonBuyKeyAdsButCooldown.Clicked += popup.OnReduceTimeButCooldownButtonClick;
            // Looks faded but still takes presses, which bring up the toast about the wait.
            popup.buttonBuyKeyAdsButCooldown.Owner.Add<CanvasGroup>().Alpha = 0.6f;
        })
        .Done();
}
