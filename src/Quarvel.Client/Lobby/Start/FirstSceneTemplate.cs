using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

[Template("Scenes/FirstScene")]
internal static class FirstSceneTemplate
{
    private const float Middle = 360;

    private static SceneObject Build()
    {
        var scene = new SceneObject("FirstScene");
        scene.Add<FirstSceneController>();
        var camera = scene.With(new("Camera")).Add<Camera>();
        camera.Background = Color.Hex("#294A70");
        camera.Owner.Add<CameraUi>();
        var canvas = scene.With(SceneObject.Rect("Canvas"));
        canvas.Add<Canvas>().Camera = camera;
        var valley = canvas.With(SceneObject.Rect("Valley"));
        valley.RectTransform.Stretch();
        var street = valley.Backdrop("GUI/LobbyBackground/Loading");
        street.Carries = true;

        var screen = valley.With(SceneObject.Rect("Screen"));
        screen.RectTransform.Sized(720, 1280);
        foreach (var side in new[] { -1, 1 }) BuildBeam(screen, side);
        var (brona, dragon) = (Quarrel(screen, 0, true, 196, 42), Quarrel(screen, 4, false, 532, -42));
        Bubble(screen, "BellBubble", 296, 574, 0, brona);
        Bubble(screen, "LampBubble", 430, 616, 1.4f, dragon);

        var loading = screen.Add<LoadingCanvas>();
        loading.valley = street;
        loading.street = screen.Part("Street", Middle, 640, 720, 1280).Add<LampStreet>();
        loading.street.Make();
        loading.textStatus = screen.Text("Status", 270, 52, 420, 44, Letters.OverPictures with { Size = 30, Align = TextAlign.Left, Wraps = false }).Block();
        loading.textProgress = screen.Text("Percent", 580, 52, 160, 44, Letters.OverPictures with { Size = 34, Align = TextAlign.Right }, Color.Hex("#A9F5E9")).Block();
        // It is there before the valley. Not on the backdrop: that loses its edges in narrow windows.
        var name = canvas.With(SceneObject.Rect("Name"));
        name.RectTransform.Sized(720, 1280);
        var logo = name.Picture("Logo", "GUI/Kit/Logo", Middle - 4, 1054);
        logo.Transform.LocalScale = new(1.18f);
        var light = scene.Add<FirstLight>();
        (light.valley, light.name) = (valley, logo);
        return scene;
    }

    /// The lighthouse looks around.
    private static void BuildBeam(SceneObject screen, int side)
    {
        var beam = screen.Picture("Beam", "GUI/Home/Beam", 362, 776);
        beam.RectTransform.Pivot = new(0, 0.5f);
        beam.Transform.LocalScale = new(side, 1, 1);
        beam.Transform.LocalAngles = new(0, 0, -4);
        beam.Owner.Add<TweenPlayer>().Make = light => light.Transform.RotateTo(new(0, 0, 4), 5).Eased(Ease.InOutSine).Looped(backAndForth: true);
    }

    private static FigureImage Quarrel(SceneObject screen, int hero, bool isMine, float x, float lean)
    {
        var figure = screen.Part("Hero" + hero, x, 324, 10, 10).Add<FigureImage>();
        figure.BlocksTouches = false;
        figure.Transform.LocalScale = new(2.6f);
        figure.Player.Wear(GamePictures.Stage(hero, isMine));
        figure.Look(new(lean, 0));
        return figure;
    }

    private static void Bubble(SceneObject screen, string picture, float x, float y, float wait, FigureImage speaker)
    {
        var bubble = screen.Picture(picture, "GUI/Home/" + picture, x, y - 15);
        bubble.RectTransform.Pivot = new(wait > 0 ? 0.75f : 0.25f, 0.1f);
        bubble.Owner.Add<PopsUp>().Set(2.8f, wait, speaker);
    }
}
