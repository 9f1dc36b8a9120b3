/*
 * Draws one stretch of the trophy road with two tapes over the same range, one for the trophies of
 * now and one for the best. Build makes the pieces, Init sets the range and the label, and Refresh
 * measures both tapes again from the player's data. Refresh can be called by itself when trophies
 * change, but only after Init.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;

namespace Quarvel.Client.DevTools;

/// The tape between two marks of a road that runs sideways, filled up to the player's trophies and, paler, up to his best.
public sealed class TimelineProgressBarItem : Component
{
    public const float Long = 292;
    private const int Endless = 999999;

    // Pieces of the template
    private RectTransform fillCurrent = null!, fillCurrentMax = null!;
    private SceneObject indicatorCurrent = null!, indicatorMax = null!;
    private Label checkPointTrophyText = null!;

    private int checkPointTrophy, trophyTo;

    public void Init(int checkPointTrophy, int trophyTo)
    {
        (this.checkPointTrophy, this.trophyTo) = (checkPointTrophy, trophyTo);
        // A mark at 999999 or above gets no number.
        checkPointTrophyText.Text = checkPointTrophy >= Endless ? "" : $"{checkPointTrophy:N0}";
        Refresh();
    }

    public void Refresh()
    {
        Fill(fillCurrent, indicatorCurrent, Player.Me.trophy);
        Fill(fillCurrentMax, indicatorMax, RoadmapLocalData.Now.currentTrophyMax);
    }

    private void Fill(RectTransform tape, SceneObject end, int trophies)
    {
        // From 400 to 600, 450 trophies give 292 * 50 / 200 = 73; 300 give 0 and 700 the full 292.
        // trophyTo must not be below checkPointTrophy, or Clamp throws; if they are equal, Max
        // avoids a division by zero.
        var length = Long * (Math.Clamp(trophies, checkPointTrophy, trophyTo) - checkPointTrophy) / Math.Max(trophyTo - checkPointTrophy, 1);
        tape.Size = tape.Size with { X = length };
        // The end piece is hidden while there is next to no tape for it to end.
        end.SetActive(length > 1);
    }

    /// `x`: Its left end.
    public static TimelineProgressBarItem Build(SceneObject parent, float x, float y)
    {
        var place = parent.Part("Stretch", x + Long / 2, y, Long, 100);
        var item = place.Add<TimelineProgressBarItem>();
        // The order matters: slot, pale tape, then the other, so that the longer pale one doesn't
        // cover it.
        place.Piece("Slot", "Slot", Long / 2, 30, Long, 28).BlocksTouches = false;
        (item.fillCurrentMax, item.indicatorMax) = Tape("Measure_Pale");
        (item.fillCurrent, item.indicatorCurrent) = Tape("Measure");
        place.Picture("Mark", "GUI/Kit/Peg", 0, 34);
        item.checkPointTrophyText = place.Text("Trophies", 0, 76, 140, 40, Letters.OverPictures with { Size = 28 });
        return item;

        (RectTransform, SceneObject) Tape(string picture)
        {
            var fill = PlayerInforTemplate.Tape(place, picture, true, Long / 2, 30).fill!;
            // Counts on the end piece being the last child of the tape that PlayerInforTemplate
            // makes.
            return (fill, fill.Owner.Children.Last());
        }
    }
}
