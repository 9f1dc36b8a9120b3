/*
 * Holds mana and its capacity; neither setter limits the other value.
 */
namespace Quarvel.Simulation;

public class PlayerResources
{
    public float Mana { get; set; }
    public int Capacity { get; set; }

    public override string ToString() => $"Mana {Mana}, cap {Capacity}";
}
