/*
 * Moves the hall from Low to High in three pulls and then fades its lights in. Rest sets the
 * starting state, Hoist is a routine to be waited for, and Light follows it; ShowUp jumps straight
 * to the end instead. The tweens are tied to this component, so that Rest, ShowUp and OnDisabled
 * can stop them.
 */
using System.Collections;
using Quarvel.Client.App;

namespace Quarvel.Client.Lobby;

/// The deck on which the hall is pulled up by a notch; then its lamps are lit.
public sealed class HallLift : Component
{
    public const float Low = 668, High = 728;

    private const int Pulls = 3;
    private const float PullSeconds = 0.26f, LightSeconds = 0.25f;

    public Image hall = null!, glow = null!;
    public List<Image> lamps = [];

    /// <summary>
    /// This order is the order of lighting: the lamps, the hall, the glow. With two lamps they
    /// start at 0, 0.16, 0.32 and 0.48 seconds.
    /// </summary>
    private IEnumerable<Image> Lights => [.. lamps, hall, glow];

    public void Rest()
    {
        Tweens.Kill(this);
        Place(Low);
        foreach (var light in Lights) light.Alpha = 0;
    }

    /// Pull by pull: it is a heavy house.
    public IEnumerator Hoist()
    {
        GameSingleton.Instance.SoundToolManager.PlayEffect("wheel");
        for (var pull = 1; pull <= Pulls; pull++)
        {
            // The pulls end at 688, 708 and 728, so the last one lands on High.
            RectTransform.MoveAnchoredYTo(Low + (High - Low) * pull / Pulls, PullSeconds).Eased(Ease.OutBack).Named(this);
            Transform.PunchAngles(new(0, 0, pull % 2 == 0 ? 0.7f : -0.7f), PullSeconds, 2).Named(this);
            yield return Wait.Seconds(PullSeconds);
        }
    }

    public void Light()
    {
        foreach (var (light, i) in Lights.Select((light, i) => (light, i)))
            Tweens.Value(0f, Brightness(light), LightSeconds, alpha => light.Alpha = alpha).Delayed(i * 0.16f).For(this);
    }

    public void ShowUp()
    {
        Tweens.Kill(this);
        Place(High);
        foreach (var light in Lights) light.Alpha = Brightness(light);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private float Brightness(Image light) => light == glow ? 0.5f : 1;

    /// <summary>
    /// The tilt is cleared too, since a swing that was killed midway would leave the deck askew.
    /// </summary>
    private void Place(float y) => (RectTransform.AnchoredPosition, RectTransform.LocalAngles) = (RectTransform.AnchoredPosition with { Y = y }, default);
}
