using System.Numerics;

namespace Quarvel.Engine;

internal readonly record struct Hit(SceneObject Object, Camera Camera, bool IsUi);

/// Finds what the player sees at a point: the interface first, topmost canvas first, then the shapes in the world.
internal static class Picking
{
    /// The last one that draws on the screen.
    public static Camera? MainCamera => Last(uint.MaxValue);

    public static Camera? CameraOf(SceneObject thing) => thing.GetInParents<Canvas>()?.Viewer ?? Last(1u << thing.Layer);

    public static Hit? At(Vector2 screen, SceneObject? ignored = null)
    {
        Hit? best = null;
        (int Depth, SortingLayer Layer, int Order) top = default;
        foreach (var renderer in Renderer.Running)
        {
            if (renderer is not Canvas { StandsAlone: true, Viewer: { } camera } canvas) continue;
            var place = (camera.Depth, canvas.SortingLayer, canvas.Order);
            if (best is not null && place.CompareTo(top) < 0) continue;
            if (canvas.Hit(camera.ToWorld(screen), ignored) is not { } graphic) continue;
            (best, top) = (new(graphic.Owner, camera, true), place);
        }
        return best ?? InWorld(screen, ignored);
    }

    public static Camera? Last(uint layers)
    {
        Camera? last = null;
        foreach (var camera in Camera.Running)
            if (camera.Target is null && (camera.Sees & layers) != 0 && (last is null || camera.Depth >= last.Depth)) last = camera;
        return last;
    }

    private static Hit? InWorld(Vector2 screen, SceneObject? ignored)
    {
        for (var i = Touchable.Running.Count - 1; i >= 0; i--)
        {
            var shape = Touchable.Running[i];
            if (ignored is not null && shape.Owner.IsBelow(ignored)) continue;
            if (Last(1u << shape.Owner.Layer) is { } camera && shape.Covers(camera.ToWorld(screen))) return new(shape.Owner, camera, false);
        }
        return null;
    }
}
