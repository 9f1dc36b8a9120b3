/*
 * Shows a card on two seesaws, one against the cards it beats and one against those that beat it.
 * Build makes the board and both seesaws once; Init opens the popup and has each seesaw weigh its
 * list. Weigh places the faces, hands flags to the losing side and tips the plank. The sign passed
 * as `wins` decides both the flags and the direction of the tilt.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// Who beats whom, weighed on two seesaws. A touch anywhere ends it.
[Template("Prefabs/Popups/CounterPopup")]
public sealed class CounterPopup : AnimatedPopup
{
    private const float Width = 648, Height = 780;

    private Seesaw _beats = null!, _loses = null!;

    public void Init(int cardId, Vector3 position)
    {
        Init(BasePopupType.Overlay);
        OpenPopup();
        var config = GameSingleton.Instance.GameConfigManager;
        _beats.Weigh(cardId, config.GetCardIdsCounterByCardId(cardId), 1);
        _loses.Weigh(cardId, config.GetCardIdsCounterThisCardId(cardId), -1);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Once closing has begun, further presses are ignored, so ClosePopup isn't called again
        // from here.
        if (!IsClosing && Pointer.WasPressed) ClosePopup();
    }

    private static SceneObject Build()
    {
        var board = SceneObject.Rect("CounterPopup");
        board.RectTransform.Sized(Width, Height);
        var popup = board.Add<CounterPopup>();
        board.Face("Panel");
        popup._beats = Seesaw.Build(board, "TITLE_STRONG_AGAINST", "Green", 496, 226);
        popup._loses = Seesaw.Build(board, "TITLE_WEAK_AGAINST", "Red", 104, 286);
        return board;
    }
}

/// The heavier side wins, the other one waves a white handkerchief.
internal sealed class Seesaw : Component
{
    /// <summary>
    /// As many opponents as the plank has room for; Weigh leaves out those further down the list.
    /// </summary>
    private const int Most = 3;
    private const float Tilt = 11, TipSeconds = 0.25f, Middle = 324;

    private SceneObject _plank = null!, _ownFlag = null!, _title = null!;
    private TroopSquareIcon _self = null!;
    private readonly List<(TroopSquareIcon Face, SceneObject Flag)> _others = [];

    public static Seesaw Build(SceneObject board, string title, string tone, float y, float titleAbove)
    {
        var place = board.Part("Seesaw", Middle, y, 10, 10);
        var seesaw = place.Add<Seesaw>();
        // Foot and plank are centred at x 5 because the place that holds them is 10 wide.
        place.Piece("Foot", "Wedge", 5, -4, 92, 66).BlocksTouches = false;
        var plank = seesaw._plank = place.Piece("Plank", "Plank", 5, 27, 572, 20).Owner.Parent!;
        seesaw._self = TroopSquareIcon.Build(plank, "Self", 70, 86, 128);
        seesaw._ownFlag = Flag(plank, 116, 152);
        // All faces and flags are made up front and hidden when not needed, so Weigh only has to
        // move and show them.
        for (var i = 0; i < Most; i++) seesaw._others.Add((TroopSquareIcon.Build(plank, "Other", 0, 82, 112), Flag(plank, 0, 146)));
        place.Ribbon(340, tone).uiTextMesh!.Says(title);
        seesaw._title = place.Find("Ribbon")!;
        seesaw._title.RectTransform.AnchoredPosition = new(-Middle - 18, titleAbove);
        return seesaw;
    }

    /// `wins`: 1 if the card is the heavier one, -1 if the others are.
    public void Weigh(int card, IReadOnlyList<int> others, int wins)
    {
        _self.Show(card);
        var count = Math.Min(Most, others.Count);
        // Three faces move closer and shrink: a step of 112 with a scale of 104 / 112 leaves 8
        // between them. One or two are enlarged to 120 and stand 132 apart, which leaves 12.
        var step = count == Most ? 112 : 132;
        for (var i = 0; i < Most; i++)
        {
            var (face, flag) = _others[i];
            face.Owner.SetActive(i < count);
            flag.SetActive(i < count && wins > 0);
            if (i >= count) continue;
            // Counted back from the right end, so the last face always stands at 506. Three stand
            // at 282, 394 and 506, two at 374 and 506.
            var x = 506 - (count - 1 - i) * step;
            face.RectTransform.AnchoredPosition = new(x, 82);
            face.Transform.LocalScale = new(count == Most ? 104f / 112 : 120f / 112);
            flag.RectTransform.AnchoredPosition = new(x + 42, 146);
            face.Show(others[i]);
        }
        // The card's own flag waves only if there is somebody to lose to. With an empty list
        // nobody waves, the title fades to half and the plank stays level.
        _ownFlag.SetActive(count > 0 && wins < 0);
        _title.GetOrAdd<CanvasGroup>().Alpha = count > 0 ? 1 : 0.5f;
        // A running tilt has to end first, or it would go on turning the plank after it is set
        // level. From level, `wins` 1 sinks the card's end at the left and -1 sinks the others'
        // end at the right.
        Tweens.Kill(_plank);
        _plank.Transform.LocalAngles = default;
        if (count > 0) _plank.Transform.RotateTo(new(0, 0, Tilt * wins), TipSeconds).Eased(Ease.OutBack).Delayed(0.15f).For(_plank);
    }

    private static SceneObject Flag(SceneObject plank, float x, float y)
    {
        var flag = plank.Icon("Retreat", x, y, 56).Owner;
        flag.Add<TweenPlayer>().Make = cloth => cloth.Transform.RotateTo(new(0, 0, 14), 0.3f).Eased(Ease.InOutSine).Looped(backAndForth: true);
        return flag;
    }
}
