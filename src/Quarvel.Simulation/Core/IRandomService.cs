namespace Quarvel.Simulation;

public interface IRandomService
{
    /// Draws an index with a chance in proportion to its weight.
    int GetRandomIndex(int[] weights);

    float GetFloat(float min, float max, bool includeMax);
    float GetFloat(bool includeOne);
    int GetInt(int min, int max_excluded);
}
