using Quarvel.Client.App;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Kit;

/// Offers a way to what the player lacks: gems for gold, the shop for gems.
public sealed class NotEnoughResourcesPopup : AnimatedPopup
{
    public SetTextBlock? title, title1;
    public SetSpriteFromDBBlock? picture;
    public PunchScaleBlock? guiEffect;
    public Button exchange = null!, shop = null!;

    private ResourceType type;
    private int resourceValue, resourceExchange;
    private IPassingGoods? _wanted;

    public void CustomInit(ResourceType resourcesType, int resourceValue, ActionWhenEnoughResources? myAction, object? shopItemData)
    {
        Init(BasePopupType.Overlay);
        OpenPopup();
        (type, this.resourceValue, _wanted) = (resourcesType, resourceValue, shopItemData as IPassingGoods);
        picture?.SetSprite(type);
        exchange.Owner.SetActive(type == ResourceType.Gold);
        shop.Owner.SetActive(type == ResourceType.Gem);
        if (type == ResourceType.Gem) Write("TITLE_NOT_ENOUGH_GEM", Ui.Local("TITLE_NOT_ENOUGH_GEM_2"));
        if (type == ResourceType.Gold)
        {
            resourceExchange = GameSingleton.Instance.GameConfigManager.GetGemExchangeFromGold(resourceValue);
            Write("TITLE_NOT_ENOUGH_GOLD", Ui.Local("TITLE_NOT_ENOUGH_GOLD_2", $"{resourceValue:N0}"));
            exchange.Price(ResourceType.Gem, resourceExchange);
        }
        guiEffect?.OnEffect();
    }

    public void OnClickButtonAction()
    {
        if (type == ResourceType.Gem) WayToShop.Take(ShopGroupId.Gem, nameof(GameAnalyticsParameterName.not_enough_resources_popup));
        else if (type == ResourceType.Gold && Player.Me.gem < resourceExchange)
        {
            LogMessage.Log("Not enough gems!");
            MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem));
        }
        else if (type == ResourceType.Gold) MessageBus.Publish(new RequestGoldExchange(resourceValue));
        ClosePopup();
    }

    public void ClearPendingItem() => MessageBus.Publish(new ClearNotEnoughResourceEvent());

    public override void OnBackPressed()
    {
        ClosePopup();
        ClearPendingItem();
    }

    /// Nobody swaps gems for what is no longer sold.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsClosing || _wanted is not { AreGone: true } goods) return;
        OnBackPressed();
        goods.SayGone();
    }

    private void Write(string titleKey, string words)
    {
        title?.Set(Ui.Local(titleKey));
        title1?.Set(words);
    }
}

[Template("Prefabs/Popups/NotEnoughResourcesPopup")]
internal static class NotEnoughResourcesTemplate
{
    private static SceneObject Build() => Ui.Popup<NotEnoughResourcesPopup>()
        .Ribbon(p => p.title)
        .WayOut()
        .Part(140, (p, place) =>
        {
            var icon = place.Icon("Gem", 260, 70, 140);
            (p.picture, p.guiEffect) = (icon.Owner.Add<SetSpriteFromDBBlock>(), icon.Owner.Add<PunchScaleBlock>());
            p.picture.setImageBlock = icon.Block();
        })
        .Body(p => p.title1, lines: 2)
        .Part(Ui.LargeSign, (p, place) =>
        {
            p.exchange = Way("ExchangeButton", "TITLE_BUY", true);
            p.shop = Way("ShopButton", "TITLE_SHOP", false);

            Button Way(string name, string key, bool price)
            {
                var sign = place.Sign(name, Meaning.Confirm, 260, Ui.LargeSign / 2, 440, Ui.LargeSign, key, price: price);
                sign.Clicked += () =>
                {
                    if (!p.IsClosing) p.OnClickButtonAction();
                };
                return sign;
            }
        })
        .Done();
}
