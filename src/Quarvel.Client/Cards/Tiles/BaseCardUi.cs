using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// A card of the player's collection. A tap tells about it, a long press takes it into the deck.
public class BaseCardUi : Component
{
    private const float HoldSeconds = 1;

    public CardTile? tile;

    /// Its information is open.
    public event Action? onClickCard;

    public int CardId { get; private set; }

    protected static CardManager Cards => GameSingleton.Instance.CardManager;

    /// Lets a tile show and do what this does; with a button on it, it answers to fingers.
    public static T On<T>(CardTile tile) where T : BaseCardUi, new()
    {
        var card = tile.Owner.Add<T>();
        card.tile = tile;
        if (tile.Get<Button>() is not { } button) return card;
        button.Clicked += card.ShowCardInfo;
        button.Held += card.OnLongPress;
        button.HoldSeconds = HoldSeconds;
        return card;
    }

    public void SetCardId(int cardId) => CardId = cardId;

    public void Show(int cardId)
    {
        SetCardId(cardId);
        RefreshUi();
    }

    public virtual void RefreshUi() => tile?.Show(Cards.GetHolding(CardId));

    public void ShowCardInfo()
    {
        var data = new CardInfoPopupData(CardId);
        PopupManager.Instance.ShowCardInfo(data);
        MessageBus.Publish(data);
        onClickCard?.Invoke();
    }

    /// The card is in the player's hand as soon as the case is open. One of the deck looks for another place in it.
    public void OnLongPress(Touch touch)
    {
        if (Cards.IsHeroCard(CardId)) ShowCardInfo();
        else if (Cards.IsCardOwned(CardId))
            PopupManager.Instance.ShowChangeCardPopup(new(Cards.GetCurrentDeckId(), CardId, Cards.IsCardStayOnDeck(CardId, false)))?.TakeUp(touch);
    }

    /// On its string, after it was hung elsewhere.
    public void Swing()
    {
        Tweens.Kill(Transform);
        Transform.LocalAngles = default;
        Transform.PunchAngles(new(0, 0, 3), 0.5f, 4);
    }
}
