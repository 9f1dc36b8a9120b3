namespace Quarvel.Server;

/// A player's account, named by his user id. Only messages, texts and numbers travel between accounts.
internal interface IAccount : IGrainWithStringKey
{
    /// Answers the login and tells all that a player hears after it.
    Task<Message[]> Login(Message login, IPlayerLink link);

    /// Carries out an operation; the answers and events for this player in their order.
    Task<Message[]> Ask(Message request);

    /// A letter of an operation that concerns two players.
    Task<Message> Receive(string sender, Message letter);

    /// Tells the player something, if he is there.
    Task Push(Message message);

    /// The player is still there. Repeated, because an account that moves forgets its link.
    Task Attach(IPlayerLink link);

    Task Detach(IPlayerLink link);
}
