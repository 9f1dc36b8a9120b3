/*
 * Takes both teams' mana from the shown snapshot, cut to whole points: 7.9 becomes 7.
 */
namespace Quarvel.Client.Battle;

public sealed class UpdateManaValueSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (contexts.game.snapshotSet.snap0 is { } shown)
            contexts.game.ReplaceManaValue([(int)shown.PlayerResources[0].Mana, (int)shown.PlayerResources[1].Mana]);
    }
}
