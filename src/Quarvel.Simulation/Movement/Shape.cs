namespace Quarvel.Simulation;

/// What a body or an attack area looks like from above.
public abstract class Shape;

/// A circle in circle coordinates, so an ellipse on the field.
public sealed class ElipseShape(float radius) : Shape
{
    public readonly float radius = radius;
}

public sealed class RectShape(float halfWidthX, float halfHeightY) : Shape
{
    public readonly float halfWidthX = halfWidthX;
    public readonly float halfHeightY = halfHeightY;
}
