/*
 * Shows the player's hero on the square and lets her cheer when touched. Build creates the object
 * and its figure, Show dresses the figure when the hero changes, and AnswerTouches adds the touch
 * area. Each time the object is enabled the figure springs up from a squashed pose.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// The player's hero, large, before the place of the next quarrel.
public sealed class HeroOnSquare : Component
{
    private const float RiseSeconds = 0.35f, CheerSeconds = 1.6f;

    private FigureImage figure = null!;

    /// <summary>
    /// No hero yet, so the first Show isn't skipped as a repeat.
    /// </summary>
    private int _hero = -1;
    private Vector3 _size;
    private Routine? _rest;

    /// x, y: where she stands.
    internal static HeroOnSquare Build(SceneObject square, float x, float y, float size)
    {
        var place = square.Part("Hero", x, y, 0, 0);
        place.Picture("Shadow", "GUI/Kit/Glow", 0, 0, new Vector2(84, 30) * size).Color = Letters.Ink.Faded(0.9f);
        var hero = place.Add<HeroOnSquare>();
        hero.figure = place.Part("Figure", 0, 0, 10, 10).Add<FigureImage>();
        hero.figure.BlocksTouches = false;
        hero.figure.Transform.LocalScale = hero._size = new(size);
        return hero;
    }

    public void Show(int hero)
    {
        if (_hero == hero) return;
        _hero = hero;
        figure.Player.Wear(GamePictures.Stage(hero));
        figure.Player.Play("Idle");
        // She greets whoever touches her, the first time, too.
        GameSingleton.Instance.SoundToolManager.CacheAudioClipForTroop(hero);
    }

    public void Cheer() => figure.Player.Play("Cheer");

    /// Whoever is touched is glad to be seen.
    internal void AnswerTouches(float width, float height)
    {
        // Centred at half its height, so that its lower edge lies where she stands.
        var body = Owner.Part("Body", 0, height / 2, width, height);
        body.TouchArea();
        body.Add<Button>().Clicked += () =>
        {
            Cheer();
            GameSingleton.Instance.SoundToolManager.PlaySound(_hero, TroopSoundId.Deploy);
            // Without this, a second touch after one second would be cut short by the first one's
            // timer, 0.6 seconds later.
            _rest?.Stop();
            _rest = CallAfter(CheerSeconds, () => figure.Player.Play("Idle"));
        };
    }

    /// Somebody was waiting behind the square.
    protected override void OnEnabled()
    {
        figure.Player.Play("Idle");
        figure.Transform.LocalScale = _size * new Vector3(1.06f, 0.5f, 1);
        figure.Transform.ScaleTo(_size, RiseSeconds).Eased(Ease.OutBack).Named(this);
    }

    protected override void OnDisabled()
    {
        Tweens.Kill(this);
        // The rise may have been killed halfway, which would leave her squashed.
        figure.Transform.LocalScale = _size;
    }
}
