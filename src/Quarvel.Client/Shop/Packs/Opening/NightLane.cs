using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Rarity = Quarvel.Simulation.Rarity;

namespace Quarvel.Client.Shop;

/// The lane between the towns at night, where packs are opened. Good cards wake the neighbours.
public sealed class NightLane : Component
{
    /// Where good cards stop, counted from above.
    public const float Stage = 450;

    private const float CheerStep = 0.19f;

    private readonly List<Image> _windows = [], _lines = [];
    private Image _moon = null!, _ropes = null!, _rays = null!, _glow = null!;
    private int _awake, _cheer;
    private float _cheerTime, _cheerLeft;

    /// What hangs on the lines lies in here.
    public SceneObject Wash { get; private set; } = null!;

    /// From above to the place on the canvas.
    public static float Y(float fromAbove) => 1280 - fromAbove;

    internal NightLane Make()
    {
        _moon = Owner.Picture("Moon", "GUI/Alley/Moon_Asleep", 430, Y(250));
        _glow = Owner.Picture("Glow", "GUI/Kit/Glow", 360, Y(Alley.Ground - 130), new(900, 1000));
        _rays = Owner.Picture("Rays", "GUI/Alley/Rays", 360, Y(Alley.Ground - 130), new(1900, 1900));
        for (var i = 0; i < Alley.Windows.Count; i++) _windows.Add(Owner.Picture("Window", $"GUI/Alley/Window_{i}_0", Alley.Windows[i].X, Y(Alley.Windows[i].Y)));
        _ropes = Owner.Picture("Ropes", "GUI/Alley/Ropes", 360, Y((Alley.Ground - 150 + Alley.Lines[0]) / 2));
        _ropes.Fill = Fill.FromBottom;
        Wash = Owner.Part("Wash", 360, 640, 720, 1280);
        foreach (var line in Alley.Lines) _lines.Add(Wash.Picture("Line", "GUI/Alley/Line", 360, Y(line + 6)));
        return this;
    }

    /// For screens that may lead here: nobody steps out into the dark.
    public static void Expect(CardPackType pack)
    {
        Resources.LoadInBackground<Sprite>("GUI/LobbyBackground/Alley");
        foreach (var figure in new[] { GamePictures.Pack(pack), GamePictures.Surprise(pack) }) Resources.LoadInBackground<FigureSheet>(figure);
    }

    /// What is seen only for a moment must be there in time.
    public static void Paint(IEnumerable<string> pictures)
    {
        foreach (var picture in pictures) Resources.LoadInBackground<Sprite>(picture);
    }

    /// Everybody sleeps.
    public void Sleep()
    {
        Tweens.Kill(this);
        (_awake, _cheerLeft) = (0, 0);
        foreach (var thing in _windows.Concat(_lines).Append(_ropes)) thing.Owner.SetActive(false);
        _moon.Sprite = Resources.Load<Sprite>("GUI/Alley/Moon_Asleep");
        _moon.RectTransform.AnchoredPosition = new(430, Y(250));
        _moon.Alpha = 1;
        FadeWash(1, 0);
        _rays.Alpha = _glow.Alpha = 0;
        Paint([.. ((string[])["Rays", "Ropes", "Line", "Peg", "Patch", "Moon_Awake", "Paper_Gold"]).Select(piece => "GUI/Alley/" + piece), "GUI/Kit/Glow", .. Alley.Windows.Select((_, i) => $"GUI/Alley/Window_{i}_0")]);
    }

    /// That many windows are lit from now on.
    public void Wake(int windows)
    {
        for (var i = _awake; i < Math.Min(windows, _windows.Count); i++)
        {
            var window = _windows[i];
            window.Sprite = Resources.Load<Sprite>($"GUI/Alley/Window_{i}_0");
            window.Transform.LocalScale = new(0.2f, 1, 1);
            window.Transform.ScaleXTo(1, 0.25f).Eased(Ease.OutBack).Delayed((i - _awake) * 0.16f).Named(this).OnStart(() => window.Owner.SetActive(true));
        }
        _awake = Math.Max(_awake, Math.Min(windows, _windows.Count));
    }

    public void Cheer(float seconds) => _cheerLeft = seconds;

    /// The light that a card of that rarity gives.
    public static Color Glow(Rarity rarity) => Color.Hex(rarity switch { Rarity.Common => "#FFD9A0", Rarity.Rare => "#5EE08A", Rarity.Epic => "#B07CF5", Rarity.Legendary => "#FFC94A", _ => "#38E0CC" });

    /// Light out of the pack, or around a card in the middle.
    public void Shine(Rarity rarity, float fromAbove, float strength, float seconds)
    {
        foreach (var light in new[] { _rays, _glow })
        {
            Tweens.Kill(light);
            // One that is seen already wanders and turns.
            var change = light.Alpha > 0 ? seconds : 0;
            light.RectTransform.MoveAnchoredYTo(Y(fromAbove), change).For(light);
            light.ColorTo(Glow(rarity), change);
            Tweens.Value(light.Alpha, strength * (light == _rays ? 0.75f : 0.85f), seconds, alpha => light.Alpha = alpha).For(light);
        }
    }

    public void Dim(float seconds)
    {
        foreach (var light in new[] { _rays, _glow })
        {
            Tweens.Kill(light);
            Tweens.Value(light.Alpha, 0, seconds, alpha => light.Alpha = alpha).For(light);
        }
    }

    /// The lines shoot out of the pack to their hooks and snap tight; the moon has had enough.
    public void ThrowLines(Action onTight)
    {
        _ropes.Owner.SetActive(true);
        (_ropes.Alpha, _ropes.FillAmount) = (1, 0);
        Tweens.Value(0f, 1, 0.35f, part => _ropes.FillAmount = part).Eased(Ease.OutCubic).For(this).OnComplete(() =>
        {
            Tweens.Value(1f, 0, 0.1f, alpha => _ropes.Alpha = alpha).For(this);
            foreach (var line in _lines)
            {
                line.Owner.SetActive(true);
                line.Transform.LocalScale = new(1, 3.4f, 1);
                line.Transform.ScaleYTo(1, 0.45f).Eased(Ease.OutElastic).Named(this);
            }
            onTight();
        });
        _moon.Sprite = Resources.Load<Sprite>("GUI/Alley/Moon_Awake");
        _moon.RectTransform.MoveAnchoredTo(new(900, Y(170)), 1.1f).Eased(Ease.InBack).Delayed(0.35f).Named(this);
    }

    /// Leaves the stage to one card.
    public void FadeWash(float alpha, float seconds, SceneObject? but = null)
    {
        foreach (var thing in Wash.Children.Where(thing => thing != but))
        {
            var group = thing.GetOrAdd<CanvasGroup>();
            Tweens.Kill(group);
            Tweens.Value(group.Alpha, alpha, seconds, now => group.Alpha = now).For(group);
        }
    }

    protected override void OnUpdate()
    {
        if (_rays.Alpha > 0) _rays.Transform.LocalAngles = new(0, 0, (float)(Time.Now * 9 % 360));
        if (_cheerLeft <= 0) return;
        _cheerLeft -= Time.Delta;
        _cheerTime += Time.Delta;
        if (_cheerTime < CheerStep && _cheerLeft > 0) return;
        (_cheerTime, _cheer) = (0, _cheer + 1);
        for (var i = 0; i < _awake; i++) _windows[i].Sprite = Resources.Load<Sprite>($"GUI/Alley/Window_{i}_{(_cheerLeft > 0 ? 1 + (_cheer + i) % 2 : 0)}");
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}
