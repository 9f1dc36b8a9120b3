using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// Who has no friends yet finds the goose that fetches them, and the number that he can give away.
public sealed class GooseOnHill : Component
{
    private StageFigure _goose = null!;
    private Label _number = null!;
    private bool _hasLanded;

    protected override void OnEnabled()
    {
        _goose.Show(FriendPopup.Goose);
        _number.Text = Player.Me.beautyId ?? "";
        _hasLanded = false;
        _goose.Transform.LocalScale = Vector3.Zero;
    }

    /// As soon as it is painted.
    protected override void OnUpdate()
    {
        if (_hasLanded || !_goose.IsThere) return;
        _hasLanded = true;
        _goose.Hop();
    }

    internal static GooseOnHill Build(SceneObject page)
    {
        var hill = page.With(SceneObject.Rect("GooseOnHill"));
        hill.RectTransform.At(0.5f, 0.5f, 0, -10).Sized(600, 460);
        var alone = hill.Add<GooseOnHill>();
        hill.Text("Quiet", 300, 436, 680, 44, Letters.OverPictures with { Size = 28, SmallestSize = 18 }).Says("TITLE_NO_FRIENDS");
        alone._goose = StageFigure.Build(hill, 300, 236, 3.2f);
        hill.Sign("SendGooseButton", Meaning.Main, 300, 172, 440, 106, "TITLE_SEND_GOOSE").Clicked += () => PopupManager.Instance.ShowFriendPopup(FriendPopup.Add);
        hill.Text("YourNumber", 300, 92, 540, 34, Letters.OverPictures with { Size = 24 }).Says("TITLE_YOUR_NUMBER");
        alone._number = hill.Tag("Number", 196, 30, 330, 70, tone: "Slip");
        hill.Sign("CopyButton", Meaning.Neutral, 466, 30, 180, 74, "TITLE_COPY").Clicked += FriendPopup.CopyUserId;
        hill.SetActive(false);
        return alone;
    }
}
