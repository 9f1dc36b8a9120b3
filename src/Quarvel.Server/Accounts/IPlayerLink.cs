namespace Quarvel.Server;

/// The way to a player who is online, kept by the gateway that holds his connection.
internal interface IPlayerLink : IGrainObserver
{
    /// What others have done. A player's own deeds are told in his answers: a push may come late.
    void Push(Message[] messages);

    /// How his battle looks now, when no stream brings it to him. False when he isn't there to see it.
    Task<bool> Show(Message picture);

    /// Somebody else plays this account now.
    void Dismiss();
}
