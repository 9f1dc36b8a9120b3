using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Tutorial;

/// One step of the lessons: it shows itself, waits for the player, and lets the next one begin.
public abstract class BaseStepController : Component
{
    public BaseStepData _stepData = new();
    public LessonGuide guide = null!;

    protected readonly Bag _disposable = new();

    public int Id => _stepData.id;

    /// The player can't go on before it is there.
    internal virtual bool IsAwaited => true;

    /// It is on the screen, and nobody has ended it.
    public bool IsCurrent => TutorialViewController.Instance.CurrentStep == this;

    protected static TutorialManager Lessons => GameSingleton.Instance.TutorialManager;
    protected static GameContext Game => Contexts.sharedInstance.game;

    protected string TextKey => _stepData.textList switch
    {
        [{ Length: > 0 } own, ..] when Lessons.IsFirstSeries => own,
        [_, var key, ..] => key,
        _ => "",
    };

    public virtual void BeginStep()
    {
        (Lessons.CurrentStep, Lessons.ModifyInput) = (Id, _stepData.modifiDeployInput);
        SendEventAtStepBegin();
    }

    public virtual void EndStep()
    {
        if (!IsCurrent) return;
        SendEventAtStepEnd();
        TutorialViewController.Instance.NextStep();
    }

    /// What a step taught is worth nothing once the battle is over.
    public virtual void OnBattleOver() => Finish();

    protected virtual void SendEventAtStepBegin() { }
    protected virtual void SendEventAtStepEnd() { }

    /// The last thing that a battle's lessons do: from here on the player fights alone.
    protected void GiveBattleBack()
    {
        Game.isPauseSuggestSystem = false;
        MessageBus.Publish(new UnPauseGame());
        guide.Wait();
        Finish();
    }

    /// Nothing follows by itself.
    protected void Finish()
    {
        if (IsCurrent) TutorialViewController.Instance.Leave();
    }

    /// Plays a card of that team's deck in the battle inside the game.
    /// `position`: As that team sees the field, its own hall at the bottom.
    protected static void DeployTroop(int troopId, Vector2 position, int teamId)
    {
        if (GameSingleton.Instance.CardManager.GetCardConfigData(troopId, false) is not { } card || InputFilter.Instance.GetUid(teamId, card.Count) is not [var uid, ..]) return;
        var input = new DeployTroop(UserInputType.SpawnTroop, teamId, troopId, uid, position, Game.gameFrame.value);
        if (DataPacker.CreateInputData(input) is { } data) MessageBus.Publish(new ClientToServerDummyDataPacket(data));
    }

    protected static void Report(int step) => LifetimeElement.Instance.LifetimeAnalyticsTracking.SendEvent_progress_tutorial(Lessons.GetMode(), step);

    protected override void OnDisabled() => _disposable.Clear();
}
