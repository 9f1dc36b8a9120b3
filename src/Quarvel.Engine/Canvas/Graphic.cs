namespace Quarvel.Engine;

/// <summary>Something visible on a canvas: a picture, a text. It fills the rectangle of its object.</summary>
public abstract class Graphic : Component, ITinted
{
    public Color Color { get; set; } = Color.White;

    /// <summary>Stops the pointer here, whether or not anything answers.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <param name="tint">Fading that comes from the groups above.</param>
    public abstract void Draw(Painter painter, Color tint);
}
