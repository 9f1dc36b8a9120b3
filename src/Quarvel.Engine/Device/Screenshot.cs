using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Quarvel.Engine;

public static class Screenshot
{
    private static string? _path;

    /// Writes the next frame to a PNG file.
    public static void Save(string path) => _path = path;

    internal static void Take(GraphicsDevice device, Rectangle area)
    {
        if (_path is not { } path) return;
        _path = null;
        var pixels = new Microsoft.Xna.Framework.Color[area.Width * area.Height];
        device.GetBackBufferData(area, pixels, 0, pixels.Length);
        for (var i = 0; i < pixels.Length; i++) pixels[i].A = 255;
        using var picture = new Texture2D(device, area.Width, area.Height);
        picture.SetData(pixels);
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        picture.SaveAsPng(file, area.Width, area.Height);
    }
}
