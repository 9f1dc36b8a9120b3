namespace Quarvel.Server;

/// A player's account, named by his user id. Only messages, texts and numbers travel between accounts.
internal interface IAccount : IGrainWithStringKey
{
    Task<bool> Exists();

    /// Answers the login and tells all that a player hears after it. Who isn't known yet begins here.
    /// The certificate is what he was shown by the server.
    Task<Message[]> Login(Message login, IPlayerLink link, string origin, string certificate);

    /// Carries out an operation; the answers and events for this player in their order. Who asks is there, see `Attach`.
    Task<Message[]> Ask(Message request, IPlayerLink link);

    /// A letter of an operation that concerns two players.
    Task<Message> Receive(string sender, Message letter);

    /// Tells the player something; when nobody is there it waits for the next `Attach`.
    Task Push(Message[] messages);

    /// The player is still there. Repeated, because an account that moves forgets its link, and his search for an opponent; the answer is what he has missed.
    Task<Message[]> Attach(IPlayerLink link, Message? search = null);

    Task Detach(IPlayerLink link);

    /// Calls the player to a table; false when he can't come. The others don't wait long for him.
    [ResponseTimeout("00:00:05")]
    Task<bool> Join(string table, string kind);

    /// The battle doesn't take place. Only whoever is still called to it hears the news.
    Task Leave(string table, params Message[] news);

    /// The same, because he himself never came.
    Task Miss(string table, Message news);

    /// Called until it succeeds; a battle counts once.
    [ResponseTimeout("00:00:05")]
    Task BattleOver(string table, Message result);
}
