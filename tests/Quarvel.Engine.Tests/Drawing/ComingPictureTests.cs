/*
 * Checks how pictures appear whose pixels are still being painted in the background. Each test
 * gives a texture a painting function that blocks on an event, so the test decides when the pixels
 * are ready. Drawing into _notes then shows which textures came out, in what order and with what
 * alpha. The event is set only after the frames that must not wait, so if one of them did wait,
 * the test would hang.
 */
namespace Quarvel.Engine.Tests;

public sealed class ComingPictureTests : Stage
{
    private static readonly Texture Thing = new(1, 1, [1, 2, 3, 4]);

    private readonly Notebook _notes = new();

    [Fact]
    public async Task AFrameDoesNotWaitForAPictureThatIsStillPaintedAndWhatLiesOnItComesWithIt()
    {
        using var mayPaint = new ManualResetEventSlim();
        var texture = new Texture(8, 4, () =>
        {
            // The test's token ends the wait if the test is cancelled, so no painting thread stays
            // blocked.
            mayPaint.Wait(TestContext.Current.CancellationToken);
            return new byte[8 * 4 * 4];
        });
        var image = Box("Picture", 0, 0, 80, 40).Add<Image>();
        (image.Sprite, image.Placeholder, image.Carries) = (new(texture), Color.Black.Faded(0.2f), true);
        var thing = Box("Thing", 0, 0, 20, 20).Add<Image>();
        thing.Sprite = new(Thing);

        Frames(20);
        DrawOrder.Draw(_notes);
        // Only the shade is drawn, without a texture. The thing above has its pixels but is held
        // back, because the picture below it carries what lies on it.
        var (shade, alpha) = Assert.Single(_notes.Drawn);
        Assert.Null(shade);
        Assert.InRange(alpha, 0.01f, 0.5f);
        Frames(20);

        mayPaint.Set();
        await texture.Painting;
        DrawOrder.Draw(_notes);
        // Part of the way through the fade: the shade is still there, and the picture and the
        // thing on it share one alpha.
        Frames(4);
        DrawOrder.Draw(_notes);
        Assert.Equal([null, texture, Thing], _notes.Drawn.Select(drawn => drawn.Texture));
        Assert.InRange(_notes.Drawn[1].Alpha, 0.1f, 0.9f);
        Assert.Equal(_notes.Drawn[1].Alpha, _notes.Drawn[2].Alpha);
        Frames(20);
        DrawOrder.Draw(_notes);
        Assert.Equal([(texture, 1f), (Thing, 1f)], _notes.Drawn);
    }

    [Fact]
    public async Task APictureThatWasPaintedWhileItWasHiddenDoesNotFadeIn()
    {
        using var mayPaint = new ManualResetEventSlim();
        var texture = new Texture(8, 4, () =>
        {
            mayPaint.Wait(TestContext.Current.CancellationToken);
            return new byte[8 * 4 * 4];
        });
        var page = Box("Page", 0, 0, 80, 40);
        var group = page.Add<CanvasGroup>();
        group.Alpha = 0;
        var image = Box("Picture", 0, 0, 80, 40, page).Add<Image>();
        (image.Sprite, image.Carries) = (new(texture), true);
        Box("Thing", 0, 0, 20, 20, page).Add<Image>().Sprite = new(Thing);
        // The task is taken while the group is invisible and the picture is not being drawn, so
        // its painting can be awaited below before anything shows.
        var painting = texture.Painting;
        DrawOrder.Draw(_notes);
        Frames(20);
        DrawOrder.Draw(_notes);
        mayPaint.Set();
        await painting;
        // The pixels were ready before anybody could see the picture, so the very first draw must
        // show it and the thing at full alpha.
        group.Alpha = 1;
        DrawOrder.Draw(_notes);
        Assert.Equal([(texture, 1f), (Thing, 1f)], _notes.Drawn);
    }

    [Fact]
    public void AnOrderedPictureIsDoneWhenItIsPainted()
    {
        using var mayPaint = new ManualResetEventSlim();
        Resources.Register<Sprite>("Test/Coming", _ => new(new Texture(1, 1, () =>
        {
            mayPaint.Wait(TestContext.Current.CancellationToken);
            return [1, 2, 3, 4];
        })));
        // Load answers while the painting is still blocked, since the size is known without the
        // pixels. LoadInBackground, by contrast, is done only when they are there.
        Assert.Equal(0.5f, Resources.Load<Sprite>("Test/Coming")!.Size.X);
        var loading = Resources.LoadInBackground<Sprite>("Test/Coming");
        Frames(3);
        Assert.False(loading.IsDone);
        mayPaint.Set();
        // The painting ends on another thread at an unknown moment, so this runs frames with short
        // sleeps, at most 1000 times, and does not hang on failure.
        for (var tries = 0; tries < 1000 && !loading.IsDone; tries++)
        {
            Thread.Sleep(1);
            Frames();
        }
        Assert.True(loading.IsDone && loading.Value!.Texture.Painting.IsCompletedSuccessfully);
    }
}
