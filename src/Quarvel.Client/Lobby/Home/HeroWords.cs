using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Tutorial;

namespace Quarvel.Client.Lobby;

/// What the hero has to say to somebody who is new here.
public sealed class HeroWords : Component
{
    private const int BearCarter = 1014, Settled = 150;
    private const float PopSeconds = 0.3f;

    public SpeechBubble bubble = null!;

    private string? _said;

    public void Refresh()
    {
        var words = Find();
        if (words == _said) return;
        _said = words;
        Owner.SetActive(words is not null);
        if (words is null) return;
        bubble.Text.Set(Ui.Local(words));
        Transform.LocalScale = default;
        Transform.ScaleTo(1, PopSeconds).Eased(Ease.OutBack).Named(this);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private static string? Find()
    {
        var (lessons, cards) = (GameSingleton.Instance.TutorialManager, GameSingleton.Instance.CardManager);
        if (TutorialViewController.IsSkipTut()) return null;
        if (!lessons.TutorialOver) return lessons.IsLastBattleLost ? "TUT_AGAIN" : null;
        var hasBear = cards.GetHolding(BearCarter) is { Level: > 0 } && !cards.CurrentDeck.CardList.Contains(BearCarter);
        return hasBear && Player.Me.trophy < Settled ? "TUT_RANKED" : null;
    }
}
