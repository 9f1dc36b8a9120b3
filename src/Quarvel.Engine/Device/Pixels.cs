using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework.Graphics;

namespace Quarvel.Engine;

/// Pixels on their way into the graphics device's textures and back.
/// MonoGame would wait for everything drawn so far at each piece, and knows no textures in the order of the screen's own colours, which software draws twice as fast.
internal static unsafe class Pixels
{
    private const int Flat = 0x0DE1, Bound = 0x8069, Rgba = 0x1908, Bgra = 0x80E1, Bytes = 0x1401;

    private static readonly delegate* unmanaged<int, int, void> Bind = (delegate* unmanaged<int, int, void>)Sdl.Drawing("glBindTexture");
    private static readonly delegate* unmanaged<int, int*, void> Ask = (delegate* unmanaged<int, int*, void>)Sdl.Drawing("glGetIntegerv");
    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> Image = (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Sdl.Drawing("glTexImage2D");
    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> Part = (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Sdl.Drawing("glTexSubImage2D");
    private static readonly delegate* unmanaged<int, int, int, int, void*, void> Copy = (delegate* unmanaged<int, int, int, int, void*, void>)Sdl.Drawing("glGetTexImage");

    /// `levels`: 2 for the whole picture and its half.
    public static Texture2D Make(GraphicsDevice device, int width, int height, int levels)
    {
        // A tiny one has as many levels, and its room is given back at once.
        var texture = new Texture2D(device, levels, levels, levels > 1, SurfaceFormat.Color);
        using var _ = new Binding(texture);
        for (var level = 0; level < levels; level++) Image(Flat, level, Rgba, width >> level, height >> level, 0, Bgra, Bytes, null);
        return texture;
    }

    public static void Write(Texture2D to, int level, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        using var _ = new Binding(to);
        fixed (byte* first = pixels) Part(Flat, level, x, y, width, height, Rgba, Bytes, first);
    }

    public static void Read(Texture2D from, byte[] pixels)
    {
        using var _ = new Binding(from);
        fixed (byte* first = pixels) Copy(Flat, 0, Rgba, Bytes, first);
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "glTexture")]
    private static extern ref int Name(Microsoft.Xna.Framework.Graphics.Texture texture);

    /// MonoGame remembers what it bound.
    private readonly ref struct Binding : IDisposable
    {
        private readonly int _before;

        public Binding(Texture2D texture)
        {
            fixed (int* before = &_before) Ask(Bound, before);
            Bind(Flat, Name(texture));
        }

        public void Dispose() => Bind(Flat, _before);
    }
}
