namespace Quarvel.Protocol;

/// Hears what a peer has received, inside the caller's `Service`.
public interface IPeerListener
{
    void OnStatusChanged(StatusCode status);

    void OnOperationResponse(Message response);

    void OnEvent(Message eventData);
}
