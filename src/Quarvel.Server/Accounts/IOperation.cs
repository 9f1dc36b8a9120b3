namespace Quarvel.Server;

/// What a player can ask for. The class is named after its code in `OperationsCode`, and is found by that name.
/// First check, then change: whoever throws a `Refusal` must not have changed anything.
internal interface IOperation
{
    void Run(Player player, Message request);
}
