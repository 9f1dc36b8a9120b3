namespace Quarvel.Engine;

/// Whatever has a colour that can be changed over time.
public interface ITinted
{
    Color Color { get; set; }
}
