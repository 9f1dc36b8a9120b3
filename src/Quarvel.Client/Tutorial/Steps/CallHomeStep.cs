using Quarvel.Client.Battle;

namespace Quarvel.Client.Tutorial;

/// Nobody stands before the throwers any more: the battle waits until they are called home.
public sealed class CallHomeStep : HightlightObjectStep
{
    /// The sign's word is wider than the sign.
    protected override float LightAround => 14;
    protected override float LightBelow => 34;

    public override void BeginStep()
    {
        GameplayUIRoot.Instance.GetRetreatButtonController().Owner.SetActive(true);
        base.BeginStep();
        Game.isPauseSuggestSystem = Game.isClearAllSuggestion = true;
    }

    public override void EndStep()
    {
        if (!IsCurrent) return;
        Lessons.IsHomeTaught = true;
        GiveBattleBack();
    }

    protected override bool IsDone() => !GameplayUIRoot.Instance.GetRetreatButtonController().IsReadyToRetreat();
}
