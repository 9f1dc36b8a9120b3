/*
 * Shows a centred row of lamps, one for each page, and keeps surplus lamps hidden for a later call
 * with more pages.
 */
namespace Quarvel.Client.Kit;

/// A lamp for each page; the one of the open page burns.
public sealed class PageDots : Component
{
    private const float Step = 34;

    private readonly List<Image> _lamps = [];

    public void Show(int page, int count)
    {
        while (_lamps.Count < count) _lamps.Add(Owner.Picture("Lamp", "GUI/Kit/LampOff", 0, 0));
        for (var i = 0; i < _lamps.Count; i++)
        {
            _lamps[i].Owner.SetActive(i < count);
            // Three lamps lie at -34, 0 and 34 from the middle, four at -51, -17, 17 and 51;
            // dividing by 2f keeps the half steps.
            _lamps[i].RectTransform.AnchoredPosition = new(RectTransform.SizeDelta.X / 2 + (i - (count - 1) / 2f) * Step, RectTransform.SizeDelta.Y / 2);
            _lamps[i].Sprite = Resources.Load<Sprite>("GUI/Kit/Lamp" + (i == page ? "On" : "Off"));
        }
    }
}
