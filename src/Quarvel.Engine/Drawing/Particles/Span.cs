/*
 * Picks random values by adding a random share of the distance to From; a lone number becomes both
 * ends.
 */
namespace Quarvel.Engine;

/// Any value between two.
public readonly record struct Span(float From, float To)
{
    public static implicit operator Span(float always) => new(always, always);
    public static implicit operator Span((float From, float To) ends) => new(ends.From, ends.To);

    internal float Pick(Random random) => From + (To - From) * random.NextSingle();
}
