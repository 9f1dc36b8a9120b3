using Quarvel.Client.Kit;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// Whom one can ask for a quarrel right now.
public sealed class PlayWithFriendPopup : AnimatedPopup
{
    public OnlineFriendList onlineFriendList = null!;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        OpenPopup();
        onlineFriendList.Init();
        MessageBus.Subscribe<SendRequest_StartFriendlyBattle>(_ => ClosePopup()).AddTo(_disposable);
        Doorbell.WhenSomebodyAsks(ClosePopup).AddTo(_disposable);
    }

    /// Who has no friends at home may look for more.
    internal void FindFriends()
    {
        ClosePopup();
        PopupManager.Instance.ShowFriendPopup(FriendPopup.Add);
    }
}

[Template(Path)]
internal static class PlayWithFriendTemplate
{
    public const string Path = "Prefabs/Popups/CasualMode/PlayWithFriend/PlayWithFriendPopup";

    private const float Wide = 580, ListTall = 432;

    private static SceneObject Build() => Ui.Popup<PlayWithFriendPopup>(660)
        .Ribbon("TITLE_MODE_HEADER_FriendlyBattle", "Blue")
        .WayOut()
        .Part(190, (popup, place) =>
        {
            popup.onlineFriendList = place.Parent!.Add<OnlineFriendList>();
            popup.onlineFriendList.table = place.Picture("Table", "GUI/CasualMode/Tea_2", Wide / 2, 95);
        })
        .Part(32, (popup, place) => popup.onlineFriendList.status = place.Text("Status", Wide / 2, 16, Wide, 36, Letters.OnSign with { Size = 26, Align = TextAlign.Left }, Letters.Ink))
        .Part(ListTall, (popup, place) =>
        {
            popup.onlineFriendList.scroller = place.List("Friends", popup.onlineFriendList.Plan());
            var nobody = popup.onlineFriendList.nobody = place.Part("Nobody", Wide / 2, ListTall / 2, Wide, ListTall);
            nobody.Text("Text", Wide / 2, 270, 460, 140, Letters.OnPaper with { Size = 29 }, Letters.Faint).Says("TITLE_NOBODY_AT_HOME");
            nobody.Sign("FindButton", Meaning.Main, Wide / 2, 130, 360, key: "TITLE_FIND_FRIENDS", icon: "Friends").Clicked += popup.FindFriends;
        })
        .Done();
}
