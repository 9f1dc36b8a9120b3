using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// Whoever missed the lesson reads beside the sign what it is for, once. Nothing waits for him.
public sealed class HomeHint : Component
{
    private const float Width = 336, Height = 104, Tip = 22, Chance = 5, ReadingSeconds = 7, PopSeconds = 0.3f;

    private RetreatButtonController _sign = null!;
    private SpeechBubble? _bubble;
    private float _passed;

    private static TutorialManager Lessons => GameSingleton.Instance.TutorialManager;

    protected override void OnStart() => _sign = Owner.Get<RetreatButtonController>()!;

    protected override void OnUpdate()
    {
        if (_bubble is null)
        {
            if (Lessons.IsHomeTaught || Lessons.IsGuided || Contexts.sharedInstance.game is not { hasGameState: true, gameState.value: GameState.Playing }) return;
            // Somebody is on his way, or the player tries for himself.
            _passed = _sign.IsAbleToRetreat() ? _passed + Time.Delta : 0;
            if (_passed > Chance || !_sign.IsReadyToRetreat()) Say();
            return;
        }
        _passed += Time.Delta;
        if (_passed < ReadingSeconds) return;
        _bubble.Transform.ScaleTo(0, PopSeconds).Eased(Ease.InBack).OnComplete(_bubble.Owner.Destroy);
        Enabled = false;
    }

    private void Say()
    {
        _passed = 0;
        Lessons.IsHomeTaught = true;
        Lessons.SaveProgress();
        _bubble = Owner.Bubble("Hint", -Width / 2 - Tip, RectTransform.SizeDelta.Y / 2, Width, Height, new(Width + Tip, Height / 2), 25);
        _bubble.Text.Set(Ui.Local("TUT_CALL_HOME"));
        _bubble.Transform.LocalScale = default;
        _bubble.Transform.ScaleTo(1, PopSeconds).Eased(Ease.OutBack);
    }
}
