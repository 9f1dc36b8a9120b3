/*
 * Lays out and places a popup slip with a name, a description and a chest of numbers beside the
 * thing that was tapped. The subclasses fill in texts and numbers in their Init and then call
 * ShowAt, which measures both to find the height. So ShowAt must come last. Build is shared by the
 * templates of both subclasses and makes the paper with its tip, text lines and chest. OnUpdate
 * closes the slip on a release of the pointer.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// A slip of paper with numbers. Its tip points at what was tapped; the next tap anywhere takes it away.
public abstract class NumberSlip : AnimatedPopup
{
    private const float Width = 660, Margin = 28, LeastWords = 74, UnfoldSeconds = 0.12f, Room = 24, TipReach = 44, CanvasUnits = 100;

    protected Label cardName = null!, cardDescription = null!;
    protected CardStatsDetail cardStatsDetail = null!;

    private RectTransform indicator = null!;

    /// At once, whatever of it is painted: its words are what was asked for.
    public override void PlayEffectPopIn()
    {
        Transform.LocalScale = new(0.2f);
        Transform.ScaleTo(1, UnfoldSeconds).Eased(Ease.OutBack).For(this).InRealTime();
    }

    /// `position`: Of what was tapped, in the world.
    protected void ShowAt(Vector3 position, float thing)
    {
        Init(BasePopupType.Overlay);
        // The text is measured at the width its margins leave, 660 - 56 = 604, and gets at least
        // 74 even if it is short or empty. Its top stays 62 below the paper's edge; only the
        // bottom moves.
        var words = Math.Max(LeastWords, cardDescription.Measure(Width - 2 * Margin).Y);
        cardDescription.RectTransform.OffsetMin = cardDescription.RectTransform.OffsetMin with { Y = -62 - words };
        var height = 74 + words + cardStatsDetail.Height + 22;
        // From world units to those of the canvas, whose zero is the middle of the screen.
        var point = position * CanvasUnits;
        // What lies in the lower half gets the slip above it, anything else below, so the slip
        // opens towards the side with more room.
        var isAbove = point.Y < 0;
        // The slip's middle, clear of the thing and the tip. For a point at -300, a thing of 80
        // and a height of 302 it is -300 + 80 + 44 + 151 = -25.
        var y = point.Y + (isAbove ? 1 : -1) * (thing + TipReach + height / 2);
        // How far the slip's middle may stray from the screen's middle with 24 still free at the
        // edge. It must not be negative, since Math.Clamp throws if its lower bound exceeds the
        // upper.
        var half = GameScreen.GetScreenSize().Y / 2 - Room - height / 2;
        RectTransform.Sized(Width, height);
        cardStatsDetail.RectTransform.AnchoredPosition = new(0, -68 - words);
        // The tip sits on the edge that faces the thing: the lower one if the slip is above it,
        // else the upper one.
        indicator.AnchorMin = indicator.AnchorMax = new(0.5f, isAbove ? 0 : 1);
        // The slip is centred sideways, so only the tip follows the thing, and it stops 50 short
        // of either end, at -280 and 280.
        indicator.AnchoredPosition = new(Math.Clamp(point.X, -Width / 2 + 50, Width / 2 - 50), 0);
        OpenPopup(bgCoverAlpha: 120);
        // Opening put it in the middle.
        RectTransform.AnchoredPosition = new(0, Math.Clamp(y, -half, half));
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Releases during the first 0.12 seconds don't count, so a finger lifted while the slip
        // still unfolds doesn't close it.
        if (IsOpen && !IsClosing && Pointer.WasReleased && durationTracking > UnfoldSeconds) ClosePopup();
    }

    protected static SceneObject Build<T>() where T : NumberSlip, new()
    {
        var paper = SceneObject.Rect(typeof(T).Name);
        paper.RectTransform.Sized(Width, 400);
        var slip = paper.Add<T>();
        var tip = paper.Piece("Tip", "Tooltip", 0, 0, 46, 46);
        (tip.BlocksTouches, slip.indicator) = (false, tip.Owner.Parent!.RectTransform);
        // A square stood on its corner. Its middle lies on the paper's edge, so the outer half
        // makes the tip.
        slip.indicator.LocalAngles = new(0, 0, 45);
        paper.Face("Tooltip").BlocksTouches = false;
        slip.cardName = Line(paper, "Name", 10, 52, Letters.OnSign with { Size = 36, Align = TextAlign.Left });
        slip.cardDescription = Line(paper, "Words", 62, LeastWords, Letters.OnPaper with { Size = 26, Align = TextAlign.Left });
        slip.cardStatsDetail = CardStatsDetail.Build(paper, Width - 44);
        return paper;
    }

    private static Label Line(SceneObject paper, string name, float top, float height, TextStyle style)
    {
        // Hangs from the paper's upper edge and stretches with its width. A top of 62 and a height
        // of 74 give a strip from -62 to -136, which ShowAt later lengthens downwards.
        var text = paper.With(SceneObject.Rect(name));
        (text.RectTransform.AnchorMin, text.RectTransform.AnchorMax) = (new(0, 1), Vector2.One);
        (text.RectTransform.OffsetMin, text.RectTransform.OffsetMax) = (new(Margin, -top - height), new(-Margin, -top));
        var label = text.Add<Label>();
        (label.Style, label.Color) = (style, Letters.Ink);
        return label;
    }
}

/// What one skill of a hero does.
[Template("Prefabs/Popups/SkillInforPopup")]
public sealed class SkillInforPopup : NumberSlip
{
    public void Init(int skillIndex, int heroID, Vector3 position)
    {
        var skill = CardManager.GetSkill(heroID, skillIndex);
        cardName.Text = Ui.Local($"SKILL_NAME_{skill}");
        cardDescription.Text = Ui.Local($"SKILL_DESC_{skill}");
        cardStatsDetail.InitSkillStats(heroID, skillIndex);
        ShowAt(position, 80);
    }

    private static SceneObject Build() => Build<SkillInforPopup>();
}

/// Somebody who comes along with a card.
[Template("Prefabs/Popups/AdditionCardInforPopup")]
public sealed class AdditionCardInforPopup : NumberSlip
{
    public void Init(CardConfigData cardConfigData, CardStats cardStatData, bool isSummonType, Vector3 position)
    {
        (cardName.Text, cardDescription.Text) = (cardConfigData.Title, CardWords.About(cardConfigData));
        cardStatsDetail.InitTroop(cardConfigData, cardStatData, isSummonType);
        ShowAt(position, 20);
    }

    private static SceneObject Build() => Build<AdditionCardInforPopup>();
}
