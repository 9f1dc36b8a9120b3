using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// One picture of an effect. It plays from its beginning whenever its effect comes out of the pool.
public sealed class EffectPicture : Component
{
    private FigureRenderer _figure = null!;
    private float _time;

    /// Its name in the effects' sheet, or among the movements of a card's figure.
    public string Clip { get; set; } = "";

    /// A figure instead of an effect.
    public int? Card { get; set; }

    /// Until it shows.
    public float Delay { get; set; }

    /// For which it shows; 0 for as long as the clip lasts, for ever if that loops.
    public float Seconds { get; set; }

    public Vector2 Size { get; set; } = Vector2.One;

    /// The share of its size with which it begins.
    public float From { get; set; } = 1;

    public float GrowSeconds { get; set; } = 0.2f;
    public Ease Growth { get; set; } = Ease.OutBack;
    public float FadeIn { get; set; }
    public float FadeOut { get; set; }
    public Color Color { get; set; } = Color.White;

    /// Degrees in a second.
    public float Spin { get; set; }

    public FigureRenderer Figure => _figure ??= Owner.GetOrAdd<FigureRenderer>();

    protected override void OnEnabled()
    {
        _time = 0;
        if (Card is { } card) Figure.Player.Wear(GamePictures.Figure(card, true));
        else Figure.Player.Sheet ??= EffectParts.Sheet;
        Figure.Player.Play(Clip);
        Show();
    }

    /// A figure wears the colours of its town.
    public void Wear(bool isAlly)
    {
        if (Card is { } card) Figure.Player.Wear(GamePictures.Figure(card, isAlly));
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        Show();
    }

    private void Show()
    {
        var (age, length) = (_time - Delay, Length);
        Figure.Player.IsFrozen = age < 0;
        var isSeen = age >= 0 && age < length;
        Figure.Color = isSeen ? Color.Faded(Part(age, FadeIn) * Part(length - age, FadeOut)) : Color.Clear;
        if (!isSeen) return;
        var grown = From + (1 - From) * Growth.At(Part(age, GrowSeconds));
        Transform.LocalScale = new(Size * grown, 1);
        if (Spin != 0) Transform.LocalAngles = new(0, 0, Spin * age);
    }

    private float Length =>
        Seconds > 0 ? Seconds : Figure.Player.Sheet?.Clips.GetValueOrDefault(Clip) is { Loops: false } clip ? clip.Seconds / Figure.Player.Speed : float.PositiveInfinity;

    private static float Part(float time, float of) => of > 0 ? Math.Clamp(time / of, 0, 1) : 1;
}
