using System.Collections;
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// He sews the road, and has come exactly as far as the player on his best day.
internal sealed class RoadTailor : Component
{
    public const float Beside = 118, Above = 14;

    private const int WolfTailor = 1029;
    private const float Size = 1.5f, StitchSeconds = 1.8f;

    private FigureImage _figure = null!;

    public static RoadTailor Build(SceneObject column)
    {
        var tailor = column.Part("Tailor", 0, 0, 10, 10).Add<RoadTailor>();
        // The sewn road ends round. The row below covers the lower half.
        tailor.Owner.Picture("Patch", "GUI/Kit/Isle_Kraft", 5 + Beside, 5 - Above, new(98, 64));
        tailor._figure = tailor.Owner.Part("Figure", 5, 5, 10, 10).Add<FigureImage>();
        tailor._figure.Transform.LocalScale = new(Size);
        tailor._figure.BlocksTouches = false;
        tailor.Owner.SetActive(false);
        return tailor;
    }

    protected override void OnEnabled()
    {
        _figure.Player.Wear(GamePictures.Figure(WolfTailor, true));
        Run(Sew());
    }

    private IEnumerator Sew()
    {
        while (true)
        {
            _figure.Look(Vector2.UnitX, FigureAct.Hit, "_Human");
            yield return Wait.Seconds(StitchSeconds);
        }
    }
}
