namespace Quarvel.Engine;

/// <summary>Whatever has a colour that can be changed over time.</summary>
public interface ITinted
{
    Color Color { get; set; }
}
