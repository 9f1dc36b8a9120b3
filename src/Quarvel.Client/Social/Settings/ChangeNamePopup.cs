/*
 * Lets the player write a new name, checks it, and publishes it as ChangeNameData, for gems or
 * free. Init sets the defaults and draws them through RefreshUi; a caller's own suggestion or free
 * change must be set after Init and followed by another RefreshUi. The button or the enter key
 * leads to ButtonChangeNameOnClick, which copies the text into cacheName, and OnConfirm sends that
 * copy. While one types, OnWritten hides the old name, renews a shown complaint and lets paint
 * drip. The template builds the sign and ties the field's events to these methods.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// One writes on the sign itself.
public sealed class ChangeNamePopup : AnimatedPopup
{
    public TextInput inputField = null!;
    public SetTextBlock nameConvention = null!, warning = null!, gemCostText = null!;
    public SceneObject warningFreeChangeName = null!;
    public FigureImage painter = null!;

    /// What stands there now shows through until one writes.
    public Label oldName = null!;

    /// The name that a lesson suggests, and what it does when one is chosen.
    public bool isFree, needConfirmPopup = true;
    /// <summary>
    /// Runs when a name is confirmed or kept, before the popup closes, but not on cancel.
    /// </summary>
    public Action? confirmAction;
    public string? preFillName;

    /// <summary>
    /// The name as it was when the button was pressed; OnConfirm sends this, not what the field
    /// holds by then.
    /// </summary>
    private string cacheName = "";
    /// <summary>
    /// The price last shown by RefreshUi, which the button also checks against the player's gems.
    /// </summary>
    private int gemRequired;

    /// <summary>
    /// Depends on how many times the account has changed its name; 0 makes Init treat the change as
    /// free.
    /// </summary>
    private static int Price => GameSingleton.Instance.Data.Rules.Prices.GetName(Player.Account.ChangedNames);

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        (isFree, needConfirmPopup, confirmAction, preFillName) = (Price == 0, true, null, null);
        RefreshUi();
        OpenPopup();
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(_ => ClosePopup()).AddTo(_disposable);
        inputField.Edit();
    }

    public void RefreshUi()
    {
        gemRequired = isFree ? 0 : Price;
        ClearCache();
        gemCostText.Set(gemRequired <= 0 ? Ui.Local("TITLE_Confirm") : $"{gemRequired:N0} <sprite=1>");
        warningFreeChangeName.SetActive(gemRequired == 0);
        SetConventionText();
        inputField.Suggest(preFillName ?? "");
        oldName.Text = Player.Me.username ?? "";
        // Asked after Suggest, since a suggestion may already fill the field, and then the old
        // name must not show behind it.
        oldName.Owner.SetActive(inputField.Text == "");
    }

    public void ClearCache()
    {
        inputField.Text = cacheName = "";
        ShowWarning(false, "");
    }

    public void SetConventionText() => nameConvention.Set(Ui.Local("TITLE_CHANGE_NAME_CONVENTION_1") + "\n" + Ui.Local("TITLE_CHANGE_NAME_CONVENTION_2"));

    /// <summary>
    /// Warning and rules occupy the same place on the paper, so exactly one of them is shown.
    /// </summary>
    public void ShowWarning(bool isEnable, string mess)
    {
        warning.Set(mess);
        warning.Owner.SetActive(isEnable);
        nameConvention.Owner.SetActive(!isEnable);
    }

    public void ButtonChangeNameOnClick()
    {
        cacheName = inputField.Text;
        if (!Check(cacheName))
        {
            inputField.Refuse();
            return;
        }
        // Comes before the gem check, so a player without gems can still keep the present name.
        if (cacheName == Player.Me.username) KeepName();
        else if (Player.Me.gem < gemRequired) MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem));
        else if (!needConfirmPopup) OnConfirm();
        else
        {
            var shown = $"\n<color=#2360B8><size=44>{cacheName}</color></size>";
            var question = gemRequired > 0 ? Ui.Local("TITLE_CHANGE_NAME_1", $"{gemRequired:N0}", shown) : Ui.Local("TITLE_CHANGE_NAME_FREE", shown);
            PopupManager.Instance.ShowConfirmPopup(Ui.Local("TITLE_CHANGE_NAME"), $"{question} \n {Ui.Local("TITLE_CHANGE_NAME_2")}", OnConfirm, OnCancel);
        }
    }

    private bool Check(string name)
    {
        var isFit = PlayerName.IsFit(name);
        ShowWarning(!isFit, isFit ? "" : Ui.Local(GetComplaint(name)));
        return isFit;
    }

    private static string GetComplaint(string name)
    {
        // Whitespace is named before length, so a name that is too long and has a space gets the
        // first complaint; whatever else is unfit falls to the last one.
        if (name.Any(char.IsWhiteSpace)) return "TITLE_CHANGE_NAME_ERROR_1";
        return name.Length is < PlayerName.Shortest or > PlayerName.Longest ? "TITLE_CHANGE_NAME_ERROR" : "TITLE_CHANGE_NAME_ERROR_2";
    }

    /// A complaint goes as soon as the name is right.
    internal void OnWritten(string name)
    {
        oldName.Owner.SetActive(name == "");
        // Checks only while a complaint is already up, so the first letters of a name bring none.
        if (warning.Owner.ActiveSelf) Check(name);
        Drip();
    }

    /// Fresh paint runs down from the last letter.
    internal void Drip()
    {
        if (!IsOpen || inputField.Text == "" || inputField.Label is not { } name) return;
        Tweens.Kill(painter);
        // The killed punch may have stopped at a tilt, and the new one has to begin upright.
        painter.Transform.LocalAngles = default;
        painter.Transform.PunchAngles(new(0, 0, 9), 0.35f, 2).For(painter);
        // Text wider than its label would put the drop outside, so the smaller width counts: 250
        // in a box of 600 gives 236, 700 gives 586.
        var paint = name.Owner.Picture("Drip", "GUI/Kit/Paint", Math.Min(name.Measure(1000).X, name.RectTransform.Size.X) - 14, 40, new(8, 10)).Owner;
        // Hung by its top edge, so that growing taller means running down.
        paint.RectTransform.Pivot = new(0.5f, 1);
        // Next(22) yields 0 to 21, so each drop grows from 10 to somewhere between 20 and 41 in
        // 0.6 seconds and then removes itself.
        Tweens.Value(10, 20 + Random.Shared.Next(22), 0.6f, tall => paint.RectTransform.SizeDelta = new(8, tall)).Eased(Ease.OutQuad).For(paint.RectTransform).OnComplete(paint.Destroy);
    }

    /// That costs nothing, neither gems nor a free change.
    private void KeepName()
    {
        confirmAction?.Invoke();
        ClosePopup();
    }

    public void OnConfirm()
    {
        confirmAction?.Invoke();
        MessageBus.Publish(new ChangeNameData(cacheName, isFree));
        LogMessage.Log("Confirm change name!");
        ClosePopup();
    }

    /// <summary>
    /// Closes the name popup as well, not just the question, and publishes nothing.
    /// </summary>
    public void OnCancel()
    {
        LogMessage.Log("Cancel change name!");
        ClosePopup();
    }
}

[Template("Prefabs/Popups/ChangeNamePopup")]
internal static class ChangeNameTemplate
{
    public const int Painter = 1000;

    private const float SignHeight = 220, RulesHeight = 176;

    private static SceneObject Build() => Ui.Popup<ChangeNamePopup>(672)
        .Ribbon("TITLE_CHANGE_NAME", "Blue")
        .WayOut(beside: false)
        .Part(SignHeight, (popup, place) =>
        {
            var wide = place.RectTransform.SizeDelta.X;
            place.Picture("Rod", "GUI/Kit/Rail", wide / 2, SignHeight - 12, new(wide - 20, 11));
            foreach (var x in (float[])[90, wide - 90]) place.Picture("String", "GUI/Kit/String", x, SignHeight - 30, new(4, 44));
            place.Picture("Sign", "GUI/Hud/BlueSign", wide / 2, 90, new(wide + 20, 186));
            var field = popup.inputField = place.Part("Name", wide / 2, 90, wide + 10, 176).Add<TextInput>();
            field.Owner.TouchArea();
            var paint = Letters.OnSign with { Size = 74, SmallestSize = 30, Align = TextAlign.Left, Wraps = false };
            popup.oldName = field.Owner.Text("OldName", wide / 2 + 5, 94, wide - 70, 120, paint, Letters.Chalk.Faded(0.28f));
            // Names are shown as written, so angle brackets in them stay plain text.
            popup.oldName.ReadsTags = false;
            // Same place, size and paint as the old name, so the new letters start where the faint
            // ones stood.
            field.Label = field.Owner.Text("Text", wide / 2 + 5, 94, wide - 70, 120, paint);
            field.Label.ReadsTags = false;
            field.Limit = PlayerName.Longest;
            field.Changed += popup.OnWritten;
            field.Entered += _ => popup.ButtonChangeNameOnClick();
        })
        .Part(RulesHeight, (popup, place) =>
        {
            var wide = place.RectTransform.SizeDelta.X;
            popup.nameConvention = place.Text("Rules", 170, 84, 330, 140, Letters.OnPaper with { Size = 24, Align = TextAlign.Left }, Letters.Ink).Block();
            popup.warning = place.Text("Warning", 170, 84, 330, 140, Letters.OnPaper with { Size = 26, Align = TextAlign.Left }, Color.Hex("#C9372C")).Block();
            place.Picture("Crate", "GUI/Kit/Crate", wide - 86, 40);
            place.Picture("Paint", "GUI/Kit/PaintPot", wide - 204, 42);
            // He paints along.
            var painter = place.Part("Painter", wide - 86, 72, 10, 10);
            painter.Transform.LocalScale = new(2.7f);
            var figure = popup.painter = painter.Add<FigureImage>();
            (figure.BlocksTouches, figure.FlipX) = (false, true);
            figure.Player.Wear(GamePictures.Stage(Painter));
            figure.Player.Play("Idle");
        })
        .Button(Meaning.Confirm, "", p => p.ButtonChangeNameOnClick(), p => p.gemCostText, more: (popup, sign) =>
        {
            // At the name it would say that nobody else has that one.
            popup.warningFreeChangeName = sign.Owner.Tag("Free", sign.RectTransform.SizeDelta.X + 8, Ui.MediumSign + 10, 110, 40, tone: "Gold").Owner.Parent!;
            popup.warningFreeChangeName.GetInChildren<Label>(true)!.Says("FREE");
        })
        .Done();
}
