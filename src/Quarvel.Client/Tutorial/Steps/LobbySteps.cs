using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Tutorial;

/// One button shines in the night; pressing it ends the step. While something else lies above it, the player is left alone.
public class HightlightObjectStep : BaseStepController
{
    private const int StillFrames = 3;

    public TutorialObjectId _objectId;

    private Button? _button;
    private Box _place;
    private int _still;
    private bool _isShown;

    /// It was pressed, and only what follows from that is awaited.
    protected bool _isPressed;

    public override void BeginStep()
    {
        base.BeginStep();
        (_button, _still, _isShown, _isPressed) = (null, 0, false, false);
    }

    protected virtual SceneObject? FindTarget() => TutorialObject.Find(_objectId)?.Owner;

    protected virtual bool SpeaksAtFoot => false;

    /// The battle sign's badge hangs over its edge.
    protected virtual float LightAround => _objectId == TutorialObjectId.ButtonStartGame ? 30 : 8;

    /// A word or a number hangs there.
    protected virtual float LightBelow => LightAround;

    protected virtual void OnButtonClick() => EndStep();

    /// Quick players are there before anybody points.
    protected virtual bool IsDone() => false;

    /// Nothing can be touched but that thing: it has to be in sight.
    protected virtual void Reveal(SceneObject target) { }

    protected override void OnUpdate()
    {
        if (!IsCurrent) return;
        if (!_isPressed && IsDone())
        {
            EndStep();
            return;
        }
        var target = _isPressed ? null : FindTarget();
        // Whoever points already goes on while coins and stars fly.
        if (target is null || IsCovered(target) || !IsSeen(target) || (!_isShown && PopupManager.Instance.GuiEffectManager.IsBusy))
        {
            Let(null);
            return;
        }
        Reveal(target);
        // Drawers and popups are still on their way.
        var place = target.RectTransform.WorldBox();
        _still = place == _place ? _still + 1 : 0;
        _place = place;
        if (_still < StillFrames) return;
        Let(target);
    }

    protected override void OnDisabled()
    {
        Let(null);
        base.OnDisabled();
    }

    private void Let(SceneObject? target)
    {
        var button = target?.GetInChildren<Button>();
        if (button != _button)
        {
            if (_button is not null) _button.Clicked -= OnButtonClick;
            if (button is not null) button.Clicked += OnButtonClick;
            _button = button;
            _isShown = false;
        }
        // What was asked for is seen by day.
        if (_isPressed) guide.GiveWay();
        else if (button is null) guide.Pause();
        else if (!_isShown || _still == StillFrames) guide.Point(target!.RectTransform, Speakers.Nana, TextKey, SpeaksAtFoot, LightAround, LightBelow);
        var wasShown = _isShown;
        _isShown = button is not null;
        if (wasShown != _isShown) MessageBus.Publish(new OnBackButtonFunctionChanged(!_isShown));
    }

    /// Pages and popups are invisible until they are painted, and cards until they spring up.
    private static bool IsSeen(SceneObject target)
    {
        if (target.RectTransform.WorldBox() is not { Width: > 0, Height: > 0 }) return false;
        for (var above = target; above is not null; above = above.Parent)
            if (above.Get<CanvasGroup>() is { Alpha: 0 }) return false;
        return true;
    }

    private static bool IsCovered(SceneObject target)
    {
        if (ScreenCover.Instance.currentPopupOnTop?.Owner is not { } popup) return false;
        for (var above = target; above is not null; above = above.Parent)
            if (above == popup) return false;
        return true;
    }
}

/// What the first victory brought is counted before anybody speaks.
public sealed class ClickToCardManagerTab : HightlightObjectStep
{
    protected override SceneObject? FindTarget() => EndBattleInfo.Last is { isWin: true, isIncreseTrophy: true } ? null : base.FindTarget();
    protected override bool IsDone() => TutorialObject.Find(TutorialObjectId.DeckUi) is not null;
    protected override void SendEventAtStepEnd() => Report(20);
}

/// The first card that has enough copies.
public sealed class PickCardToUpgrade : HightlightObjectStep
{
    private const float Patience = 4;

    private float _searched;

    /// How many copies there are says why she chose that card.
    protected override float LightBelow => 46;

    public override void BeginStep()
    {
        base.BeginStep();
        _searched = 0;
    }

    protected override bool IsDone() => TutorialObject.Find(TutorialObjectId.ButtonUpgradeCard) is not null;
    protected override void SendEventAtStepEnd() => Report(21);

    /// Quick players have scrolled on: it comes back to the middle, away from the lid and the drawers.
    protected override void Reveal(SceneObject target)
    {
        var height = RectTransform.ToLocal(new(target.RectTransform.WorldBox().Center, 0)).Y;
        if (Math.Abs(height) > RectTransform.Box.Height / 4 && target.GetInParents<ScrollView>() is { IsGliding: false } page) page.GlideTo(target.RectTransform, at: 0.5f);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Nothing to make stronger: home again.
        if (IsCurrent && FindTarget() is null && (_searched += Time.Delta) > Patience) TutorialViewController.Instance.StartStep(24);
    }

    protected override SceneObject? FindTarget() => (Find(TutorialObjectId.DeckUi) ?? Find(TutorialObjectId.CardMangerTroopCollection))?.Owner;

    private static BaseCardUi? Find(TutorialObjectId place) =>
        TutorialObject.Find(place)?.Owner.GetAllInChildren<BaseCardUi>().FirstOrDefault(card => GameSingleton.Instance.CardManager.GetHolding(card.CardId).CanGrow);
}

public sealed class UpgradeCardStep : HightlightObjectStep
{
    private const float TimeToCheer = 0.5f;

    protected override void SendEventAtStepEnd() => Report(22);

    protected override void OnButtonClick()
    {
        _isPressed = Lessons.IsFirstTimeOpenCardPack = true;
        Timers.AfterSeconds(TimeToCheer, EndStep).AddTo(_disposable);
    }
}

public sealed class ClickToCloseUpgradeCardPopup : HightlightObjectStep
{
    /// Nobody stands before the arms that she praises.
    protected override bool SpeaksAtFoot => true;

    protected override bool IsDone() => TutorialObject.Find(TutorialObjectId.ButtonCloseUpgradeCardPopup) is null;
    protected override void SendEventAtStepEnd() => Report(23);
}

public sealed class ClickToBattleTab : HightlightObjectStep
{
    protected override bool IsDone() => TutorialObject.Find(TutorialObjectId.ButtonStartGame) is not null;
    protected override void SendEventAtStepEnd() => Report(24);
}

/// The button itself leads into the battle.
public sealed class ClickToButtonStartBattle : HightlightObjectStep
{
    protected override void OnButtonClick()
    {
        Report(25);
        Finish();
    }
}

/// For whoever came home before his first battle.
public sealed class Step2 : HightlightObjectStep
{
    protected override void OnButtonClick()
    {
        if (Lessons.IsFirstSeries) Report(2);
        Finish();
    }
}
