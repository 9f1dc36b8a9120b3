using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// The square at night where somebody lost his hat: it falls, rocks, and light rises out of it.
public sealed class LostHats : Component
{
    public const float FallSeconds = 0.26f, LightSeconds = 0.35f, CardSeconds = 0.45f;

    private const float Floor = 304, FireworkPause = 0.7f, LeaveSeconds = 0.24f, PushSeconds = 1.6f;

    private static readonly (float X, float Y, float Size)[] Sky = [(120, 1090, 1), (610, 1130, 1.1f), (652, 640, 0.7f), (80, 700, 0.8f)];
    private static readonly Color[] Threads = [Color.Hex("#FF8A5C"), Color.Hex("#5CE0D0"), Color.Hex("#FFD873"), Color.Hex("#C79BFF")];

    private readonly List<Image> _hats = [], _fireworks = [], _shines = [];
    private Image _rays = null!;
    private SpinnerController _turn = null!;
    private double _nextFirework;
    private int _burst;

    /// Fireworks go on while this is set.
    public bool IsPartying { get; set; }

    private float Size => _hats.Count == 1 ? 1 : 0.86f;

    /// Two of them shine together.
    private float Glow => _shines.Count > 1 ? 0.5f : 0.75f;

    /// Where coins come from.
    internal Vector3 Middle => _rays.Transform.Position;

    /// Painted before anything comes out of it.
    internal static void Prepare()
    {
        foreach (var picture in new[] { "LobbyBackground/Found", "Kit/LostHat", "Kit/Beams", "Kit/Shine", "Kit/Stitches" }) Resources.LoadInBackground<Sprite>("GUI/" + picture);
    }

    internal static LostHats Build(SceneObject page, SceneObject place, int hats)
    {
        page.Backdrop("GUI/LobbyBackground/Found").Placeholder = Color.Hex("#16304F");
        var stage = place.Part("Hats", 360, 640, 720, 1280);
        var scene = stage.Add<LostHats>();
        scene._rays = stage.Picture("Rays", "GUI/Kit/Beams", 360, 850);
        scene._rays.Color = Color.Hex("#FFE6A0").Faded(0.5f);
        scene._turn = scene._rays.Owner.Add<SpinnerController>();
        foreach (var (x, y, size) in Sky)
        {
            var firework = stage.Picture("Firework", "GUI/Kit/Stitches", x, y);
            firework.Transform.LocalScale = new(size);
            scene._fireworks.Add(firework);
        }
        var places = hats == 1 ? [360f] : new[] { 210f, 510 };
        // Out of each hat, and behind all of them.
        foreach (var x in places)
        {
            var shine = stage.Picture("Shine", "GUI/Kit/Shine", x, 786);
            shine.Color = Color.Hex("#8FF3E8").Faded(0.75f);
            scene._shines.Add(shine);
        }
        foreach (var x in places)
        {
            var hat = stage.Picture("Hat", "GUI/Kit/LostHat", x, Floor);
            // It rocks on its crown.
            hat.RectTransform.Pivot = new(0.5f, 0.16f);
            scene._hats.Add(hat);
        }
        return scene;
    }

    public void Fall()
    {
        IsPartying = false;
        foreach (var light in _fireworks.Append(_rays).Concat(_shines)) light.Color = light.Color.Faded(0);
        Tweens.Kill(this);
        Run(Land());
    }

    /// Everything jumps back in, and the hats hop out of the picture.
    internal IEnumerator PutAway(params LuckySpinRewardItem[] things)
    {
        for (var i = 0; i < things.Length; i++) things[i].PutAway(i * 0.04f);
        yield return Wait.Seconds(LuckySpinRewardItem.AwaySeconds + (things.Length - 1) * 0.04f);
        IsPartying = false;
        foreach (var shine in _shines) shine.FadeTo(0, 0.1f).For(this);
        foreach (var hat in _hats)
        {
            hat.Transform.LocalScale = new(Size * 1.08f, Size * 0.86f, 1);
            hat.RectTransform.MoveAnchoredYTo(1500, LeaveSeconds).Eased(Ease.InQuad).For(this);
            hat.Transform.RotateTo(new(0, 0, -16), LeaveSeconds).For(this);
        }
        GameSingleton.Instance.SoundToolManager.PlaySound(SoundId.UI_GamePlay_TouchCard);
        yield return Wait.Seconds(LeaveSeconds);
    }

    protected override void OnUpdate()
    {
        if (!IsPartying || Time.Now < _nextFirework) return;
        _nextFirework = Time.Now + FireworkPause;
        var (firework, size) = (_fireworks[_burst % _fireworks.Count], Sky[_burst % Sky.Length].Size);
        firework.Color = Threads[_burst++ % Threads.Length];
        firework.Transform.LocalScale = new(0.1f * size);
        firework.Transform.ScaleTo(size, 0.5f).Eased(Ease.OutCubic).For(this);
        firework.FadeTo(0, 0.7f).Delayed(0.5f).For(this);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private IEnumerator Land()
    {
        foreach (var hat in _hats.Select(hat => hat.RectTransform)) (hat.AnchoredPosition, hat.LocalAngles, hat.LocalScale) = (hat.AnchoredPosition with { Y = 1500 }, new(0, 0, 20), new(Size));
        yield return ScreenFade.UntilClear;
        for (var i = 0; i < _hats.Count; i++)
        {
            var hat = _hats[i].RectTransform;
            // The second one comes a little later.
            hat.MoveAnchoredYTo(Floor, FallSeconds).Eased(Ease.InQuad).Delayed(i * 0.12f).For(this)
                .OnComplete(() =>
                {
                    hat.RotateTo(Vector3.Zero, 0.5f).Eased(Ease.OutElastic).For(this);
                    hat.PunchScale(new(0.06f, -0.1f, 0), 0.25f, 1).For(this);
                });
        }
        yield return Wait.Seconds(LightSeconds);
        foreach (var shine in _shines) shine.FadeTo(Glow, 0.2f).For(this);
        _rays.FadeTo(0.5f, 0.4f).For(this);
        // What came out of the hat gives the light a push.
        _turn.SelfRotateWithIncrement(PushSeconds, 110, 15, 1);
        yield return Wait.Seconds(0.4f);
        IsPartying = true;
    }
}
