using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Quarvel.Engine;

/// Collects the quads of a whole picture, then hands them to the graphics device in one buffer and as few calls as their order allows.
internal sealed class ScreenPainter : Painter, IDisposable
{
    private static readonly BlendState Shade = new()
    {
        ColorSourceBlend = Microsoft.Xna.Framework.Graphics.Blend.Zero, ColorDestinationBlend = Microsoft.Xna.Framework.Graphics.Blend.InverseSourceColor,
        AlphaSourceBlend = Microsoft.Xna.Framework.Graphics.Blend.Zero, AlphaDestinationBlend = Microsoft.Xna.Framework.Graphics.Blend.One,
    };

    private static readonly RasterizerState Clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };

    private static readonly SamplerState Smooth = new()
    {
        Filter = TextureFilter.LinearMipPoint, MaxMipLevel = 1,
        AddressU = TextureAddressMode.Clamp, AddressV = TextureAddressMode.Clamp, AddressW = TextureAddressMode.Clamp,
    };

    /// Texture pixels to one of the screen, from which on the device takes the half: nearer to 2 than to 1.
    private const float HalfFrom = 1.4142f;

    private readonly GraphicsDevice _device;
    private readonly SpriteEffect _effect;
    private readonly Texture _white = new(1, 1, [255, 255, 255, 255]);
    private readonly Stack<(Rectangle Clip, SoftEdge? Edge)> _clips = [];
    private readonly QuadRuns _runs = new();

    private DynamicVertexBuffer? _buffer;
    private IndexBuffer? _indices;

    /// What the cameras draw into now; null for the window.
    private Texture? _picture;

    private RenderTarget2D? _target;

    /// Takes the window's place where it has more lines than are drawn.
    private RenderTarget2D? _smaller;

    private SpriteBatch? _stretcher;
    private Rectangle _window, _shown;
    private SoftEdge? _edge;
    private Vector2 _origin, _scale;
    private Color _lastColor;
    private uint _lastBits;

    public ScreenPainter(GraphicsDevice device)
    {
        _device = device;
        _effect = new(device);
    }

    /// `window`: The part of the window that shows the game.
    public void Begin(Rectangle window)
    {
        _shown = window;
        ChooseLines(window);
        _window = _smaller?.Bounds ?? window;
        if (_smaller is not null) _device.SetRenderTarget(_smaller);
        _device.Clear(Microsoft.Xna.Framework.Color.Black);
        Departures.Run();
        Uploads.Run(_device);
    }

    public void End()
    {
        Flush();
        if (_picture is not null || _smaller is not null) _device.SetRenderTarget(null);
        (_picture, _target) = (null, null);
        if (_smaller is null) return;
        _device.Clear(Microsoft.Xna.Framework.Color.Black);
        _stretcher ??= new(_device);
        _stretcher.Begin(blendState: BlendState.Opaque, samplerState: SamplerState.LinearClamp);
        _stretcher.Draw(_smaller, _shown, Microsoft.Xna.Framework.Color.White);
        _stretcher.End();
    }

    private void ChooseLines(Rectangle window)
    {
        var height = Device.MostLines < window.Height ? Device.MostLines : 0;
        var width = window.Width * height / window.Height;
        if ((_smaller?.Width ?? 0, _smaller?.Height ?? 0) == (width, height)) return;
        _smaller?.Dispose();
        _smaller = height == 0 ? null : new(_device, width, height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
    }

    public override void Look(Camera camera)
    {
        if (camera.Target != _picture)
        {
            Flush();
            _picture = camera.Target;
            _target = _picture is null ? null : Uploaded(_picture).Turn();
            _device.SetRenderTarget(_target ?? _smaller);
        }
        _clips.Clear();
        _edge = null;
        var area = _runs.Clip = _target?.Bounds ?? _window;
        var view = camera.View;
        _scale = new Vector2(area.Width, -area.Height) / view.Size;
        _origin = new Vector2(area.X, area.Bottom) - view.Min * _scale;
        if (camera.Background is not { } color) return;
        Vector2 min = view.Min, max = view.Max;
        color = color with { A = 1 };
        Quad(null, new(min, default, color), new(new(min.X, max.Y), default, color), new(max, default, color), new(new(max.X, min.Y), default, color));
    }

    public override float PixelsPerUnit => _scale.X;

    public override Vector2 Snap(Vector2 world)
    {
        var pixel = world * _scale + _origin;
        return (new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - _origin) / _scale;
    }

    public override void Quad(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend = Blend.Normal)
    {
        if (_edge is { } edge)
        {
            _edge = null;
            edge.Draw(this, texture, a, b, c, d, blend);
            _edge = edge;
            return;
        }
        texture ??= _white;
        if (texture.IsDisposed || !texture.Ask()) return;
        if (texture.IsSmall && NeedsMore(texture, a, b, c)) texture.Sharpen();
        var adds = blend == Blend.Add;
        _runs.Add(texture, blend == Blend.Shade, Place(a, adds), Place(b, adds), Place(c, adds), Place(d, adds));
    }

    public override void Clip(Box world, Vector4 softness)
    {
        Clip(world);
        if (softness != default) _edge = new(world, softness);
    }

    public override void Clip(Box world)
    {
        _clips.Push((_runs.Clip, _edge));
        var from = Vector2.Transform(world.Min, Matrix3x2.CreateScale(_scale)) + _origin;
        var to = Vector2.Transform(world.Max, Matrix3x2.CreateScale(_scale)) + _origin;
        var (left, top) = ((int)MathF.Round(from.X), (int)MathF.Round(to.Y));
        _runs.Clip = Rectangle.Intersect(_runs.Clip, new(left, top, (int)MathF.Round(to.X) - left, (int)MathF.Round(from.Y) - top));
    }

    public override void Unclip() => (_runs.Clip, _edge) = _clips.Pop();

    public override void UnclipAll()
    {
        while (_clips.Count > 0) Unclip();
    }

    public void Dispose()
    {
        _white.Dispose();
        _smaller?.Dispose();
        _stretcher?.Dispose();
        _effect.Dispose();
        _buffer?.Dispose();
        _indices?.Dispose();
    }

    /// Whether the whole picture would be drawn where its half is, if both were there.
    private bool NeedsMore(Texture texture, in Corner a, in Corner b, in Corner c)
    {
        var size = new Vector2(texture.Width, texture.Height);
        return Density(a, b) < HalfFrom && Density(b, c) < HalfFrom;

        float Density(in Corner from, in Corner to) => ((to.Texel - from.Texel) * size).Length() / Math.Max(1, ((to.At - from.At) * _scale).Length());
    }

    private Vertex Place(in Corner corner, bool adds)
    {
        if (corner.Color != _lastColor)
        {
            _lastColor = corner.Color;
            _lastBits = Bits(corner.Color);
        }
        // Without opacity of its own, premultiplied colour only adds: no change of state needed.
        return new(corner.At * _scale + _origin, adds ? _lastBits & 0xFFFFFF : _lastBits, corner.Texel);
    }

    private static uint Bits(Color color)
    {
        var v = Vector4.Clamp(new Vector4(color.R, color.G, color.B, 1) * color.A, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)v.X | (uint)v.Y << 8 | (uint)v.Z << 16 | (uint)v.W << 24;
    }

    private DeviceTexture Uploaded(Texture texture)
    {
        if (texture.Uploaded is null)
        {
            var made = new DeviceTexture(_device, texture);
            while (!made.Fill()) { }
            texture.Upload(made);
        }
        return texture.Uploaded!;
    }

    private void Flush()
    {
        if (_runs.Quads == 0) return;
        Fill(_runs.Sort());
        _device.RasterizerState = Clipped;
        _device.DepthStencilState = DepthStencilState.None;
        _effect.CurrentTechnique.Passes[0].Apply();
        for (int i = 0, first = 0; i < _runs.Count; i++)
        {
            var (texture, shades, clip, quads) = _runs[i];
            _device.ScissorRectangle = clip;
            _device.BlendState = shades ? Shade : BlendState.AlphaBlend;
            _device.Textures[0] = Uploaded(texture).Texture;
            _device.SamplerStates[0] = texture.Repeats ? SamplerState.LinearWrap : Smooth;
            _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, first * 6, quads * 2);
            first += quads;
        }
        _runs.Clear();
    }

    private void Fill(Vertex[] corners)
    {
        if (_buffer is null || _buffer.VertexCount < corners.Length)
        {
            _buffer?.Dispose();
            _indices?.Dispose();
            _buffer = new(_device, typeof(Vertex), corners.Length, BufferUsage.WriteOnly);
            _indices = new(_device, IndexElementSize.ThirtyTwoBits, corners.Length / 4 * 6, BufferUsage.WriteOnly);
            _indices.SetData(Indices(corners.Length / 4));
        }
        _buffer.SetData(corners, 0, _runs.Quads * 4, SetDataOptions.Discard);
        _device.SetVertexBuffer(_buffer);
        _device.Indices = _indices;
    }

    private static int[] Indices(int quads)
    {
        var indices = new int[quads * 6];
        for (int i = 0, corner = 0; i < indices.Length; corner += 4)
            foreach (var step in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) indices[i++] = corner + step;
        return indices;
    }
}
