using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The puppet maker's throws hurt nobody: where one lands, a puppet gets up.
public sealed class Troop1035ViewController : BaseRangerTroopViewController
{
    protected override void CreateBehit(float projectileTravelTime) => CallAfter(projectileTravelTime, () => PlaySFX(TroopSoundId.HitTarget));
}
