namespace Quarvel.Engine;

/// Which camera draws what, and what comes first. Nothing is allocated once the lists have grown.
public static class DrawOrder
{
    private static readonly List<Camera> Cameras = [];
    private static Renderer[] _renderers = new Renderer[256];
    private static ulong[] _keys = new ulong[256];

    public static void Draw(Painter painter)
    {
        SortCameras();
        var count = SortRenderers();
        var (top, first) = FindCover(count);
        for (var c = 0; c < Cameras.Count; c++)
        {
            var camera = Cameras[c];
            if (c < top && camera.Target is null) continue;
            painter.Look(camera);
            for (var i = c == top ? first : 0; i < count; i++)
            {
                var renderer = _renderers[i];
                if (renderer.IsSeenBy(camera)) Draw(renderer, painter, camera);
            }
        }
        Array.Clear(_renderers, 0, count);
    }

    /// The topmost page that fills the window: nothing that comes before it can be seen.
    private static (int Camera, int Renderer) FindCover(int count)
    {
        for (var c = Cameras.Count - 1; c >= 0 && Cameras[c].Target is null; c--)
            for (var i = count - 1; i >= 0; i--)
                if (_renderers[i] is Canvas canvas && canvas.IsSeenBy(Cameras[c]) && canvas.Hides(Cameras[c])) return (c, i);
        return (-1, 0);
    }

    private static void Draw(Renderer renderer, Painter painter, Camera camera)
    {
        try { renderer.Draw(painter, camera); }
        catch (Exception failure)
        {
            painter.UnclipAll();
            if (renderer.HasFailed) return;
            renderer.HasFailed = true;
            Log.Error($"{renderer.GetType().Name} on {renderer.Owner.Path} cannot be drawn", failure);
        }
    }

    /// Pictures that others show are drawn before the screen.
    private static void SortCameras()
    {
        Cameras.Clear();
        foreach (var camera in Camera.Running)
        {
            if (camera.Target is { IsDisposed: true }) continue;
            var at = Cameras.Count;
            while (at > 0 && IsBefore(camera, Cameras[at - 1])) at--;
            Cameras.Insert(at, camera);
        }

        static bool IsBefore(Camera a, Camera b) => a.Target is null == b.Target is null ? a.Depth < b.Depth : a.Target is not null;
    }

    /// The place in the list ends the key, so that equals keep their order.
    private static int SortRenderers()
    {
        var running = Renderer.Running;
        if (_keys.Length < running.Count)
        {
            _keys = new ulong[running.Count * 2];
            _renderers = new Renderer[running.Count * 2];
        }
        for (var i = 0; i < running.Count; i++)
        {
            var renderer = running[i];
            _renderers[i] = renderer;
            _keys[i] = (ulong)renderer.SortingLayer << 56 | (ulong)((uint)renderer.Order ^ 0x80000000) << 24 | (uint)i;
        }
        Array.Sort(_keys, _renderers, 0, running.Count);
        return running.Count;
    }
}
