using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Social;

/// The letter comes out of its envelope.
public sealed class MailboxDetailPopup : Component
{
    private const float RiseSeconds = 0.3f, FadeSeconds = 0.1f, Hidden = 430, Shown = 748;

    // Pieces of the template
    private SetTextBlock titleClaim = null!;
    private Label _title = null!, _text = null!;
    private Image _envelope = null!, _postmark = null!;
    private SceneObject _sheet = null!;
    private GiftStamp _stamp = null!;
    private CanvasGroup _group = null!;

    private InboxTab? inboxTab;
    private MailboxItemDataClient? data;

    internal static MailboxDetailPopup Build(SceneObject parent)
    {
        var place = parent.Part("OpenLetter", 360, 640, 720, 1280);
        var view = place.Add<MailboxDetailPopup>();
        view._group = place.Add<CanvasGroup>();
        var cover = place.Part("Cover", 360, 640, 2000, 3000).Add<Image>();
        cover.Color = Color.Black.Faded(0.7f);
        place.Picture("Back", "GUI/Kit/EnvelopeBack", 360, 550);
        var sheet = view._sheet = place.Part("Sheet", 360, Shown, 588, 636);
        sheet.Picture("Paper", "GUI/Kit/Letter", 294, 318);
        sheet.Transform.LocalAngles = new Vector3(0, 0, 1.2f);
        view._title = sheet.Text("Title", 294, 570, 510, 60, Letters.OnPaper with { Size = 36, Align = TextAlign.Left }, Letters.Ink).AsWritten();
        view._text = sheet.Text("Text", 294, 415, 510, 230, Letters.OnPaper with { Size = 28, Align = TextAlign.Left, Vertical = VerticalAlign.Top }, Letters.Ink).AsWritten();
        view._envelope = place.Picture("Front", "GUI/Kit/GreatEnvelope_Gift", 360, 404);
        view._stamp = GiftStamp.Build(place, 198, 436, 248);
        view._stamp.Transform.LocalAngles = new Vector3(0, 0, 3);
        view._postmark = place.Picture("Postmark", "GUI/Kit/Postmark", 350, 566, new(190, 116));
        place.Picture("Waves", "GUI/Kit/Waves", 540, 566);
        place.Picture("Postmaster", "GUI/Kit/Actor_Postmaster", 530, 389).Owner.Add<Breath>();
        var claim = place.Sign("TakeButton", Meaning.Main, 360, 178, 520, Ui.LargeSign);
        claim.Clicked += view.OnClick_ButtonClaim;
        view.titleClaim = claim.Caption();
        return view;
    }

    /// Painted before the first letter is opened.
    internal static void Prepare()
    {
        foreach (var picture in new[] { "EnvelopeBack", "Letter", "GreatEnvelope_Gift", "GreatEnvelope_Note", "Postmark", "Waves", "Actor_Postmaster" }) Resources.LoadInBackground<Sprite>("GUI/Kit/" + picture);
    }

    public void Init(InboxTab inboxTab, MailboxItemDataClient data)
    {
        (this.inboxTab, this.data) = (inboxTab, data);
        Show(true);
        var isNotice = data.type == MailboxType.Notification;
        (_title.Text, _text.Text) = data.Read();
        _envelope.Sprite = Resources.Load<Sprite>("GUI/Kit/GreatEnvelope_" + (isNotice ? "Note" : "Gift"));
        _stamp.InitVisual(data);
        titleClaim.Set(Ui.Local(isNotice ? "TITLE_Achieve" : "TITLE_CLAIM"));
        Tweens.Kill(this);
        _group.BlocksTouches = true;
        GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_GamePlay_TouchCard);
        Run(Rise());
    }

    private IEnumerator Rise()
    {
        yield return Owner.HideUntilPainted();
        Fade(0, 1);
        _sheet.RectTransform.AnchoredPosition = new(360, Hidden);
        _sheet.RectTransform.MoveAnchoredYTo(Shown, RiseSeconds).Eased(Ease.OutBack).For(this);
        _postmark.Transform.LocalScale = new(1.6f);
        _postmark.Color = Color.White.Faded(0);
        _postmark.Transform.ScaleTo(1, 0.14f).Delayed(RiseSeconds).For(this);
        _postmark.FadeTo(1, 0.1f).Delayed(RiseSeconds).For(this).OnStart(() => GameSingleton.Instance.SoundToolManager.PlayEffect("card-drop"));
    }

    public void Show(bool enable) => Owner.SetActive(enable);

    public void OnClick_ButtonClaim()
    {
        if (data is not null) inboxTab?.RequestClaimData(data);
        _group.BlocksTouches = false;
        Tweens.Kill(this);
        Fade(1, 0).OnComplete(() => Show(false));
    }

    private Tween Fade(float from, float to)
    {
        _group.Alpha = from;
        return Tweens.Value(from, to, FadeSeconds, alpha => _group.Alpha = alpha).For(this);
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}
