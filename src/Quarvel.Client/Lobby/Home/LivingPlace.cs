/*
 * Brings the scenery behind the hero to life: turning wheels, a rocking boat, pennants, and smoke
 * from the chimneys. Show clears the old arena, builds the new one's things on a stage and starts
 * loading two pictures; OnUpdate then moves whatever the arena has, by one running clock. Rise
 * lets the set grow up over an empty landscape and hides both again at the end. Smoke moves its
 * own puffs and needs nothing from LivingPlace but a position.
 */
using System.Numerics;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// What moves behind the hero. It lies exactly over the place's picture, in which these things are missing.
public sealed class LivingPlace : Component
{
    private const int Harbour = 3, Mill = 2, Fair = 7;
    private const float WheelSeconds = 40, SailSeconds = 14, Tilt = 0.966f, RiseSeconds = 0.35f;

    /// Chimneys that smoke, counted from the middle of the hero's square.
    private static readonly Dictionary<int, Vector2[]> Chimneys = new()
    {
        [1] = [new(-132, 376), new(224, 382)], [2] = [new(-178, 306)], [3] = [new(-199, 316)], [5] = [new(34, 486), new(-172, 329), new(252, 335)], [6] = [new(250, 290), new(-206, 243)],
    };

    /// The masts of the fair's tents.
    private static readonly Vector2[] Masts = [new(-196, 282), new(204, 286)];

    /// <summary>
    /// The place in the list is the place on the wheel, from which OnUpdate reckons the angle.
    /// </summary>
    private readonly List<(RectTransform Cabin, RectTransform Glow)> _cabins = [];
    private readonly List<Transform> _pennants = [];
    private Loading<Sprite>? _land, _standing;
    private SceneObject _stage = null!;
    private Image _empty = null!, _set = null!;
    /// <summary>
    /// Below zero until the first Show, and until then there is no stage for OnDisabled to reset.
    /// </summary>
    private int _arena = -1;
    private Transform? _turning;
    private RectTransform? _boat;
    private float _time;

    public void Show(int arena)
    {
        if (_arena == arena) return;
        _arena = arena;
        // Copied first, because destroying children changes the collection being walked.
        foreach (var old in Owner.Children.ToArray()) old.Destroy();
        _cabins.Clear();
        _pennants.Clear();
        (_land, _standing) = (Resources.LoadInBackground<Sprite>("GUI/LobbyBackground/Empty" + arena), Resources.LoadInBackground<Sprite>("GUI/Sights/set_" + arena));
        // Must come before the things below, which are all hung on the stage it creates.
        BuildRise();
        (_turning, _boat) = (null, null);
        switch (arena)
        {
            case Fair: BuildWheel(); break;
            case Mill: _turning = Flat(Thing("sails_2", 12, 346)); break;
            case Harbour: _boat = Thing("boat_3", 0, 176).RectTransform; break;
        }
        foreach (var chimney in Chimneys.GetValueOrDefault(arena, [])) _stage.Part("Smoke", chimney.X, chimney.Y, 0, 0).Add<Smoke>();
        // Puts cabins and wheels where they belong at once; otherwise the cabins would lie in a
        // heap at 0, 0 until the next update.
        OnUpdate();
    }

    /// What belongs to the place comes up from behind the hills. Before it is painted, it simply stands there.
    public void Rise()
    {
        // Also returns before the first Show, when both are still null, so the stage below is sure
        // to exist.
        if (_land is not { IsDone: true } || _standing is not { IsDone: true }) return;
        ShowRising(true);
        _stage.Transform.LocalScale = new(1, 0.1f, 1);
        _stage.Transform.ScaleYTo(1, RiseSeconds).Eased(Ease.OutBack).For(this).OnComplete(() => ShowRising(false));
    }

    protected override void OnDisabled()
    {
        Tweens.Kill(this);
        if (_arena < 0) return;
        // Does for a rise cut short what its OnComplete would have done.
        _stage.Transform.LocalScale = Vector3.One;
        ShowRising(false);
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        for (var i = 0; i < _pennants.Count; i++) _pennants[i].LocalScale = new(0.86f + 0.14f * MathF.Sin(_time * 5 + i * 2), 1 + 0.1f * MathF.Sin(_time * 7 + i), 1);
        // A full turn takes 40 seconds for the fair's wheel, so after 10 it stands at -90. The
        // cabins use the same 40 and keep up with the spokes.
        if (_turning is not null) _turning.Angle = -360 * _time / (_arena == Fair ? WheelSeconds : SailSeconds);
        if (_boat is not null)
        {
            _boat.Angle = 1.8f * MathF.Sin(_time * 1.7f);
            _boat.AnchoredPosition = new(0, 176 + 4 * MathF.Sin(_time * 1.3f));
        }
        for (var i = 0; i < _cabins.Count; i++)
        {
            // The share of a turn: cabin 2 of 8 starts at a quarter, where sin is 1 and cos 0,
            // which is the right side of the wheel.
            var (sin, cos) = MathF.SinCos(MathF.Tau * ((float)i / _cabins.Count + _time / WheelSeconds));
            var (cabin, glow) = _cabins[i];
            // Runs 178 to either side, but only from about 212 to 556 in height, 172 around the
            // middle, because Tilt flattens the path as it does the spokes.
            cabin.AnchoredPosition = new(178 * sin, 166 + (61 + 48 * cos) * 3.7f * Tilt);
            cabin.Angle = 3 * MathF.Sin(_time * 1.4f + i);
            glow.AnchoredPosition = cabin.AnchoredPosition - new Vector2(0, 8);
        }
    }

    /// While it rises, an empty square lies over the picture of the whole.
    private void BuildRise()
    {
        // The offset cancels the -4, -198 at which BattleTabTemplate sets this place, so the
        // picture is centred on the page.
        _empty = Owner.Picture("Empty", "GUI/LobbyBackground/Empty" + _arena, 4, 198);
        _stage = Owner.Part("Stage", 0, 0, 0, 0);
        _set = _stage.Picture("Set", "GUI/Sights/set_" + _arena, 0, 0);
        _set.RectTransform.Pivot = new(0.5f, 68 / 640f);
        _empty.IsOpaque = true;
        ShowRising(false);
    }

    private void ShowRising(bool rises)
    {
        _empty.Owner.SetActive(rises);
        _set.Owner.SetActive(rises);
    }

    private void BuildWheel()
    {
        for (var i = 0; i < 8; i++)
        {
            var cabin = Thing("cabin_" + i, 0, 0).RectTransform;
            var glow = _stage.Picture("Glow", "GUI/Kit/Glow", 0, 0, new(170, 170));
            glow.Color = Color.Hex("#FFC65A").Faded(0.6f);
            _cabins.Add((cabin, glow.RectTransform));
        }
        _turning = Flat(Thing("spokes_7", 0, 387));
        Thing("front_7", 0, 252);
        foreach (var mast in Masts)
        {
            var pennant = Thing("pennant_7", mast.X, mast.Y).RectTransform;
            // Scaling works from the pivot, so the flutter in OnUpdate spreads evenly from the
            // pennant's middle.
            pennant.Pivot = new(0.5f, 0.5f);
            _pennants.Add(pennant);
        }
    }

    private SceneObject Thing(string picture, float x, float y) => _stage.Picture(picture, "GUI/Sights/" + picture, x, y).Owner;

    /// Seen a little from above, a wheel is not quite round.
    private Transform Flat(SceneObject wheel)
    {
        // The squash lies on a frame around the wheel. On the wheel itself it would turn along,
        // and the flat side would wander round. The frame takes over the wheel's position, which
        // is then set to zero within it.
        var frame = _stage.Part("Frame", wheel.RectTransform.AnchoredPosition.X, wheel.RectTransform.AnchoredPosition.Y, 0, 0);
        frame.Transform.LocalScale = new(1, Tilt, 1);
        wheel.SetParent(frame, keepWorldPlace: false);
        wheel.RectTransform.AnchoredPosition = default;
        return wheel.Transform;
    }
}

/// Somebody is cooking.
public sealed class Smoke : Component
{
    private const int Puffs = 5;
    private const float Seconds = 5, Rise = 120;

    private readonly Image[] _puffs = new Image[Puffs];

    protected override void OnCreated()
    {
        for (var i = 0; i < Puffs; i++) _puffs[i] = Owner.Picture("Puff", "GUI/Home/Puff", 0, 0);
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < Puffs; i++)
        {
            // Runs from 0 to 1 in five seconds. The puffs are a fifth apart, so one starts each
            // second.
            var age = (float)((Time.Now / Seconds + (double)i / Puffs) % 1);
            _puffs[i].RectTransform.AnchoredPosition = new(26 * age * age + 5 * MathF.Sin(age * 9 + i), Rise * age);
            _puffs[i].Transform.LocalScale = new(0.55f + 1.3f * age);
            // Fades in over the first eighth of the way and is gone at the top, so the jump back
            // to the chimney isn't seen. At an age of 0.5 it is half clear.
            _puffs[i].Alpha = Math.Min(1, age * 8) * (1 - age);
        }
    }
}
