using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// The player's mitten lies on a friend's doormat. It is taken back by closing, which the server has to confirm.
public sealed class WaitingBattleRequestPopup : AnimatedPopup
{
    internal const int Lamps = 5;
    private const float LampSeconds = 0.4f;

    // Pieces of the template
    public SetTextBlock? opponentName;
    internal readonly List<Image> lights = [];

    private string challengeID = "";
    private bool requestProcess;

    public void CustomInit(string userName, string friend)
    {
        Init(BasePopupType.Overlay);
        (challengeID, requestProcess) = (friend, false);
        OpenPopup(true, 200, false, true);
        opponentName?.Set($"{Ui.Local("TITLE_WaitingFor")} <color=#C9302F>{userName}</color>");
    }

    public override void ClosePopup()
    {
        if (requestProcess) return;
        requestProcess = true;
        MessageBus.Publish(new SendRequest_CancelFriendlyBattle(new(challengeID)));
    }

    public void ForceClose() => base.ClosePopup();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var lit = (int)(durationTracking / LampSeconds) % (Lamps + 1);
        for (var i = 0; i < lights.Count; i++) lights[i].Sprite = Resources.Load<Sprite>("GUI/Kit/Lamp" + (i < lit ? "On" : "Off"));
    }
}

[Template("Prefabs/Popups/WaitingRequestBattlePopup")]
internal static class WaitingBattleRequestTemplate
{
    private static SceneObject Build() => Ui.Popup<WaitingBattleRequestPopup>(660)
        .Ribbon("TITLE_DUEL")
        .WayOut()
        .Part(400, (_, place) =>
        {
            place.Picture("House", "GUI/Sights/view_1", 290, 200, new(570, 390));
            place.Icon("BlueMitten", 290, 70, 150);
        })
        .Body(popup => popup.opponentName, 1)
        .Part(40, (popup, place) =>
        {
            for (var i = 0; i < WaitingBattleRequestPopup.Lamps; i++) popup.lights.Add(place.Picture("Lamp", "GUI/Kit/LampOff", 290 + (i - 2) * 40, 20, new(30, 30)));
        })
        .Done();
}
