namespace Quarvel.Simulation;

public interface IEventService
{
    void Unsubscribe<T>(Action<T> handler, bool keepEvent = false);
    void Subscribe<T>(Action<T> handler);
    void UnsubscribeAll<T>(bool keepEvent = false);
    void UnsubscribeAndClearAllEvents();
    void Publish<T>(T eventMessage);
}
