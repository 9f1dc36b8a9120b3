/*
 * Keeps the shop's clock showing either a free sign or the price of a spin, and opens the spin
 * popup when tapped. The template builds the pieces and wires the taps; the component then
 * refreshes them on enabling and on each LuckySpinRefreshTimeUI.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// The clock as it stands in the shop. A tap opens it.
internal sealed class ClockShelf : Component
{
    private readonly Bag _subscriptions = new();

    // Pieces of the template
    public SceneObject free = null!;
    public Label price = null!;

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<LuckySpinRefreshTimeUI>(_ => Refresh()).AddTo(_subscriptions);
        // No message is heard while disabled, so the state is read anew here.
        Refresh();
    }

    protected override void OnDisabled() => _subscriptions.Clear();

    private void Refresh()
    {
        var spins = LuckySpinLocalData.Now;
        free.SetActive(spins.IsFreeTurnLeft());
        // The label's parent is switched, so that the whole price tag goes and not just its text.
        price.Owner.Parent!.SetActive(!spins.IsFreeTurnLeft());
        price.Text = $"{spins.GetPaidTurnCost(0)}";
    }
}

[Template("Prefabs/Shop/LuckyClock")]
internal static class ClockShelfTemplate
{
    private const float Middle = 360, Plank = 92, Size = 240;

    private static SceneObject Build()
    {
        var row = SceneObject.Rect("LuckyClock");
        row.RectTransform.Sized(720, Plank + Size);
        row.Shelf("Plank", Middle, Plank, 690);
        // The height is 92 + 240 / 2 = 212, which rests the clock's lower edge on the plank's 92.
        var clock = row.Picture("Clock", "GUI/Kit/Clock", Middle, Plank + Size / 2, new(Size));
        clock.Press().Clicked += Open;
        var hand = clock.Owner.Picture("Hand", "GUI/Kit/ClockHand", Size / 2, Size / 2 + 12);
        hand.Transform.LocalScale = new(0.36f);
        row.Every(5, () => hand.Transform.PunchAngles(new(0, 0, 12), 0.7f, 4));

        var shelf = row.Add<ClockShelf>();
        shelf.price = row.Tag("Price", Middle, 48, 140, 48, "Gem");
        var free = row.Sign("FreeSpin", Meaning.Confirm, Middle, 46, 168, Ui.SmallSign, "TITLE_FREE");
        free.Clicked += Open;
        shelf.free = free.Owner;
        return row;
    }

    private static void Open() => PopupManager.Instance.ShowPopup(PopupType.LuckySpinPopup);
}
