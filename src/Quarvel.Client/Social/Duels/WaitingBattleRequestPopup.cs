/*
 * Shows that the player waits for a friend's answer to his battle request. CustomInit puts the
 * scene in order and opens it, and OnUpdate runs the lamps and the tea. There are three ways out:
 * ClosePopup takes the request back, ForceClose leaves without a message, and ThrowBack plays the
 * refusal first and then calls ForceClose. The flag requestProcess is shared by them and sees to
 * it that no cancellation goes out once the request is settled.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// The player's mitten lies on a friend's doormat. Closing takes it back, also while the line is down.
public sealed class WaitingBattleRequestPopup : AnimatedPopup
{
    internal const int Lamps = 5;
    private const float LampSeconds = 0.4f, SipPause = 3, ThrowSeconds = 0.55f, SulkSeconds = 0.9f;
    private static readonly Vector2 Doormat = new(220, 70), FarAway = new(-260, 420);
    private const int Odo = 2;

    // Pieces of the template
    public SetTextBlock? opponentName;
    internal readonly List<Image> lights = [];
    internal FigureImage odo = null!;
    internal Image mitten = null!;

    private string challengeID = "";
    private bool requestProcess, _isRefused;
    private double _nextSip;

    public void CustomInit(string userName, string friend)
    {
        Init(BasePopupType.Overlay);
        (challengeID, requestProcess, _isRefused) = (friend, false, false);
        (mitten.RectTransform.AnchoredPosition, mitten.Transform.LocalAngles) = (Doormat, Vector3.Zero);
        // The mitten was put back on the doormat before this, since an earlier refusal leaves it
        // turned and far away.
        OpenPopup();
        odo.Player.Wear(GamePictures.Stage(Odo));
        odo.Player.Play("Idle");
        opponentName?.Set($"{Ui.Local("TITLE_WaitingFor")} <color={Letters.Bad}>{Ui.AsWritten(userName)}</color>");
    }

    public override void ClosePopup()
    {
        // The flag is set right after, so closing twice cancels once.
        if (!requestProcess) MessageBus.Publish(new SendRequest_CancelFriendlyBattle(new(challengeID)));
        requestProcess = true;
        base.ClosePopup();
    }

    public void ForceClose()
    {
        // Set before closing: the friend has answered, and there is nothing left to cancel.
        requestProcess = true;
        base.ClosePopup();
    }

    /// The friend doesn't want to: the mitten comes flying out of his house.
    public void ThrowBack()
    {
        // Both are set before the mitten flies. If the player closes the popup during the sulk, no
        // cancellation follows, and the lamps are dark from the next update on.
        requestProcess = _isRefused = true;
        odo.Transform.PunchAngles(new(0, 0, 14), ThrowSeconds, 3).Named(this);
        mitten.RectTransform.MoveAnchoredTo(Doormat + FarAway, ThrowSeconds).Eased(Ease.OutQuad).Named(this);
        mitten.Transform.RotateTo(new(0, 0, 300), ThrowSeconds).Named(this);
        // The throw takes 0.55 of these 0.9 seconds; the rest leaves time to see where the mitten
        // went.
        CallAfter(SulkSeconds, ForceClose);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Somebody has brought tea.
        if (Time.Now > _nextSip)
        {
            _nextSip = Time.Now + SipPause;
            odo.Transform.PunchAngles(new(0, 0, -5), 0.9f, 1).Named(this);
        }
        // The lamps light up one after another and then start again from none. With
        // durationTracking at 1.3, 1.3 / 0.4 gives 3 lit lamps; at 2.0 all five are lit, and at
        // 2.4 the remainder is 0 again. A refusal keeps them all off.
        var lit = _isRefused ? 0 : (int)(durationTracking / LampSeconds) % (Lamps + 1);
        for (var i = 0; i < lights.Count; i++) lights[i].Sprite = Resources.Load<Sprite>("GUI/Kit/Lamp" + (i < lit ? "On" : "Off"));
    }
}

[Template("Prefabs/Popups/WaitingRequestBattlePopup")]
internal static class WaitingBattleRequestTemplate
{
    private static SceneObject Build() => Ui.Popup<WaitingBattleRequestPopup>(660)
        .Ribbon("TITLE_DUEL")
        .WayOut(beside: false)
        .Part(400, (popup, place) =>
        {
            place.Picture("House", "GUI/Sights/view_1", 290, 200, new(570, 390));
            // The same spot as Doormat, to which CustomInit returns the mitten; move both
            // together.
            popup.mitten = place.Icon("BlueMitten", 220, 70, 150);
            popup.odo = place.Part("Odo", 410, 40, 10, 10).Add<FigureImage>();
            popup.odo.Transform.LocalScale = new(1.8f);
            popup.odo.BlocksTouches = false;
        })
        .Body(popup => popup.opponentName, 1)
        .Part(40, (popup, place) =>
        {
            // Centred on 290 with steps of 40: 210, 250, 290, 330, 370. The 2 is the middle of
            // five lamps and has to follow if Lamps changes.
            for (var i = 0; i < WaitingBattleRequestPopup.Lamps; i++) popup.lights.Add(place.Picture("Lamp", "GUI/Kit/LampOff", 290 + (i - 2) * 40, 20, new(30, 30)));
        })
        .Done();
}
