namespace Quarvel.Server;

/// Who looks for an opponent in one kind of battle. Named after that kind.
internal interface ISearch : IGrainWithStringKey
{
    /// Repeated every few seconds while the player waits: a search that moves forgets everybody.
    Task Wait(Message fighter, int secondsLeft, bool onlyForBot);

    Task Leave(string userId);
}
