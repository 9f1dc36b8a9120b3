using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// One more can of water for the pumpkin in the garden.
public sealed class ProgressDrumstick : Component
{
    private const float Seconds = 1, TipSeconds = 0.25f, PourSeconds = 0.55f;

    // Pieces of the template
    public CustomProgressBar bar = null!;
    public Image can = null!, pumpkin = null!;

    public void Init(EndGamePopupData data)
    {
        Show(true);
        var required = GameSingleton.Instance.Data.Rules.GiantQuest.Needed;
        bar.SetProgressUp(data.drumStickBefore, data.drumStickAfter, required, Seconds, ProgressType.CurrentAndMax);
        pumpkin.Sprite = Pumpkin.Picture(data.drumStickBefore, required);
        can.Transform.LocalAngles = default;
        can.Transform.RotateTo(new(0, 0, -38), TipSeconds).Eased(Ease.OutBack);
        CallAfter(PourSeconds, () =>
        {
            pumpkin.Sprite = Pumpkin.Picture(data.drumStickAfter, required);
            pumpkin.Transform.PunchScale(new(0.25f), 0.4f);
            can.Transform.RotateTo(default, TipSeconds);
        });
    }

    public void Show(bool enable) => Owner.SetActive(enable);
}
