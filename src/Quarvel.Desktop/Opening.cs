using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Engine;

namespace Quarvel.Desktop;

/// The game's name, from the first frame until the first scene has something to show.
internal sealed class Opening : Component
{
    private readonly Task<Sprite> _logo = Task.Run(() => Sketch.Draw(720, 320, 1.5f, canvas => Logo.Draw(canvas, 360, 160, 0.9f), 0).ToSprite() with { Pivot = new(0.5f) });

    public static void Show()
    {
        var opening = SceneObject.Create("Opening");
        opening.Persist();
        opening.Add<Opening>();
    }

    protected override void OnCreated()
    {
        var camera = Owner.Add<Camera>();
        (camera.Depth, camera.Background) = (int.MinValue, Color.Hex("#294A70"));
    }

    protected override void OnStart()
    {
        Owner.Add<SpriteRenderer>().Sprite = _logo.Result;
        Transform.LocalScale = new(Math.Min(1, Camera.Aspect * Canvas.Design.Y / Canvas.Design.X));
    }

    protected override void OnUpdate()
    {
        if (Camera.Running.Count <= 1) return;
        // What is destroyed is still drawn in this frame, and the scene shows the name as well.
        Owner.SetActive(false);
        Owner.Destroy();
    }
}
