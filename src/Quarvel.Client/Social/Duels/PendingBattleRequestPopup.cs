/*
 * Shows a friend's battle request as a cloth that falls over the upper edge and stays until it is
 * dealt with. CustomInit resets the state and starts the fall; the buttons lead to Accept and
 * Cancel, which publish an answer but don't close anything. The cloth goes when ForceClose is
 * called, which Doorbell does once the request is no longer the current one. The popup object is
 * also the name of its tweens, so that they can be stopped together.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// A friend throws down a mitten. It lies on a cloth over the upper edge; the lobby goes on below.
public sealed class PendingBattleRequestPopup : BasePopup
{
    /// <summary>
    /// Hidden is 22 more than the cloth's height of 248.
    /// </summary>
    private const float DropSeconds = 0.18f, MittenSeconds = 0.14f, RollSeconds = 0.2f, Hidden = 270;

    /// It falls over the close signs of popups: a tap in that moment is meant for them.
    private const float SightSeconds = 0.5f;

    // Pieces of the template
    internal SetTextBlock opponentName = null!;
    internal Image mitten = null!;

    private string challengeID = "";
    private bool requestProcess, _isGoing;

    /// <summary>
    /// True from the start of the roll, while the base class closes the popup only at its end.
    /// </summary>
    public override bool IsClosing => _isGoing;
    public override bool IgnoresBack => true;

    /// Nobody is really there to be answered.
    private bool IsTest => TestConfig.Instance.TestAddBattleRequest || challengeID == ChallengeBattleLocalData.Nobody;

    public void CustomInit(string userName, string challenger)
    {
        Init(BasePopupType.Overlay);
        (challengeID, requestProcess, _isGoing) = (challenger, false, false);
        OpenPopup(addDarkBgCover: false);
        opponentName.Set(userName);
        // The cloth has to be above the edge before Fall moves it down.
        RectTransform.At(0.5f, 1, 0, Hidden);
        Run(Fall());
    }

    public void Accept()
    {
        // A test request has no server to answer it. Clearing the queue publishes
        // OnChangeBattleRequest, and through it Doorbell closes this popup.
        if (IsTest) ChallengeBattleLocalData.Now.ClearRequestsQueue();
        else Answer(new SendRequest_AcceptFriendlyBattle(new(challengeID)));
    }

    public void Cancel()
    {
        // Takes away just the oldest request, so the next friend in the queue can be shown.
        if (IsTest) ChallengeBattleLocalData.Now.RemoveItemFromQueue();
        else Answer(new SendRequest_DenyFriendlyBattle(new(challengeID)));
    }

    /// It waits for an answer.
    public override void ClosePopup() { }

    public void ForceClose()
    {
        // A second call during the roll would start it anew and close twice.
        if (!IsOpen || _isGoing) return;
        _isGoing = true;
        // Stops a fall that is still going, which would pull against the roll.
        Tweens.Kill(this);
        RectTransform.MoveAnchoredTo(new(0, Hidden), RollSeconds).Eased(Ease.InQuad).Named(this);
        // Calls the base method, as the override here does nothing.
        CallAfter(RollSeconds, base.ClosePopup);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private void Answer<T>(T answer)
    {
        // One answer for each showing: the flag stays set until the next CustomInit, so a second
        // tap, or a tap on the other button, sends nothing.
        if (requestProcess || _isGoing) return;
        requestProcess = true;
        MessageBus.Publish(answer);
    }

    private IEnumerator Fall()
    {
        var group = Owner.GetOrAdd<CanvasGroup>();
        group.BlocksTouches = false;
        // The fall and the mitten take 0.18 + 0.14 = 0.32 seconds, so touches are let through
        // about 0.18 seconds after the mitten has landed.
        CallAfter(SightSeconds, () => group.BlocksTouches = true);
        mitten.Transform.LocalScale = Vector3.Zero;
        // Comes to rest below the notch by its size; a negative size counts as 0.
        RectTransform.MoveAnchoredTo(new(0, -Math.Max(0, GameScreen.GetNotchSize())), DropSeconds).Eased(Ease.OutQuad).Named(this);
        yield return Wait.Seconds(DropSeconds);
        // Until now the mitten had scale 0. It appears too large and shrinks to its size, as if it
        // hit the cloth.
        mitten.Transform.LocalScale = new(1.8f);
        mitten.Transform.ScaleTo(1, MittenSeconds).Eased(Ease.InQuad).Named(this);
        yield return Wait.Seconds(MittenSeconds);
        Transform.PunchScale(new(0, 0.03f, 0), 0.2f, 2).Named(this);
    }
}

/// <summary>
/// Doorbell spawns the popup by this same path; both must change together.
/// </summary>
[Template("Prefabs/Popups/PendingRequestBattlePopup")]
internal static class PendingBattleRequestTemplate
{
    private static SceneObject Build()
    {
        var cloth = SceneObject.Rect("PendingRequestBattlePopup");
        cloth.RectTransform.Sized(692, 248);
        var popup = cloth.Add<PendingBattleRequestPopup>();
        cloth.Picture("Cloth", "GUI/Kit/Challenge", 346, 124).BlocksTouches = true;
        popup.mitten = cloth.Icon("RedMitten", 112, 136, 180);
        popup.opponentName = cloth.Text("Name", 440, 194, 440, 56, Letters.OnSign with { Size = 44, Align = TextAlign.Left }).AsWritten().Block();
        cloth.Text("Text", 440, 148, 440, 40, Letters.OnSign with { Size = 27, Align = TextAlign.Left }).Says("TITLE_THROWS_MITTEN");
        cloth.Sign("AcceptButton", Meaning.Confirm, 352, 76, 264, 84, "TITLE_ACCEPT").Clicked += popup.Accept;
        cloth.Sign("DenyButton", Meaning.Neutral, 580, 76, 172, 84, "TITLE_NOT_NOW").Clicked += popup.Cancel;
        return cloth;
    }
}
