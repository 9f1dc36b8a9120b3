/*
 * Stands an animated figure on a given floor point. Build nests the figure in an outer place: the
 * figure keeps its own size, while Hop scales only the place.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Cards;

/// A hero or a troop in person, large, standing at its place.
public sealed class StageFigure : Component
{
    private int _shown = -1;

    public FigureImage Figure { get; private set; } = null!;

    /// Its film has been painted.
    public bool IsThere => Figure.Player.Sheet is not null;

    public static StageFigure Build(SceneObject parent, float x, float floor, float size)
    {
        var place = parent.Part("Figure", x, floor, 10, 10);
        var figure = place.Part("Body", 5, 5, 10, 10).Add<FigureImage>();
        figure.Transform.LocalScale = new(size);
        figure.BlocksTouches = false;
        var stage = place.Add<StageFigure>();
        stage.Figure = figure;
        return stage;
    }

    public void Show(int card, string clip = "Idle")
    {
        // The same card again changes nothing, not even the clip; the starting value of -1 lets
        // the first card through.
        if (card == _shown) return;
        _shown = card;
        Figure.Player.Wear(GamePictures.Stage(card));
        Figure.Player.Play(clip);
    }

    /// Jumps into place.
    public void Hop()
    {
        Tweens.Kill(this);
        // It stays at zero, unseen, through the 0.12 seconds of delay.
        Transform.LocalScale = Vector3.Zero;
        Transform.ScaleTo(Vector3.One, 0.26f).Eased(Ease.OutBack).Delayed(0.12f).For(this);
    }
}
