using Quarvel.Client.Battle;

namespace Quarvel.Client.Tutorial;

/// The battle stands still while somebody says something.
public abstract class StepWithTextPopup : BaseStepController
{
    private const float delayShowButtonConfirm = 0.6f;

    /// The card of the figure that speaks, and whose side it is on.
    public int speaker = Speakers.Nana;

    public bool isAlly = true;

    protected void Say()
    {
        guide.Stop(speaker, isAlly, TextKey);
        guide.ConfirmButton.Owner.SetActive(false);
        Timers.AfterSeconds(delayShowButtonConfirm, () => guide.ConfirmButton.Owner.SetActive(true)).AddTo(_disposable);
    }

    protected override void OnCreated() => guide.ConfirmButton.Clicked += EndStep;
}

/// The trainer greets, and the next lesson begins.
public sealed class TutV4Step8 : StepWithTextPopup
{
    public override void BeginStep()
    {
        base.BeginStep();
        Game.isPauseSuggestSystem = true;
        Say();
    }

    protected override void SendEventAtStepEnd() => Report(30);
}

/// The last greeting: from here on the player fights alone.
public sealed class Step13 : StepWithTextPopup
{
    public override void BeginStep()
    {
        base.BeginStep();
        Game.isPauseSuggestSystem = true;
        Say();
    }

    public override void EndStep()
    {
        Game.isPauseSuggestSystem = false;
        MessageBus.Publish(new UnPauseGame());
        Finish();
    }
}

/// The lessons are over, and the battle is the player's again.
public sealed class Step6_Update : BaseStepController
{
    public override void BeginStep()
    {
        base.BeginStep();
        Game.isPauseSuggestSystem = false;
        MessageBus.Publish(new UnPauseGame());
        Finish();
    }
}
