using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using static Quarvel.Client.Battle.GameplayGeneralVariables;

namespace Quarvel.Client.Tutorial;

/// Welcomes whoever comes home for the first time.
public sealed class Step1 : StepWithTextPopup
{
    public override void BeginStep()
    {
        base.BeginStep();
        Say();
    }

    protected override void SendEventAtStepBegin() => Platform.Report.Send(Platform.GameAnalyticsEvent.Tutorial_Begin);
    protected override void SendEventAtStepEnd() => Report(1);
}

/// Somebody speaks of a thing on the field, and a pointer shows it.
public abstract class PointingStep : SpokenStep
{
    public BasePointerView arrow = null!;

    private Vector2 _place;

    protected abstract GameEntity? FindThing();

    public override void BeginStep()
    {
        base.BeginStep();
        var thing = FindThing();
        arrow.Owner.SetActive(thing is not null);
        _place = thing?.transform.Place ?? default;
        arrow.DoArrowAction();
    }

    /// The field moves when the window gets another shape.
    protected override void OnUpdate()
    {
        var screen = RectTransform.Box;
        arrow.RectTransform.AnchoredPosition = screen.Min + GameplayCamera.Instance.Camera.ToScreen(_place) * screen.Size;
    }
}

/// The hall that has to fall.
public sealed class Step3 : PointingStep
{
    public override void BeginStep()
    {
        base.BeginStep();
        TargetIndicator.ShowAtOpponentCastle();
    }

    protected override GameEntity? FindThing() => Game.GetEntityWithEntityUID(CastleUid(GameSingleton.Instance.EnemyTeamID));
    protected override void SendEventAtStepEnd() => Report(3);
}

/// A lens that nobody has yet.
public sealed class Step4 : PointingStep
{
    protected override GameEntity? FindThing() => Array.Find(Game.GetGroup(GameMatcher.AllOf(GameMatcher.EntityUID, GameMatcher.TroopView)).GetEntities(), unit => unit.entityData.value.cardId == Fixtures.Lens);
    protected override void SendEventAtStepEnd() => Report(4);
}

/// Has nothing to say any more. The others keep their numbers, by which they are reported.
public sealed class Step5_Update : BaseStepController
{
    public override void BeginStep()
    {
        base.BeginStep();
        EndStep();
    }
}

/// Whoever comes to the door meets somebody large.
public sealed class Step8_update : TutV4Step9
{
    /// Those who throw stay 2.5 away.
    protected override float GetCastleRange() => 3;
    protected override Vector2 GetOffsetToDeployTroop() => new(0, -0.15f);
    protected override Vector2? FindPlace(GameEntity unit) => IsAttacker(unit) ? unit.transform.Place + GetOffsetToDeployTroop() : null;
    protected override void SendEventAtStepBegin() { }
    protected override void SendEventAtStepEnd() => Report(31);
}

/// Somebody who throws, behind him. From here on the player fights alone.
public sealed class Step9_update : TutV4Step9
{
    protected override Vector2 GetOffsetToDeployTroop() => new(0, -1.3f);
    protected override CardConfigData? FindRightCard(List<CardConfigData> cards) => cards.Find(card => rangerCardIds.Contains(card.Id));
    protected override Vector2? FindPlace(GameEntity unit) => unit.entityData.value is { teamId: 0 } own && meleeSingleCardIDs.Contains(own.cardId) ? unit.transform.Place + GetOffsetToDeployTroop() : null;
    protected override void SendEventAtStepBegin() { }
    protected override void SendEventAtStepEnd() => Report(32);

    public override void EndStep()
    {
        if (!IsCurrent) return;
        SendEventAtStepEnd();
        GiveBattleBack();
    }
}

/// The last trainer greets.
public sealed class Step8 : SpokenStep
{
    protected override void SendEventAtStepEnd() => Report(50);
}

/// The last word of the series.
public sealed class Step9 : Step13
{
    protected override void SendEventAtStepEnd() => Report(51);
}
