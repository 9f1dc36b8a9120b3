/*
 * Shows one tag for each deck and keeps the tag of the current deck pulled out. A tap runs from
 * the toggle to ChangeDeck and on to the CardManager; the tags move only when ChangeDeckEvent
 * comes back, so a change made elsewhere moves them as well. Positions in listIndicator are deck
 * ids, so tags must be added in that order.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// The luggage tags of the decks; the one in use is pulled out.
public sealed class DeckSelectionIndicator : Component
{
    private const float Rest = 664, Pull = 20, SlideSeconds = 0.12f;

    private readonly List<Toggle> listIndicator = [];
    private IDisposable? _changes;

    private static CardManager Cards => GameSingleton.Instance.CardManager;

    /// <summary>
    /// Should the toggle report this after all, ChangeDeck turns back, since the index already is
    /// that of the current deck.
    /// </summary>
    public void RefreshIndicator() => listIndicator[Cards.GetCurrentDeckId()].SetQuietly(true);

    /// Toggles tell when they go off, too; only the way to another deck counts.
    public void ChangeDeck(int index)
    {
        if (!listIndicator[index].IsOn || index == Cards.GetCurrentDeckId()) return;
        GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_Click_Tab);
        Cards.ChangeCardDeck(index);
    }

    protected override void OnEnabled()
    {
        _changes = MessageBus.Subscribe<ChangeDeckEvent>(_ => Slide(SlideSeconds));
        // Events go unheard while this is disabled, so the tags are put right at once, without a
        // slide.
        Slide(0);
    }

    protected override void OnDisabled() => _changes?.Dispose();

    private void Slide(float seconds)
    {
        // Comes first, because the loop reads from IsOn which tag to pull out.
        RefreshIndicator();
        for (var i = 0; i < listIndicator.Count; i++)
        {
            var tag = listIndicator[i].RectTransform;
            // The chosen tag moves left, to 664 - 20 = 644.
            var x = listIndicator[i].IsOn ? Rest - Pull : Rest;
            // An unfinished slide would pull against the new one or undo the direct placing.
            Tweens.Kill(tag);
            if (seconds > 0) tag.MoveAnchoredXTo(x, seconds).Eased(Ease.OutBack);
            else tag.AnchoredPosition = tag.AnchoredPosition with { X = x };
        }
    }

    internal static void Build(SceneObject row)
    {
        var place = row.With(SceneObject.Rect("Decks"));
        place.RectTransform.Stretch();
        var (indicator, group) = (place.Add<DeckSelectionIndicator>(), place.Add<ToggleGroup>());
        for (var i = 0; i < CardManager.TotalDeck; i++)
        {
            // Each handler needs its own copy. A captured `i` would be shared and stand at
            // TotalDeck for every tag once the loop is over.
            var deck = i;
            var tag = place.Part($"Deck{i + 1}", Rest, 524 - i * 92, 88, 80);
            var back = tag.Face("Luggage");
            var front = tag.Part("Chosen", 56, 40, 112, 80).Face("LuggageChosen");
            front.BlocksTouches = false;
            tag.Text("Number", 52, 42, 50, 60, Letters.OnSign with { Size = 42 }, Letters.Ink).Text = $"{i + 1}";
            var toggle = tag.Add<Toggle>();
            (toggle.Picture, toggle.Mark, toggle.Group) = (back, front, group);
            toggle.Changed += _ => indicator.ChangeDeck(deck);
            indicator.listIndicator.Add(toggle);
        }
    }
}
