/*
 * Offers a refill of keys for gems and, if asked to, a start without them. OutOfKeyTemplate builds
 * the panel and ties its two buttons to RequestBuyKey and FindMatch; Init then sets how this
 * opening behaves. The popup buys nothing by itself: it publishes requests on the MessageBus and
 * closes when the purchase event for keys comes back.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Lobby;

/// The doormen sleep: gems wake them, or the player fights for the trophies alone.
public sealed class OutOfKeyPopup : AnimatedPopup
{
    public Button buyButton = null!, btnStartGame = null!;

    private bool openGemShop;

    private static CardPackDataManager Keys => GameSingleton.Instance.CardPackDataManager;

    public void Init(bool showStartButton, bool opensShop)
    {
        Init(BasePopupType.Overlay);
        openGemShop = opensShop;
        // The height changes only when the button really appears or goes, so this has to be read
        // before SetActive below. Hiding a shown button takes off 108; a second Init with the same
        // choice takes off nothing more.
        if (btnStartGame.Owner.ActiveSelf != showStartButton) Owner.GrowPanel(showStartButton ? 108 : -108);
        btnStartGame.Owner.SetActive(showStartButton);
        RefreshUi();
        OpenPopup();
        MessageBus.Subscribe<OnPlayerCurrencyValueChanged>(_ => RefreshUi()).AddTo(_disposable);
        MessageBus.Subscribe<ItemResourcePurchasedEvent>(bought =>
        {
            if (bought.currencyType == CurrencyType.Key) ClosePopup();
        }).AddTo(_disposable);
    }

    public void RequestBuyKey()
    {
        // With a price of 50 and 30 gems, 20 are missing, and the shop or the notice gets its
        // turn. Zero or less means that the gems suffice.
        var missingGems = Keys.RefillPrice - Player.Me.gem;
        if (missingGems <= 0) MessageBus.Publish(new RequestBuyKeyEvent(Keys.MissingKeys));
        else if (openGemShop) MessageBus.Publish(new OpenGemShopRequest());
        else MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem, missingGems));
    }

    public void FindMatch()
    {
        ClosePopup();
        MessageBus.Publish(new RequestStartBattle());
    }

    private void RefreshUi()
    {
        buyButton.Caption().Set($"{Ui.Local("TITLE_REFILL")} {Keys.MissingKeys} <sprite=3>");
        buyButton.Price(ResourceType.Gem, Keys.RefillPrice);
    }
}

[Template("Prefabs/Popups/OutOfKeyPopup")]
internal static class OutOfKeyTemplate
{
    private static SceneObject Build() => Ui.Popup<OutOfKeyPopup>(620)
        .Ribbon("KEY_OUT_TITLE").WayOut()
        .Part(200, (_, place) =>
        {
            // The middles of the three pictures lie at 92, 272 and 452.
            for (var i = 0; i < 3; i++) place.Picture("Doorman", $"GUI/Doormen/Asleep_{i}", 92 + i * 180, 100);
        })
        .Part(84, (_, place) => place.Text("Text", 270, 42, 520, 84, Letters.OnPaper with { Size = 27 }, Letters.Ink).Says("KEY_OUT_TEXT"))
        .Part(108, (popup, place) =>
        {
            popup.buyButton = place.Sign("RefillButton", Meaning.Confirm, 270, 54, 540, Ui.LargeSign, price: true);
            popup.buyButton.Clicked += popup.RequestBuyKey;
        })
        .Part(96, (popup, place) =>
        {
            popup.btnStartGame = place.Sign("StartButton", Meaning.Neutral, 270, 48, 540, 88, "KEY_OUT_START");
            popup.btnStartGame.Clicked += popup.FindMatch;
        })
        .Done();
}
