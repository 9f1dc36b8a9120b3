namespace Quarvel.Client.Tutorial;

/// The battle stands still while somebody says something.
public abstract class StepWithTextPopup : BaseStepController
{
    private const float delayShowButtonConfirm = 0.6f;

    /// The card of the figure that speaks, and whose side it is on.
    public int speaker = Speakers.Nana;

    public bool isAlly = true;

    /// Above the middle of the screen.
    public float height = 60;

    protected void Say()
    {
        guide.Stop(speaker, isAlly, TextKey, height);
        guide.ConfirmButton.Owner.SetActive(false);
        Timers.AfterSeconds(delayShowButtonConfirm, () => guide.ConfirmButton.Owner.SetActive(true)).AddTo(_disposable);
    }

    protected override void OnCreated() => guide.ConfirmButton.Clicked += EndStep;
}

/// One sentence, and then the next lesson.
public abstract class SpokenStep : StepWithTextPopup
{
    public override void BeginStep()
    {
        base.BeginStep();
        Game.isPauseSuggestSystem = true;
        Say();
    }
}

/// Zen introduces himself, where no puppets do it for him.
public sealed class TutV4Step3 : SpokenStep
{
    protected override void SendEventAtStepBegin()
    {
        Platform.Report.Send(Platform.GameAnalyticsEvent.Tutorial_Begin);
        Report(2);
    }

    protected override void SendEventAtStepEnd() => Report(3);
}

/// The second trainer greets.
public sealed class TutV4Step8 : SpokenStep
{
    protected override void SendEventAtStepEnd() => Report(30);
}

/// The last greeting: from here on the player fights alone.
public class Step13 : SpokenStep
{
    public override void EndStep()
    {
        if (!IsCurrent) return;
        SendEventAtStepEnd();
        GiveBattleBack();
    }
}

/// The lessons are over, and the battle is the player's again.
public sealed class Step6_Update : BaseStepController
{
    public override void BeginStep()
    {
        base.BeginStep();
        GiveBattleBack();
    }
}
