/*
 * Shows one card's name and joke, then fades them out together. Make comes first; Show may follow
 * at any time, even during a Leave. All tweens belong to this component, so Stop ends them at
 * once.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Rarity = Quarvel.Simulation.Rarity;

namespace Quarvel.Client.Shop;

/// The name of the card in the middle of the lane, and what is said about it.
public sealed class CardAnnouncement : Component
{
    private const float Breath = 0.15f;

    private Label _name = null!, _joke = null!;
    private CanvasGroup _both = null!;

    internal CardAnnouncement Make()
    {
        _name = Owner.Text("Name", 0, 0, 500, 60, Letters.OverPictures with { Size = 48, SmallestSize = 26, Wraps = false, Outline = 4 });
        _joke = Owner.Text("Joke", 0, -66, 500, 76, Letters.OverPictures with { Size = 29, SmallestSize = 18, LineSpacing = 0.95f });
        _both = Owner.Add<CanvasGroup>();
        return this;
    }

    /// The name lands like a stamp; the joke waits until it has been read.
    public void Show(int card)
    {
        if (GameSingleton.Instance.CardManager.GetCardConfigData(card) is not { } row) return;
        // Before anything is set: a fade begun by Leave would otherwise go on lowering the alpha
        // and switch the text off at its end.
        Stop();
        Owner.SetActive(true);
        (_name.Text, _joke.Text, _both.Alpha) = (row.Title, Ui.Local(row.Desckey), 1);
        _name.Color = row.RARITY == Rarity.Common ? Letters.Chalk : Color.Lerp(NightLane.Glow(row.RARITY), Color.White, 0.35f);
        _name.Transform.LocalScale = new(1.7f);
        _name.Transform.ScaleTo(1, 0.22f).Eased(Ease.OutBack).Named(this);
        _joke.Color = Letters.Chalk.Faded(0);
        _joke.FadeTo(1, 0.2f).Delayed(Breath).Named(this);
    }

    public void Leave()
    {
        if (!Owner.ActiveSelf) return;
        Stop();
        // Fades the group from its present alpha, leaving the joke's own colour alpha to Show.
        Tweens.Value(_both.Alpha, 0, 0.15f, alpha => _both.Alpha = alpha).For(this).OnComplete(() => Owner.SetActive(false));
    }

    private void Stop() => Tweens.Kill(this);

    protected override void OnDisabled() => Stop();
}
