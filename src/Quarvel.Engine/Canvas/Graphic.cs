namespace Quarvel.Engine;

/// Something visible on a canvas: a picture, a text. It fills the rectangle of its object.
public abstract class Graphic : Component, ITinted
{
    public virtual Color Color { get; set; } = Color.White;

    /// Fades it apart from its colour.
    public float Alpha { get; set; } = 1;

    /// Stops the pointer here, whether or not anything answers.
    public bool BlocksTouches { get; set; } = true;

    /// Canvas units along its edges where a finger feels nothing: a shadow, or light.
    public float Rim { get; set; }

    /// What a control lays over it: pressed, locked.
    internal Color Shade { get; set; } = Color.White;

    /// May be drawn a little outside its rectangle.
    protected internal virtual bool Overflows => false;

    /// Whether it can be drawn. If not, it soon can.
    public virtual bool IsPainted => true;

    /// `tint`: Fading and shading that come from controls and groups above.
    public abstract void Draw(Painter painter, Color tint);
}
