/*
 * Builds and fills one drawer of a card's number chest: picture, icon, title, value, and where
 * there is one a time and an info button. Build makes the parts once, with the texts at zero
 * width; Show then fills them from a CardStat and sets the widths. Show has to run before IsOpen
 * is read or the info button is tapped, as both look into the stat it keeps. The same item can be
 * shown again with another stat, because Show sets anew whatever depends on it.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// A drawer with a number on its label.
public sealed class CardStatItem : Component
{
    private const float Pulled = 5, TextLeft = 72, TextRight = 14, InfoWidth = 48;

    private Image _front = null!, icon = null!, _clock = null!;
    private Label title = null!, value = null!, _time = null!;
    private SceneObject _label = null!, buttonAdditionInfor = null!;
    private CardStat _stat = null!;

    public bool IsOpen => _stat.Gain != "";

    internal static CardStatItem Build(SceneObject chest, float width, float height)
    {
        var drawer = chest.Part("Number", 0, 0, width, height);
        var item = drawer.Add<CardStatItem>();
        item._front = drawer.Face("Number");
        item._front.BlocksTouches = false;
        var label = item._label = drawer.Part("Label", width / 2, height / 2, width, height);
        item.icon = label.Icon("Heart", 40, height / 2, 52);
        item.title = label.Text("Title", 0, height - 24, 0, 26, Letters.OnSign with { Size = 20, Align = TextAlign.Left }, Letters.Faint);
        item.value = label.Text("Value", 0, height / 2 - 13, 0, 36, Letters.OnSign with { Size = 29, Align = TextAlign.Left }, Letters.Ink);
        item._clock = label.Icon("Clock", 134, height / 2 - 13, 32);
        item._time = label.Text("Time", 208, height / 2 - 13, 110, 36, Letters.OnSign with { Size = 29, Align = TextAlign.Left }, Letters.Ink);
        var info = label.Mark("InfoButton", "Info", width - 34, height / 2 - 2);
        info.Clicked += item.OnClick_ButtonAdditionInfor;
        item.buttonAdditionInfor = info.Owner;
        return item;
    }

    public void Show(CardStat stat)
    {
        _stat = stat;
        _front.Sprite = Resources.Load<Sprite>(IsOpen ? "GUI/Kit/NumberOpen" : "GUI/Kit/Number");
        // Half the label's own size is the middle of the drawer, so the place is worked out afresh
        // and repeated calls don't add up. A label of 298 by 86 rests at (149, 43) and sits at
        // (149, 38) when open.
        _label.RectTransform.AnchoredPosition = _label.RectTransform.SizeDelta / 2 - new Vector2(0, IsOpen ? Pulled : 0);
        (icon.Sprite, title.Text) = (stat.Icon, stat.Title);
        value.Text = IsOpen ? $"{stat.Value} <color={Letters.Good}>{stat.Gain}" : stat.Value;
        _time.Text = stat.Time;
        _clock.Owner.SetActive(stat.Time != "");
        _time.Owner.SetActive(stat.Time != "");
        buttonAdditionInfor.SetActive(stat.Companion is not null);
        // What is left between icon and right edge. Of 298 there remain 298 - 72 - 14 = 212, or
        // 164 if a companion needs the info button; the texts are then centred at 72 + 164 / 2 =
        // 154, which keeps their left edge at 72.
        var width = _label.RectTransform.SizeDelta.X - TextLeft - TextRight - (stat.Companion is null ? 0 : InfoWidth);
        foreach (var text in new[] { title.RectTransform, value.RectTransform })
            (text.SizeDelta, text.AnchoredPosition) = (text.SizeDelta with { X = width }, text.AnchoredPosition with { X = TextLeft + width / 2 });
    }

    /// Light falls out as it opens.
    public void SlideOut(float delay, float seconds)
    {
        Tweens.Kill(this);
        // The present place counts as the place of rest, so the chest must have put the drawer
        // where it belongs before this runs.
        var rest = RectTransform.AnchoredPosition;
        RectTransform.AnchoredPosition = rest + new Vector2(0, 11);
        RectTransform.MoveAnchoredTo(rest, seconds).Eased(Ease.OutBack).Delayed(delay).For(this);
    }

    public void OnClick_ButtonAdditionInfor()
    {
        // Without a companion, or without stats for him at that level, the tap does nothing.
        if (_stat.Companion is not { } who || GameSingleton.Instance.CardManager.GetCardStats(who.Id, null, _stat.CompanionLevel) is not { } stats) return;
        PopupManager.Instance.ShowAdditionInfoPopup(who, stats, true, buttonAdditionInfor.Transform.Position);
    }

    protected override void OnDisabled() => Tweens.Kill(this, true);
}
