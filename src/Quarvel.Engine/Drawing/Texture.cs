namespace Quarvel.Engine;

/// Premultiplied RGBA pixels. The painter takes them to the graphics device at the first drawing; without a window they just have a size.
public sealed class Texture(int width, int height, byte[] pixels) : IDisposable
{
    /// Of a shape's rim, in its own pixels.
    private const int Rim = 2;

    private const byte Inside = 92;

    /// Whoever waited no longer than a blink sees it at once.
    private const double Blink = 0.1, FadeTime = 0.15;

    /// They leave a worker to the network and the server inside, whose line would break in such a queue.
    private static readonly TaskScheduler Painters = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount - 1)).ConcurrentScheduler;

    private readonly Func<byte[]>? _paint, _paintHalf;
    private readonly bool _isWhole;
    private Lazy<Task>? _painting;
    private byte[]? _half;
    private bool _waits, _isLarge;
    private double _looked;
    private double? _missed, _seen;
    private Texture? _grey, _shape;

    /// One that a worker paints when somebody first looks at it. Until it is there, images show a quiet shade in its place; then it fades in.
    /// `paintHalf`: Paints it at half its size, where that is faster.
    public Texture(int width, int height, Func<byte[]> paint, Func<byte[]>? paintHalf = null) : this(width, height, [])
    {
        (_paint, _paintHalf) = (paint, paintHalf);
        _painting = new(StartPainting);
    }

    /// One that is painted already, and can be again. It is always needed at its whole size.
    public Texture(int width, int height, byte[] pixels, Func<byte[]>? paint) : this(width, height, pixels) => (_paint, _isWhole, _isLarge) = (paint, true, true);

    /// One that a camera draws into.
    public Texture(int width, int height) : this(width, height, []) => IsTarget = true;

    public int Width => width;
    public int Height => height;

    /// Goes on beyond its edges, so that it can scroll.
    public bool Repeats { get; init; }

    /// Parts of it are drawn anew, so that no smaller copy is made for small windows.
    internal bool Changes { get; init; }

    /// Even small windows show all its pixels, so that they need no smaller copy.
    public bool IsCoarse { get; init; }

    /// The same picture without its colours.
    public Texture Grey => _grey ??= _paint is { } paint
        ? new(width, height, () => Greyed(paint()))
        : new(width, height, Greyed(Pixels.Length > 0 ? Pixels : Uploaded?.Read() ?? [])) { Repeats = Repeats };

    /// Done when its pixels are there.
    public Task Painting => _painting?.Value ?? Task.CompletedTask;

    internal bool IsPainted => _painting is null or { IsValueCreated: true, Value.IsCompleted: true };

    /// The same at half its size; null where nobody needs it.
    internal byte[]? Half => _half ?? (HasHalf ? Engine.Half.Of(Pixels, Width, Height) : null);

    /// What the picture covers, in white with a bright rim and half as sharp: to be tinted.
    public Texture Shape => _shape ??= Cut(Pixels.Length > 0 ? Pixels : Uploaded?.Read() ?? []);

    private bool HasHalf => Width > 1 && Height > 1 && !Repeats && !Changes && !IsCoarse;

    internal bool IsTarget { get; }

    /// Only half its size is on the device, because nobody needed more so far.
    internal bool IsSmall { get; private set; }

    /// Empty once they are on the device, and while only half its size is needed.
    internal byte[] Pixels { get; private set; } = pixels;

    internal DeviceTexture? Uploaded { get; private set; }

    public bool IsDisposed { get; private set; }

    /// Has the window take it to the graphics device soon, a few in a frame. It is seen only then.
    public void Prepare()
    {
        // A worker may come late, when it rests again.
        if (GameLoop.Draw is null || _waits || Uploaded is not null || (Pixels.Length == 0 && _half is null)) return;
        _waits = true;
        _half = Half;
        Uploads.Add(this);
    }

    /// Whether it can be drawn without making the frame wait. If not, it soon can.
    internal bool Ask()
    {
        _looked = Time.UnscaledNow;
        if (Uploaded is not null) return true;
        if (_waits || !Painting.IsCompleted) return false;
        if (_paint is null || GameLoop.Draw is null) return true;
        Prepare();
        return false;
    }

    /// How much of it is to be seen, from 0 to 1.
    internal float Presence()
    {
        var isThere = Ask();
        if (isThere && _missed is null) return 1;
        _missed ??= Time.UnscaledNow;
        if (!isThere)
        {
            Uploads.Miss();
            return 0;
        }
        _seen ??= Time.UnscaledNow;
        var part = (Time.UnscaledNow - _seen.Value) / FadeTime;
        if (part < 1 && _seen - _missed > Blink) return (float)part;
        _missed = _seen = null;
        return 1;
    }

    /// Leaves the graphics device if nobody saw it for so many seconds, and says whether it did. Whoever looks again has it painted anew.
    internal bool Rest(double unseen)
    {
        _grey?.Rest(unseen);
        if (Uploaded is null || _paint is null || Time.UnscaledNow - _looked < unseen) return false;
        Departures.Add(Uploaded!);
        (Uploaded, _painting, _isLarge) = (null, new(StartPainting), _isWhole);
        return true;
    }

    /// What was made of it goes before itself does: figures that sleep in the pool still know it.
    internal void DropShape()
    {
        if (_shape?.Uploaded is { } made) Departures.Add(made);
        _shape = null;
    }

    /// Replaces a part of the picture.
    internal void Write(int x, int y, int width, int height, byte[] pixels)
    {
        if (Uploaded is not null)
        {
            Uploaded.Write(x, y, width, height, pixels);
            return;
        }
        for (var row = 0; row < height; row++) pixels.AsSpan(row * width * 4, width * 4).CopyTo(Pixels.AsSpan(((y + row) * Width + x) * 4));
    }

    internal void Upload(DeviceTexture made)
    {
        Uploaded?.Dispose();
        (Uploaded, IsSmall) = (made, made.IsSmall);
        (Pixels, _half, _waits) = ([], null, false);
        // Whoever ordered it will look soon.
        _looked = Time.UnscaledNow;
    }

    /// Whoever comes closer from now on does so only for a moment, and may see it blurred.
    public void StaySoft() => _isLarge = true;

    /// Somebody shows it so large that half its size would be blurred. That one stays until the whole is painted.
    internal void Sharpen()
    {
        if (_isLarge) return;
        _isLarge = true;
        _painting = new(StartPainting);
        _painting.Value.ContinueWith(_ => Uploads.Add(this), TaskScheduler.Default);
    }

    public void Dispose()
    {
        IsDisposed = true;
        _grey?.Dispose();
        _shape?.Dispose();
        Uploaded?.Dispose();
        (Uploaded, Pixels, _grey, _shape) = (null, [], null, null);
    }

    private Task StartPainting() => Task.Factory.StartNew(Paint, default, TaskCreationOptions.DenyChildAttach, Painters);

    private void Paint()
    {
        Uploads.Begin();
        try
        {
            if (_paintHalf is not null && HasHalf && !_isLarge)
            {
                _half = _paintHalf();
                return;
            }
            Pixels = _paint!();
            _half = Half;
            if (_half is null || _isLarge) return;
            Uploads.Waste(Pixels.Length);
            Pixels = [];
        }
        catch (Exception failure)
        {
            Pixels = new byte[width * height * 4];
            Log.Error("A picture cannot be painted", failure);
        }
        finally { Uploads.End(); }
    }

    private static byte[] Greyed(byte[] pixels)
    {
        var grey = new byte[pixels.Length];
        for (var i = 0; i < grey.Length; i += 4)
        {
            grey[i] = grey[i + 1] = grey[i + 2] = (byte)((pixels[i] * 77 + pixels[i + 1] * 150 + pixels[i + 2] * 29) >> 8);
            grey[i + 3] = pixels[i + 3];
        }
        return grey;
    }

    /// A worker does it: in a battle many may be needed at once.
    private Texture Cut(byte[] pixels) => new(Math.Max(1, width / 2), Math.Max(1, height / 2), () => Shaped(Interlocked.Exchange(ref pixels, []))) { IsCoarse = true };

    private byte[] Shaped(byte[] pixels)
    {
        if (pixels.Length == 0) return [];
        var (wide, high) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var cover = new byte[wide * high];
        for (var y = 0; y < high; y++)
            for (var x = 0; x < wide; x++) cover[y * wide + x] = pixels[(y * 2 * width + x * 2) * 4 + 3];
        var shape = new byte[cover.Length * 4];
        for (var y = 0; y < high; y++)
            for (var x = 0; x < wide; x++)
                if (cover[y * wide + x] is > 0 and var here) shape.AsSpan((y * wide + x) * 4, 4).Fill(IsRim(x, y) ? here : (byte)(here * Inside / 255));
        return shape;

        bool IsRim(int x, int y) => Covers(x - Rim, y) + Covers(x + Rim, y) + Covers(x, y - Rim) + Covers(x, y + Rim) < 4;

        int Covers(int x, int y) => x >= 0 && y >= 0 && x < wide && y < high && cover[y * wide + x] > 127 ? 1 : 0;
    }
}
