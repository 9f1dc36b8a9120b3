/*
 * Shows on a badge how many new cards there are, with a subclass choosing which cards count. While
 * enabled, the badge listens for messages that can change the number and counts one frame later.
 * CardManager handles some of the same messages, such as CardInfoPopupData, and must have changed
 * its list before the count.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// Counts cards that the player has not looked at.
public abstract class CardManagerNotifiIcon : BaseNotificationIcon
{
    protected static CardManager Cards => GameSingleton.Instance.CardManager;

    public abstract int GetNewCardCount();
    public override void Refresh() => Show(GetNewCardCount());

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(_ => RefreshSoon()).AddTo(_disposable);
        MessageBus.Subscribe<CardUnlockedEvent>(_ => RefreshSoon()).AddTo(_disposable);
        MessageBus.Subscribe<CardInfoPopupData>(_ => RefreshSoon()).AddTo(_disposable);
        // Counts at once, as messages sent while the badge was disabled did not reach it.
        Refresh();
    }

    protected override void OnDisabled() => _disposable.Clear();

    /// The cards hear of it in the same moment; then they are counted.
    private void RefreshSoon() => Timers.AfterFrames(1, Refresh).AddTo(_disposable);
}

public sealed class CardManagerHeroTabNotifiIcon : CardManagerNotifiIcon
{
    public override int GetNewCardCount() => Cards.NewHeroCard;
}

public sealed class CardManagetTroopNotificationIcon : CardManagerNotifiIcon
{
    /// <summary>
    /// Everything new that is not a hero.
    /// </summary>
    public override int GetNewCardCount() => Cards.NewTroopCard;
}

public sealed class ButtonCardManagerNotifiIcon : CardManagerNotifiIcon
{
    public override int GetNewCardCount() => Cards.TotalNewCard;
}
