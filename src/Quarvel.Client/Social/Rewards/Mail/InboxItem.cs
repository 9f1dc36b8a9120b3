using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// An envelope; what comes with the letter is its stamp.
public sealed class InboxItem : Component
{
    public const float Pitch = 212;

    private const float Width = 620, Height = 198;

    // Pieces of the template
    private Label title = null!, content = null!;
    private Image _envelope = null!;
    private Button buttonQuickClaim = null!, _noted = null!;
    private SceneObject _letter = null!;
    internal GiftStamp stamp = null!;

    private MailboxItemDataClient? data;
    private InboxTab? inboxTab;

    internal static InboxItem Build()
    {
        var row = SceneObject.Rect("Letter");
        row.RectTransform.Sized(Width, Pitch);
        var place = row.Part("Envelope", Width / 2, Pitch / 2, Width, Height);
        var item = row.Add<InboxItem>();
        item._letter = place;
        item._envelope = place.Picture("Paper", "GUI/Kit/Envelope_Gift", Width / 2, Height / 2);
        item._envelope.BlocksTouches = true;
        var open = place.Add<Button>();
        open.Picture = item._envelope;
        open.Clicked += item.OnClick;
        place.Add<GameButtonSound>();
        item.stamp = GiftStamp.Build(place, 86, 99, 126);
        item.title = place.Text("Title", 385, 160, 434, 36, Letters.OnPaper with { Size = 27, Align = TextAlign.Left, Wraps = false }, Letters.Ink).AsWritten();
        item.content = place.Text("Text", 385, 114, 434, 54, Letters.OnPaper with { Size = 21, SmallestSize = 16, Align = TextAlign.Left, Vertical = VerticalAlign.Top, LineSpacing = 0.95f }, Letters.Faint).AsWritten();
        item.buttonQuickClaim = place.Sign("ClaimButton", Meaning.Confirm, 500, 49, 196, Ui.SmallSign, "TITLE_CLAIM");
        item.buttonQuickClaim.Clicked += item.OnClick_ButtonClaim;
        item._noted = place.Sign("NotedButton", Meaning.Neutral, 500, 49, 196, Ui.SmallSign, "TITLE_Achieve");
        item._noted.Clicked += item.OnClick_ButtonClaim;
        return item;
    }

    public void SetData(InboxTab inboxTab, MailboxItemDataClient data)
    {
        (this.inboxTab, this.data) = (inboxTab, data);
        Tweens.Kill(this);
        (_letter.Transform.LocalScale, _letter.Transform.LocalAngles, _letter.RectTransform.AnchoredPosition) = (Vector3.One, Vector3.Zero, new(Width / 2, Pitch / 2));
        InitVisual(data);
    }

    internal bool Shows(MailboxItemDataClient letter) => Owner.Active && data == letter;

    /// The stamp is hit by its postmark, and the empty envelope sails away.
    internal IEnumerator Leave()
    {
        GameSingleton.Instance.SoundToolManager.PlayEffect("card-drop");
        stamp.Transform.PunchScale(new(-0.12f), 0.2f, 1).For(this);
        yield return Wait.Seconds(0.25f);
        _letter.Transform.ScaleTo(new Vector3(0.8f, 0.25f, 1), 0.15f).For(this);
        _letter.Transform.RotateTo(new(0, 0, 12), 0.15f).For(this);
        yield return Wait.Seconds(0.12f);
        _letter.RectTransform.MoveAnchoredTo(new(Width * 2, Pitch), 0.3f).Eased(Ease.InQuad).For(this);
        yield return Wait.Seconds(0.3f);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    public void InitVisual(MailboxItemDataClient letter)
    {
        var isNotice = letter.type == MailboxType.Notification;
        var (heading, text) = letter.Read();
        (title.Text, content.Text) = (heading, Shortened(text));
        _envelope.Sprite = Resources.Load<Sprite>("GUI/Kit/Envelope_" + (isNotice ? "Note" : "Gift"));
        stamp.InitVisual(letter);
        buttonQuickClaim.Owner.SetActive(!isNotice);
        _noted.Owner.SetActive(isNotice);
    }

    public void OnClick()
    {
        if (data is not null) inboxTab?.ShowMessageDetail(data);
    }

    public void OnClick_ButtonClaim()
    {
        if (data is not null) inboxTab?.RequestClaimData(data);
    }

    /// The rest is read when the letter is opened.
    private static string Shortened(string text)
    {
        const int Most = 84;
        if (text.Length <= Most) return text;
        var end = text.LastIndexOf(' ', Most);
        return text[..(end > Most / 2 ? end : Most)] + "…";
    }
}

/// The first gift of a letter, or a horn for a notice.
public sealed class GiftStamp : Component
{
    private Image _picture = null!;
    private Label _amount = null!;

    /// `width`: Of the stamp's paper.
    internal static GiftStamp Build(SceneObject parent, float x, float y, float width)
    {
        var place = parent.Part("Stamp", x, y, 182, 228);
        var stamp = place.Add<GiftStamp>();
        stamp._picture = place.Picture("Picture", "GUI/Gifts/" + PrizePictures.Notice, 91, 114);
        stamp._amount = place.Amount(91, 34, 52, 116);
        place.Transform.LocalScale = new(width / 182);
        return stamp;
    }

    public void InitVisual(MailboxItemDataClient letter)
    {
        var gift = letter.type == MailboxType.Notification ? null : letter.listReward.FirstOrDefault()?.Reward;
        _picture.Sprite = Resources.Load<Sprite>("GUI/Gifts/" + (gift is null ? PrizePictures.Notice : PrizePictures.Of(gift.Value)));
        _amount.Owner.Parent!.SetActive(gift is not null);
        if (gift is { } shown) _amount.Text = PrizePictures.Count(shown);
    }
}
