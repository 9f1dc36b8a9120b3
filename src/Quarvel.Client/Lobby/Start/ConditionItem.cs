using Quarvel.Client.App;

namespace Quarvel.Client.Lobby;

/// One line of what the start-up waits for.
internal sealed class ConditionItem(EConditions id)
{
    public readonly EConditions id = id;
    public bool isPassed;
}
