namespace Quarvel.Simulation;

/// Runs once a frame, after the moves and before the units.
public interface ISubSystem
{
    void Update(float dt);
}
