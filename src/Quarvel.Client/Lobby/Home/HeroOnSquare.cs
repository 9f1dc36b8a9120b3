using Quarvel.Client.App;

namespace Quarvel.Client.Lobby;

/// The player's hero, large, before the place of the next quarrel.
public sealed class HeroOnSquare : Component
{
    public FigureImage figure = null!;

    private int _hero = -1;

    public void Show(int hero)
    {
        if (_hero == hero) return;
        _hero = hero;
        figure.Player.Wear(GamePictures.Stage(hero));
        figure.Player.Play("Idle");
    }

    public void Cheer() => figure.Player.Play("Cheer");

    protected override void OnEnabled() => figure.Player.Play("Idle");
}
