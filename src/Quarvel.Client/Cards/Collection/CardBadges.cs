using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// Counts cards that the player has not looked at.
public abstract class CardManagerNotifiIcon : BaseNotificationIcon
{
    public SceneObject _notificationObject = null!;

    private bool isInited;

    protected static CardManager Cards => GameSingleton.Instance.CardManager;

    public abstract int GetNewCardCount();
    public override void Refresh() => SetNewCardCountValue();

    public void SetNewCardCountValue()
    {
        var count = GetNewCardCount();
        if (count > 0) SetTextContent($"{count}");
        _notificationObject.SetActive(count > 0);
    }

    protected override void OnStart()
    {
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(_ => RefreshSoon()).AddTo(_disposable);
        MessageBus.Subscribe<CardUnlockedEvent>(_ => RefreshSoon()).AddTo(_disposable);
        MessageBus.Subscribe<CardInfoPopupData>(_ => RefreshSoon()).AddTo(_disposable);
        isInited = true;
        Refresh();
    }

    protected override void OnEnabled()
    {
        if (isInited) Refresh();
    }

    /// The cards hear of it in the same moment; then they are counted.
    private void RefreshSoon() => Timers.AfterFrames(1, Refresh).AddTo(_disposable);
}

public sealed class CardManagerHeroTabNotifiIcon : CardManagerNotifiIcon
{
    public override int GetNewCardCount() => Cards.NewHeroCard;
}

public sealed class CardManagetTroopNotificationIcon : CardManagerNotifiIcon
{
    public override int GetNewCardCount() => Cards.NewTroopCard;
}

public sealed class ButtonCardManagerNotifiIcon : CardManagerNotifiIcon
{
    public override int GetNewCardCount() => Cards.TotalNewCard;
}
