/*
 * Shows one player as a row, for lists such as the friends tab, and asks for his profile when
 * touched. Build makes the cell and wires the touch, SetData fills it, and the request leaves over
 * the message bus, so whoever listens there opens the profile.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// A player on a board or among friends; touched, he shows his book.
public sealed class LeaderBoardItemUi : Component
{
    private const int LastRank = 100;

    private PlayerRow _row = null!;

    public LeaderBoardDataItem? dataItem { get; private set; }

    public void SetData(LeaderBoardDataItem player, int index)
    {
        dataItem = player;
        // The rank comes from player.index, not from the place in the list: 57 stays 57, while 0,
        // -1 and 101 all become 0.
        _row.Show(new(player.Name, player.Trophy, player.AvatarId, player.Country)
        {
            Rank = player.index is > 0 and <= LastRank ? player.index : 0, Level = player.Level, IsOwn = player.UserId == Player.Account.UserId,
            Presence = player.Presence, SocialId = player.SocialId,
        }, index);
    }

    public void OnClicked()
    {
        if (dataItem is not null) RequestProfile(dataItem.UserId);
    }

    public static void RequestProfile(string userId)
    {
        LogMessage.Log("Request info UserI: " + userId);
        MessageBus.Publish(new RequestPlayerProfile(userId));
    }

    /// On paper, where nothing else is behind the list.
    public static LeaderBoardItemUi Build(float width, bool onPaper)
    {
        var cell = SceneObject.Rect("Neighbour");
        cell.RectTransform.Sized(width + 44, PlayerRow.Pitch);
        if (onPaper)
        {
            // One unit taller than the pitch, so neighbouring papers overlap and leave no seam.
            var paper = cell.Part("Paper", width / 2 + 22, PlayerRow.Pitch / 2, width + 44, PlayerRow.Pitch + 1).Add<Image>();
            (paper.Color, paper.BlocksTouches) = (Color.Hex("#F3E3C3"), false);
        }
        var item = cell.Add<LeaderBoardItemUi>();
        item._row = Ui.PlayerRow(width);
        cell.With(item._row.Owner);
        item._row.Get<Button>()!.Clicked += item.OnClicked;
        return item;
    }
}
