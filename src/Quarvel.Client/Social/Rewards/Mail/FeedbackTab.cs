using System.Collections;
using System.Numerics;
using System.Runtime.InteropServices;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Social;

/// A sheet for a letter to the makers of the game.
public sealed class FeedbackTab : Component
{
    private const int LongestLetter = 420;
    private const float Line = 54, FoldSeconds = 0.24f, CarrySeconds = 0.5f;

    // Pieces of the template
    private TextInput contentFeedback = null!;
    private SceneObject _sheet = null!, _postmaster = null!;

    private BasePopup? parentPopup;
    private Action<string>? _onSendFeedbackAction;
    private Routine? _sending;

    internal static FeedbackTab Build(SceneObject place)
    {
        var tab = place.Add<FeedbackTab>();
        var sheet = tab._sheet = place.Part("Sheet", 310, 510, 620, 694);
        sheet.Face("Letter").BlocksTouches = false;
        sheet.Text("Greeting", 310, 644, 552, 44, Letters.OnPaper with { Size = 28, Align = TextAlign.Left }, Letters.Ink).Says("MAIL_GREETING");
        for (var i = 0; i < 10; i++)
        {
            var line = sheet.Part("Line", 310, 566 - i * Line, 552, 2).Add<Image>();
            (line.Color, line.BlocksTouches) = (Color.Hex("#5C93EE").Faded(0.4f), false);
        }
        var field = sheet.Part("Field", 310, 334, 552, 568);
        field.TouchArea();
        field.Add<RectMask>();
        var input = tab.contentFeedback = field.Add<TextInput>();
        (input.IsMultiline, input.Limit) = (true, LongestLetter);
        input.Placeholder = Write("Hint", Letters.Faint.Faded(0.7f)).Says("MAIL_HINT");
        input.Label = Write("Text", Color.Hex("#2B3A66"));
        var postmaster = sheet.Picture("Postmaster", "GUI/Kit/Actor_Writer", 536, 104);
        postmaster.Placeholder = Color.Clear;
        tab._postmaster = postmaster.Owner;
        tab._postmaster.Add<Breath>();
        place.Text("Device", 310, 138, 600, 32, Letters.OnPaper with { Size = 21 }, Letters.Faint).Says("MAIL_DEVICE");
        place.Sign("SendButton", Meaning.Main, 310, 62, 460, Ui.LargeSign, "TITLE_SEND").Clicked += tab.OnConfirmClicked;
        return tab;

        Label Write(string name, Color color)
        {
            var text = field.With(SceneObject.Rect(name));
            text.RectTransform.Stretch();
            var label = text.Add<Label>();
            (label.Style, label.Color) = (Letters.OnPaper with { Size = 27, SmallestSize = 0, Align = TextAlign.Left, Vertical = VerticalAlign.Top, LineSpacing = Line / (27 * 1.21f) }, color);
            return label;
        }
    }

    /// `action`: Gets what was written, instead of a toast that says thanks.
    public void Init(BasePopup parentPopup, Action<string>? action) => (this.parentPopup, _onSendFeedbackAction) = (parentPopup, action);

    public void Show(bool enable)
    {
        Owner.SetActive(enable);
        if (!enable) return;
        contentFeedback.Text = "";
        (_sheet.Transform.LocalScale, _sheet.RectTransform.AnchoredPosition) = (Vector3.One, new(310, 510));
    }

    public void OnConfirmClicked() => SendFeedback();

    public void SendFeedback()
    {
        if (_sending is { IsOver: false }) return;
        var text = contentFeedback.Text.Trim();
        if (text == "")
        {
            _postmaster.Transform.PunchAngles(new(0, 0, 10), 0.5f, 4).For(this);
            Toast.Warn("TOAST_EMPTY_TEXT");
            return;
        }
        // Nobody is thanked for a letter that stayed here.
        if (!GameInternetConnection.IsInternetAvailable(true)) return;
        TCPServer.Existing?.SendFeedback(text, DeviceSummary());
        _sending = Run(Carry(text));
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    /// The sheet is folded twice and carried up into the slot.
    private IEnumerator Carry(string text)
    {
        contentFeedback.End();
        _sheet.Transform.ScaleTo(new Vector3(1, 0.5f, 1), FoldSeconds / 2).For(this);
        yield return Wait.Seconds(FoldSeconds / 2);
        _sheet.Transform.ScaleTo(new Vector3(0.5f, 0.5f, 1), FoldSeconds / 2).For(this);
        yield return Wait.Seconds(FoldSeconds / 2);
        _sheet.RectTransform.MoveAnchoredTo(new(310, 1040), CarrySeconds).Eased(Ease.InQuad).For(this);
        _sheet.Transform.ScaleTo(0.1f, CarrySeconds).Eased(Ease.InQuad).For(this);
        yield return Wait.Seconds(CarrySeconds);
        parentPopup?.ClosePopup();
        if (_onSendFeedbackAction is { } tell) tell(text);
        else Toast.Tell("QUEST_THANKS");
    }

    private static string DeviceSummary()
    {
        var memory = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / (1024 * 1024);
        return $"CPU: CPU {RuntimeInformation.ProcessArchitecture} [{Environment.ProcessorCount} cores], ram: RAM {memory} MB,GraphicAPI: Graphic Info: OpenGL,GPU: GPU {Device.Graphics}"
            + $",OS: OS {RuntimeInformation.OSDescription} [Desktop],ScreenRes: ScreenRes {Device.Screen.Width}x{Device.Screen.Height}@{Device.FrameRate}Hz"
            + $", star: {GameSingleton.Instance.RateGameManager.StarRated}, medal{Player.Me.trophy}";
    }
}
