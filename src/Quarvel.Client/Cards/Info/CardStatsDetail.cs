/*
 * Lays out a card's numbers as a chest of drawers, two in a row. InitTroop and InitSkillStats
 * fetch the list and hand it to Show, which sets the height, builds missing drawers, and places
 * and fills those in use. Height is valid only after one of them has run, and whoever places the
 * chest reads it then. Open comes last, since it moves the drawers away from the places Show gave
 * them and back again.
 */
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// A chest with a drawer for each number of a card. What the next level raises stands open.
public sealed class CardStatsDetail : Component
{
    public const float LineHeight = 92;

    private const float Edge = 14, OpenPause = 0.04f, OpenSeconds = 0.16f;

    private readonly List<CardStatItem> listCardStatItem = [];
    private SceneObject _shut = null!;
    private float _width;

    /// As high as its drawers need.
    public float Height { get; private set; }

    internal static CardStatsDetail Build(SceneObject parent, float width)
    {
        var chest = parent.With(SceneObject.Rect("Numbers"));
        chest.RectTransform.At(0.5f, 1).Sized(width, LineHeight);
        chest.Face("Chest").BlocksTouches = false;
        var detail = chest.Add<CardStatsDetail>();
        detail._width = width;
        detail._shut = chest.Part("Shut", 0, 0, detail.Wide, LineHeight - 6);
        detail._shut.Face("NumberShut").BlocksTouches = false;
        return detail;
    }

    /// <summary>
    /// Two drawers share the width less 8 at either side and 4 between them: a chest of 616 gives
    /// 298 each.
    /// </summary>
    private float Wide => (_width - 20) / 2;

    public void InitTroop(CardConfigData cardConfigData, CardStats cardStatData, bool isSummonType) => Show(CardNumbers.Of(cardConfigData, cardStatData, isSummonType));
    public void InitSkillStats(int heroID, int skillIndex) => Show(CardNumbers.OfSkill(heroID, skillIndex));

    /// The drawers slide out, one after the other.
    public void Open()
    {
        // Counts only the drawers that move, so closed ones leave no gap in the rhythm: the third
        // open drawer waits 0.08 seconds wherever it stands.
        var at = 0;
        foreach (var item in listCardStatItem)
            if (item.Owner.ActiveSelf && item.IsOpen) item.SlideOut(OpenPause * at++, OpenSeconds);
    }

    private void Show(List<CardStat> numbers)
    {
        // Rounds up, so 5 numbers take 3 lines and a height of 3 * 92 + 14 = 290. An empty list
        // leaves just the edge of 14.
        var lines = (numbers.Count + 1) / 2;
        Height = lines * LineHeight + Edge;
        RectTransform.SizeDelta = new(_width, Height);
        while (listCardStatItem.Count < numbers.Count) listCardStatItem.Add(CardStatItem.Build(Owner, Wide, LineHeight - 6));
        // Drawers are kept for reuse: a shorter list hides the surplus ones, and a longer one
        // later wakes them again.
        for (var i = 0; i < listCardStatItem.Count; i++)
        {
            listCardStatItem[i].Owner.SetActive(i < numbers.Count);
            if (i >= numbers.Count) continue;
            Put(listCardStatItem[i].Owner, i);
            listCardStatItem[i].Show(numbers[i]);
        }
        // An odd count leaves the last line half empty; the shut drawer fills that place, which is
        // the one after the last number.
        _shut.SetActive(numbers.Count % 2 == 1);
        Put(_shut, numbers.Count);
    }

    /// <summary>
    /// Even places go left, odd ones right, and lines count from the top. With a width of 616 and a
    /// height of 290, place 0 lies at (157, 239), place 1 at (459, 239) and place 2 at (157, 147).
    /// Height must be set before.
    /// </summary>
    private void Put(SceneObject drawer, int place) =>
        drawer.RectTransform.AnchoredPosition = new(8 + Wide / 2 + place % 2 * (Wide + 4), Height - 8 - place / 2 * LineHeight - (LineHeight - 6) / 2);
}
