namespace Quarvel.Engine;

/// <summary>Something visible on a canvas: a picture, a text. It fills the rectangle of its object.</summary>
public abstract class Graphic : Component, ITinted
{
    public virtual Color Color { get; set; } = Color.White;

    /// <summary>Fades it apart from its colour.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Stops the pointer here, whether or not anything answers.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>What a control lays over it: pressed, locked.</summary>
    internal Color Shade { get; set; } = Color.White;

    /// <summary>May be drawn a little outside its rectangle.</summary>
    protected internal virtual bool Overflows => false;

    /// <param name="tint">Fading and shading that come from controls and groups above.</param>
    public abstract void Draw(Painter painter, Color tint);
}
