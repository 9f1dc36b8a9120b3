namespace Quarvel.Server;

/// An operation that concerns a second player, or asks somebody else. `Run` sends a letter to his account, where `Receive` reads it.
/// The other one is changed first, and so that a repetition does no harm; then the own record, without an `await` in between.
internal interface IOperationWithOthers
{
    Task Run(Player player, Message request);

    /// What `other` is told here is pushed to him; the result goes back to the sender, a `Refusal` too.
    Parameters? Receive(Player other, string sender, Message letter) => throw new Refusal(ErrorCode.RequestNotImplement, "Nobody writes such letters");
}
