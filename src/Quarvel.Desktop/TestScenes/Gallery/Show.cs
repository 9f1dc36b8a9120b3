/*
 * Plays a clip on the FigureImage beside it once the sheet's task is done, checking at each update
 * until then.
 */
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// Shows a movement as soon as its pictures are drawn.
internal sealed class Show : Component
{
    private Task<FigureSheet>? _coming;
    private string _clip = "";

    public void Play(Task<FigureSheet> sheet, string clip)
    {
        (_coming, _clip) = (sheet, clip);
        // Empties the picture first, so a reused row does not go on showing its former figure
        // while the new one loads.
        Get<FigureImage>()!.Player.Sheet = null;
        // A sheet that is ready shows at once, without waiting for the next update.
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (_coming is not { IsCompletedSuccessfully: true }) return;
        var player = Get<FigureImage>()!.Player;
        player.Sheet = _coming.Result;
        player.Play(_clip);
        player.Loops = true;
        // Forgetting the task keeps later updates from starting the clip over.
        _coming = null;
    }
}
