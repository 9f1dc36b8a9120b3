using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// A pack that stands, hops because something in it wants out, or opens.
public sealed class PackFigure : Component
{
    /// How much larger the picture is in which a pack stands on a shelf.
    private const float Shelf = 1.42f;

    private FigureImage _image = null!;

    /// Stands there until all its movements are painted.
    private Image _still = null!;

    private PackGlitter _glitter = null!;
    private CardPackType? _type;
    private string _clip = "Idle";

    internal PackFigure Make(float size)
    {
        // Most packs are 42 units large, and painted around their middle.
        _image = Owner.Part("Pack", 0, size / 2, 0, 0).Add<FigureImage>();
        _image.BlocksTouches = false;
        _image.Transform.LocalScale = new(size / 42);
        _still = Owner.Picture("Still", "GUI/Packs/Stand_0", 0, size * Shelf / 2, new(size * Shelf));
        (_still.BlocksTouches, _still.Placeholder) = (false, Color.Clear);
        _glitter = PackGlitter.Build(Owner, 0, size / 2, size);
        return this;
    }

    public Color Color { set => _image.Color = _still.Color = value; }
    public bool IsFrozen { get => _image.Player.IsFrozen; set => _image.Player.IsFrozen = value; }

    /// Its pictures have come.
    public bool IsReady { get; private set; }

    /// Pictures that were given up with another scene come anew.
    public void Show(CardPackType type)
    {
        if (_type != type) (_type, _image.Player.Sheet, IsReady) = (type, null, false);
        _still.Sprite = Resources.Load<Sprite>($"GUI/Packs/Stand_{(int)type}");
        _still.Owner.SetActive(!IsReady);
        _glitter.Show(type);
        Resources.LoadInBackground<FigureSheet>(GamePictures.Pack(type)).OnDone(sheet =>
        {
            if (_type != type) return;
            IsReady = true;
            _still.Owner.SetActive(false);
            if (_image.Player.Sheet == sheet) return;
            _image.Player.Sheet = sheet;
            Play(_clip);
        });
    }

    public void Stand() => Play("Idle");
    public void Hop() => Play("Openable");

    /// Its lid is lifted from inside.
    public void Tremble() => Play("Ajar");

    /// It stays open.
    public void Open()
    {
        Play("Open");
        _glitter.Burst();
    }

    private void Play(string clip)
    {
        _clip = clip;
        if (_image.Player.Sheet is not null) _image.Player.Play(clip);
    }
}
