using StbImageSharp;

namespace Quarvel.Engine;

public static class ImageFile
{
    private const int Largest = 4096;

    /// Reads a PNG or JPEG file that may come from anywhere; fails with a `FormatException`.
    public static Texture Decode(byte[] file)
    {
        try
        {
            using var stream = new MemoryStream(file);
            if (ImageInfo.FromStream(stream) is not { Width: > 0 and <= Largest, Height: > 0 and <= Largest }) throw new FormatException("This is no picture, or too large a one.");
            var image = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
            var pixels = image.Data;
            for (var i = 0; i < pixels.Length; i += 4)
                for (var part = i; part < i + 3; part++) pixels[part] = (byte)(pixels[part] * pixels[i + 3] / 255);
            return new(image.Width, image.Height, pixels);
        }
        catch (Exception damage) when (damage is not FormatException)
        {
            throw new FormatException($"The picture cannot be read: {damage.Message}", damage);
        }
    }
}
