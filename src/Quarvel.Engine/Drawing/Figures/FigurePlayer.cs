using System.Numerics;

namespace Quarvel.Engine;

/// Plays the named movements of a figure, in the field as on a canvas.
public sealed class FigurePlayer
{
    private FigureSheet? _sheet;
    private FigureClip? _clip;
    private string? _look;
    private bool? _loops;
    private float _time;

    /// Another one shows the same movement, if it has it.
    public FigureSheet? Sheet
    {
        get => _sheet;
        set
        {
            _look = null;
            _sheet = value;
            _clip = value?.Clips.GetValueOrDefault(Clip);
        }
    }

    /// The name of the movement that was last played.
    public string Clip { get; private set; } = "";

    /// As the clip says, until somebody says otherwise.
    public bool Loops { get => _loops ?? _clip?.Loops ?? false; set => _loops = value; }

    public float Speed { get; set; } = 1;
    public bool IsFrozen { get; set; }

    /// A movement that doesn't loop has come to its end; its last picture stays.
    public bool HasEnded { get; private set; }

    public event Action<string>? Ended;

    public bool Has(string clip) => _sheet?.Clips.ContainsKey(clip) ?? false;

    /// Takes on the figure of that path. One that isn't drawn yet shows as soon as it is.
    public void Wear(string path)
    {
        Sheet = null;
        _look = path;
        Resources.LoadInBackground<FigureSheet>(path).OnDone(sheet =>
        {
            if (_look == path) Sheet = sheet;
        });
    }

    /// The figure that it wears is not drawn yet.
    public bool IsComing => _look is not null;

    /// From its first picture, or as soon as there is a sheet; a name that the sheet doesn't know leaves what runs.
    public void Play(string clip)
    {
        if (_sheet is null || Has(clip)) (Clip, _clip, _time, _loops, HasEnded) = (clip, _sheet?.Clips[clip], 0, null, false);
    }

    public void Step(float seconds)
    {
        if (_clip is not { } clip || IsFrozen || HasEnded) return;
        _time += seconds * Speed / MathF.Max(0.01f, clip.Seconds);
        if (_time < 1) return;
        if (Loops)
        {
            _time %= 1;
            return;
        }
        (_time, HasEnded) = (1, true);
        Ended?.Invoke(Clip);
    }

    /// The picture of this moment, and how the clip moves it around its pivot.
    public Sprite? Now(out Matrix4x4 motion)
    {
        motion = Matrix4x4.Identity;
        if (_clip is not { Frames.Length: > 0 } clip || _sheet is null) return null;
        if (clip.Breath != 0 || clip.Sway != 0)
        {
            var wave = MathF.Sin(_time * MathF.Tau);
            motion = Matrix4x4.CreateScale(1, 1 + clip.Breath * wave, 1) * Matrix4x4.CreateRotationZ(clip.Sway * wave * (MathF.PI / 180));
        }
        return _sheet.Frames[clip.Frames[Math.Min((int)(_time * clip.Frames.Length), clip.Frames.Length - 1)]];
    }
}
