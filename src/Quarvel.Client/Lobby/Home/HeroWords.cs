/*
 * Chooses what the hero says to a newcomer and shows it in a bubble. Refresh asks Find for a text
 * key, drops it if it was the last one waved away, and touches the bubble only when the result
 * changes.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Tutorial;

namespace Quarvel.Client.Lobby;

/// What the hero has to say to somebody who is new here.
public sealed class HeroWords : Component
{
    private const string Again = "TUT_AGAIN", Ranked = "TUT_RANKED";
    private const int BearCarter = 1014, Settled = 150;
    private const float PopSeconds = 0.3f;

    public SpeechBubble bubble = null!;

    /// What the player has waved away.
    private static readonly PerRun<string?> Heard = new(() => null);

    private string? _said;

    internal void AnswerTouches()
    {
        Owner.TouchArea();
        Owner.Add<Button>().Clicked += () =>
        {
            // Remembered before Refresh, which then finds the same key and hides the bubble.
            // Refresh also clears _said, so the check after it has to read Heard.
            Heard.Value = _said;
            Refresh();
            if (Heard.Value == Ranked) MessageBus.Publish(new OpenTabInLobbyTrigger(LobbyTabCode.CardManagerTab));
        };
    }

    public void Refresh()
    {
        var words = Find();
        if (words == Heard.Value) words = null;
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
        if (!lessons.TutorialOver) return lessons.IsLastBattleLost ? Again : null;
        // The card must be held at level 1 or more and be missing from the current deck, so the
        // hint ends once it is put in.
        var hasBear = cards.GetHolding(BearCarter) is { Level: > 0 } && !cards.CurrentDeck.CardList.Contains(BearCarter);
        return hasBear && Player.Me.trophy < Settled ? Ranked : null;
    }
}
