/*
 * Plays the level-up of one card, whose present level is taken as the one just reached. Init
 * stores the card and queues the popup; when its turn comes, DoSomethingWhenOpenPopup reads the
 * numbers, sets up the old state and starts PlayUpgradeEffectSequence. That routine runs the
 * copies down, enlarges the card, draws the new mark and opens the drawers one by one.
 * StopUpgradeEffect can cut in on a tap and sets the end state directly. The popup's own tweens
 * are bound to it, so that KillMotion ends them together.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// A card has grown. It is measured at the door-post, as children are.
public sealed class UpgradeCardPopup : BasePopup
{
    /// How large the card is before and after, and where it stands.
    internal const float Before = 2.1f, After = 2.45f, Floor = 400;

    private const float Crouched = 0.96f, Stretched = 1.05f, MarkStep = 84, HeadRoom = 16;

    private static readonly string[] Room = ["Wallpaper_Night", "Bench", "DoorPost", "Book", "Flash", "NumberOpen"];

    // Pieces of the template
    public BaseCardUi card = null!;
    public CanvasGroup levelUpText = null!;
    public SceneObject book = null!, flash = null!, pencil = null!, chest = null!, onward = null!;
    public StageFigure figure = null!;
    public List<SceneObject> copies = [];
    public List<(SceneObject Line, Label Level)> marks = [];
    public List<UpgradeCardAttributeManager> attributes = [];

    /// <summary>
    /// _level is the level reached, _needed the copies that step took, and attributeCount the
    /// drawers in use. PrepareAttributes sets them before Rest reads them.
    /// </summary>
    private int cardId, _level, _needed, attributeCount;

    /// Then an arrow tells that a tap leads on.
    private bool IsOver
    {
        get;
        set => onward.SetActive(field = value);
    }

    private static CardManager Cards => GameSingleton.Instance.CardManager;
    private static SoundToolManager Sounds => GameSingleton.Instance.SoundToolManager;

    /// Whoever may grow soon is drawn, and the room, so that nothing is missing in the great moment.
    public static void Prepare(int cardId)
    {
        Resources.LoadInBackground<FigureSheet>(GamePictures.Stage(cardId));
        foreach (var piece in Room) Resources.LoadInBackground<Sprite>("GUI/Kit/" + piece);
    }

    public void Init(int cardId)
    {
        Init(BasePopupType.Queue);
        (this.cardId, IsOver) = (cardId, false);
        // The id must be stored by now, since DoSomethingWhenOpenPopup works from it.
        OpenPopup(bgCoverAlpha: 0);
    }

    /// Its turn may come later: it grows when it is seen.
    public override void DoSomethingWhenOpenPopup(bool isStack)
    {
        base.DoSomethingWhenOpenPopup(isStack);
        SetStrechRectTranform();
        // Rest needs the numbers read here, and the old state must stand before the routine starts
        // to change it.
        PrepareAttributes();
        Rest();
        OpenInTheDark();
        Run(PlayUpgradeEffectSequence());
    }

    /// The first tap shows how it ends, the second one leaves.
    public void OnClickPopupBackground()
    {
        if (IsOver) ClosePopup();
        else StopUpgradeEffect();
    }

    public override void OnBackPressed() => OnClickPopupBackground();

    public override void ClosePopup() => CloseInTheDark();

    private void PrepareAttributes()
    {
        // At least 2, so that the level before it is at least 1.
        _level = Math.Max(2, Cards.GetCardLevel(cardId));
        var row = Cards.GetCardConfigData(cardId)!;
        _needed = CardManager.GetCopiesNeeded(_level - 1, row.RARITY);
        var grown = CardNumbers.Grown(row, _level);
        // Numbers beyond the drawers at hand are left out.
        attributeCount = Math.Min(attributes.Count, grown.Count);
        UpgradeCardAttributeManager.Arrange(chest, attributes, attributeCount);
        for (var i = 0; i < attributeCount; i++) attributes[i].Init(grown[i].Icon, grown[i].Title, grown[i].Old, grown[i].New - grown[i].Old);
    }

    /// As it was before: the old level, and all copies together.
    private void Rest()
    {
        KillMotion();
        card.Show(cardId);
        // The call to card.Show has just put up the present holding, so the old level and the full
        // bar must be set after it.
        Show(_level - 1, _needed, 1);
        card.Transform.LocalScale = new(Before / After);
        Cheer(false);
        figure.Show(cardId, "Cheer");
        foreach (var thing in copies.Append(flash).Append(pencil).Append(chest)) thing.SetActive(false);
        foreach (var attribute in attributes) attribute.Owner.SetActive(false);
        // Nearly invisible, its cloth is cut already.
        levelUpText.Alpha = 0.01f;
        for (var i = 0; i < marks.Count; i++)
        {
            // The last one is still to be drawn.
            var (line, level) = marks[i];
            var isNew = i == marks.Count - 1;
            // With four marks, level 5 gives 2, 3, 4 and 5. Level 2 gives -1, 0, 1 and 2, and
            // those below 1 stay hidden.
            line.SetActive(!isNew && _level - marks.Count + 1 + i > 0);
            level.Text = $"{_level - marks.Count + 1 + i}";
            // The old level's mark lies at the old head, 869.6, with earlier ones 84 lower each;
            // the new one waits at 945.2.
            line.RectTransform.AnchoredPosition = line.RectTransform.AnchoredPosition with { Y = Head(isNew ? After : Before) - (isNew ? 0 : (marks.Count - 2 - i) * MarkStep) };
            line.Transform.LocalScale = Vector3.One;
        }
        book.RectTransform.AnchoredPosition = book.RectTransform.AnchoredPosition with { Y = Head(Before) + 23 };
        book.Transform.LocalAngles = default;
    }

    private IEnumerator PlayUpgradeEffectSequence()
    {
        yield return ScreenFade.UntilClear;
        Sounds.PlaySound(SoundId.UI_Card_Level_Up);
        Sounds.PlaySound(SoundId.UI_Upgrade_Card);
        yield return Wait.Seconds(0.2f);
        // The bar shrinks smoothly while the count is rounded: with 4 copies needed, a fill of 0.4
        // is 1.6 and shows 2.
        Tweens.Value(1f, 0, 0.7f, fill => Show(_level - 1, (int)MathF.Round(_needed * fill), fill)).Eased(Ease.Linear).For(this);
        card.Transform.ScaleTo(Before / After * Crouched, 0.7f).For(this);
        Sink(Before * Crouched, 0.7f);
        // Copies come from alternate sides, 0.14 seconds apart. With two of them the last lands
        // after 0.64 seconds, within the 0.7 waited below.
        for (var i = 0; i < copies.Count; i++) FlyIn(copies[i], i * 0.14f, i % 2 == 0 ? -1 : 1);
        yield return Wait.Seconds(0.7f);

        flash.SetActive(true);
        flash.Transform.LocalScale = new(0.4f);
        flash.Transform.ScaleTo(1, 0.4f).Eased(Ease.OutBack).For(this);
        Tweens.Value(1f, 0, 0.9f, alpha => flash.Get<CanvasGroup>()!.Alpha = alpha).Eased(Ease.InQuad).For(this);
        card.Transform.ScaleTo(Stretched, 0.3f).Eased(Ease.OutBack).For(this);
        // Without a Cheer clip the picture stays in its frame.
        Cheer(figure.Figure.Player.Has("Cheer"));
        ThrowBook();
        DrawMark();
        yield return Wait.Seconds(0.4f);

        card.Transform.ScaleTo(1, 0.2f).For(this);
        ShowGrown();
        card.tile!.Level.Transform.PunchScale(new(0, 0.5f, 0), 0.5f, 1).For(this);
        levelUpText.Alpha = 1;
        levelUpText.Transform.PunchScale(new(0, 0.3f, 0), 0.3f, 1).For(this);
        yield return Wait.Seconds(0.3f);
        CallAfter(0.9f, () => Cheer(false));

        chest.SetActive(attributeCount > 0);
        for (var i = 0; i < attributeCount; i++)
        {
            Run(PlayStatCounterSound());
            // Waiting for the inner routine opens the drawers in turn, while the sound started
            // above runs beside it.
            yield return Run(attributes[i].PlayUpgradeEffect());
        }
        IsOver = true;
    }

    private static IEnumerator PlayStatCounterSound()
    {
        for (var i = 0; i < 4; i++)
        {
            // The steps are 0, 1/12, 2/12 and 3/12, each a little above the last.
            Sounds.PlaySound(SoundId.UI_StatCounter)?.Raise(i / 12f);
            yield return Wait.Seconds(0.05f + Random.Shared.NextSingle() * 0.05f);
        }
    }

    public void StopUpgradeEffect()
    {
        // The routine is stopped before the tweens, so that no later step of it starts motion
        // again. As the tap may come at any stage, each piece is then set outright, whether or not
        // its step had begun.
        StopRoutines();
        KillMotion();
        IsOver = true;
        card.Transform.LocalScale = Vector3.One;
        ShowGrown();
        foreach (var thing in copies.Append(flash).Append(pencil)) thing.SetActive(false);
        Cheer(false);
        levelUpText.Alpha = 1;
        levelUpText.Transform.LocalScale = card.tile!.Level.Transform.LocalScale = Vector3.One;
        marks[^1].Line.SetActive(true);
        marks[^1].Line.Transform.LocalScale = Vector3.One;
        book.RectTransform.AnchoredPosition = book.RectTransform.AnchoredPosition with { Y = Head(After) + 23 };
        book.Transform.LocalAngles = default;
        chest.SetActive(attributeCount > 0);
        for (var i = 0; i < attributeCount; i++) attributes[i].StopUpgradeEffect();
    }

    private void Show(int level, int count, float fill)
    {
        card.tile!.Level.Show(level, Cards.IsHeroCard(cardId));
        card.tile.Copies.Show(count, _needed);
        // Set after Copies.Show, so that the bar follows the tweened fill and not the rounded
        // count.
        card.tile.Copies.Fill.FillAmount = fill;
        card.tile.Copies.HasArrow = false;
    }

    private void ShowGrown()
    {
        card.tile!.Copies.HasArrow = true;
        // This puts the real holding back on the tile, over the old level and falling count that
        // Show had set.
        card.RefreshUi();
    }

    /// For a moment the frame is too small for whoever is in it.
    private void Cheer(bool isOut)
    {
        figure.Owner.SetActive(isOut);
        card.tile!.Card.setCardAvatarBlock!.Owner.SetActive(!isOut);
    }

    /// <summary>
    /// The height of the card's head above the floor at 400: size 2.1 gives 869.6 and 2.45 gives
    /// 945.2. The book is placed 23 higher, half its own height of 46.
    /// </summary>
    private static float Head(float size) => 1280 - 880 + 216 * size + HeadRoom;

    private void Sink(float size, float seconds) => book.RectTransform.MoveAnchoredYTo(Head(size) + 23, seconds).For(this);

    /// It flies up, turns, and comes down on a taller head.
    private void ThrowBook()
    {
        // The 0.24 seconds up and 0.2 down add up to the 0.44 of the turn below.
        book.RectTransform.MoveAnchoredYTo(Head(After) + 190, 0.24f).Eased(Ease.OutQuad).For(this)
            .OnComplete(() => book.RectTransform.MoveAnchoredYTo(Head(After) + 23, 0.2f).Eased(Ease.InQuad).For(this));
        book.Transform.PunchAngles(new(0, 0, 19), 0.44f, 1).For(this);
    }

    private void DrawMark()
    {
        var line = marks[^1].Line;
        line.SetActive(true);
        pencil.SetActive(true);
        Tweens.Value(0f, 1, 0.36f, drawn =>
        {
            // The line starts at x 86, is 116 wide and has its pivot at the left end, so its
            // growing end and the pencil advance together.
            line.Transform.LocalScale = new(MathF.Max(0.01f, drawn), 1, 1);
            pencil.RectTransform.AnchoredPosition = new(86 + drawn * 116, Head(After) + 52);
        }).For(this).OnComplete(() => pencil.SetActive(false));
    }

    private void FlyIn(SceneObject copy, float delay, int side)
    {
        copy.SetActive(true);
        copy.RectTransform.AnchoredPosition = new(446 + side * 420, 560 + delay * 600);
        copy.Transform.LocalAngles = new(0, 0, side * 24);
        // An earlier flight may have left the copy shrunk to 0.4.
        copy.Transform.LocalScale = Vector3.One;
        copy.RectTransform.MoveAnchoredTo(new(446, 620), 0.5f).Eased(Ease.InQuad).Delayed(delay).For(this).OnComplete(() => copy.SetActive(false));
        copy.Transform.ScaleTo(0.4f, 0.5f).Eased(Ease.InQuad).Delayed(delay).For(this);
    }

    private void KillMotion() => Tweens.Kill(this);

    protected override void OnDisabled() => KillMotion();
}
