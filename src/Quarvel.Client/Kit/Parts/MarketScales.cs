/*
 * Animates a pair of scales that shows whether a purse is enough for the goods. Make builds the
 * pieces once, and then Weigh starts the weighing or Present shows the goods alone. Both only set
 * a starting state: OnUpdate plays the weighing from _time, first the drop of the goods and then,
 * after Pay, a swing that dies down to _rest. Turn alone places beam and pans during a weighing,
 * so they stay joined.
 */
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// The market's scales: goods on one pan, the purse on the other. Level means that it is enough.
public sealed class MarketScales : Component
{
    public const float Height = Scales.PostHeight + 26;

    /// <summary>
    /// Lean and Landed are degrees: the goods' drop tips the beam to Landed, and it settles at Lean
    /// if the purse falls short. Swings counts half turns of the cosine.
    /// </summary>
    private const float AloneSize = 1.5f, Lean = 12, Landed = 17, PurseAfter = 0.2f, SwingSeconds = 0.6f, Swings = 3;

    private Transform _post = null!, _beam = null!;
    private Image _hub = null!;
    private SceneObject _purse = null!;
    private Image _money = null!;
    private readonly RectTransform[] _pans = new RectTransform[2];
    /// <summary>
    /// _time is the seconds since Weigh, and _rest the angle at which the beam ends: 0 for enough,
    /// Lean for too little.
    /// </summary>
    private float _time, _rest;
    private bool _isPaid;

    /// What is weighed: it stands on the middle of its lower edge.
    public SceneObject Goods { get; private set; } = null!;

    /// <summary>
    /// The top of the post, the centre of the beam and the hub share this point. It follows the
    /// width of the rectangle.
    /// </summary>
    private Vector2 Middle => new(RectTransform.SizeDelta.X / 2, Height - 30);

    internal MarketScales Make()
    {
        var post = Piece(Owner, "Post", Scales.PostWidth, Scales.PostHeight);
        post.AnchoredPosition = Middle;
        _post = post;
        for (var i = 0; i < 2; i++)
        {
            _pans[i] = Piece(Owner, "Pan", 2 * Scales.Pan + 8, Scales.PanHeight);
            var load = _pans[i].Owner.Part(i == 0 ? "Goods" : "Purse", Scales.Pan + 4, Scales.PanHeight - Scales.Hang + 4, 0, 0);
            if (i == 0) Goods = load;
            else _purse = load;
        }
        _money = _purse.Icon("GUI/Shop/Gold_0", 0, 74, 150);
        var beam = Piece(Owner, "Beam", 2 * Scales.Arm + 36, Scales.BeamHeight);
        // Piece hangs things by their upper edge, but the beam has to turn about its centre.
        beam.Pivot = new(0.5f);
        beam.AnchoredPosition = Middle;
        _beam = beam;
        _hub = Owner.Picture("Hub", "GUI/Scales/HubLevel", Middle.X, Middle.Y);
        return this;
    }

    /// The goods land first, and then what the player has.
    public void Weigh(bool isEnough, CurrencyType currency)
    {
        ShowScales(true);
        _money.Sprite = Resources.Load<Sprite>(currency == CurrencyType.Gold ? "GUI/Shop/Gold_0" : "GUI/Shop/GemPack2");
        (_time, _rest, _isPaid) = (0, isEnough ? 0 : Lean, false);
        _hub.Sprite = Resources.Load<Sprite>(isEnough ? "GUI/Scales/HubLevel" : "GUI/Scales/HubShort");
        // The hub's sprite already gives the result away, so it stays at size zero until Pay lets
        // it grow.
        _hub.Transform.LocalScale = Vector3.Zero;
        _purse.SetActive(false);
        GameSingleton.Instance.SoundToolManager.PlayEffect("card-drop");
        Turn(0);
    }

    /// What is given away isn't weighed: it stands there alone.
    public void Present()
    {
        ShowScales(false);
        // Beyond the end of the swing, so OnUpdate returns at once and doesn't move the pan or
        // call Pay.
        _time = float.MaxValue;
        // The pan hangs by its top and the load sits Hang - 4 below that, so the goods stand 44
        // above the lower edge, whatever Hang is.
        _pans[0].AnchoredPosition = new(Middle.X, Scales.Hang + 40);
        GameSingleton.Instance.SoundToolManager.PlayEffect("card-drop");
    }

    protected override void OnUpdate()
    {
        if (_time > PurseAfter + SwingSeconds) return;
        _time += Time.UnscaledDelta;
        if (_time < PurseAfter)
        {
            // A quarter of a sine: the beam starts fast and slows as it reaches Landed. Halfway,
            // at 0.1 seconds, it stands at about 12 degrees.
            Turn(Landed * MathF.Sin(_time / PurseAfter * MathF.PI / 2));
            return;
        }
        // The flag lets the purse land once in a weighing, though this is reached on each frame of
        // the swing.
        if (!_isPaid) Pay();
        var left = Math.Max(0, 1 - (_time - PurseAfter) / SwingSeconds);
        // At the start left is 1 and the angle is Landed, so the swing joins the drop without a
        // jump. At the end left is 0, held there by Math.Max on a late frame, and the beam stops
        // exactly at _rest.
        Turn(_rest + (Landed - _rest) * left * left * MathF.Cos((1 - left) * Swings * MathF.PI));
    }

    private void ShowScales(bool isShown)
    {
        foreach (var part in new[] { _post, _beam, _hub.Transform, _pans[1] }) part.Owner.SetActive(isShown);
        // The goods are a child of this pan, so it is made transparent; switching it off would
        // hide them too.
        _pans[0].Owner.Get<Image>()!.Alpha = isShown ? 1 : 0;
        Goods.Transform.LocalScale = new(isShown ? 1 : AloneSize);
    }

    private void Pay()
    {
        _isPaid = true;
        _purse.SetActive(true);
        _purse.Transform.PunchScale(new(0.1f, -0.12f, 0), 0.3f, 1).For(this);
        // Appears halfway through the swing, 0.3 seconds after the purse has landed.
        _hub.Transform.ScaleTo(1, 0.25f).Eased(Ease.OutBack).Delayed(SwingSeconds / 2).For(this);
        var sounds = GameSingleton.Instance.SoundToolManager;
        if (_rest == 0) sounds.PlaySound(SoundId.UI_CoinFlying);
        else sounds.PlayEffect("not-allowed");
    }

    /// Degrees by which the goods are the heavier.
    private void Turn(float degrees)
    {
        _beam.LocalAngles = new(0, 0, degrees);
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        // The ends of the beam are worked out here because the pans aren't its children: they
        // follow the ends but stay upright. With positive degrees the goods' end sinks by Arm
        // times the sine, and the purse's rises as much.
        _pans[0].AnchoredPosition = Middle - Scales.Arm * new Vector2(cos, sin);
        _pans[1].AnchoredPosition = Middle + Scales.Arm * new Vector2(cos, sin);
    }

    private static RectTransform Piece(SceneObject parent, string name, float width, float height)
    {
        var place = parent.Picture(name, "GUI/Scales/" + name, 0, 0, new(width, height)).RectTransform;
        // With the pivot at the top, a position is the point from which the piece hangs.
        place.Pivot = new(0.5f, 1);
        return place;
    }
}

public static class MarketParts
{
    public static MarketScales Scales(this SceneObject parent, float x, float y, float width) => parent.Part("Scales", x, y, width, MarketScales.Height).Add<MarketScales>().Make();
}
