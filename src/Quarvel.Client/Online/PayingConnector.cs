using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Online;

/// Asks for what costs something. The player waits for the answer; who presses again when it is late waits on, and doesn't pay twice.
public abstract class PayingConnector : ServerConnector
{
    private const float LongestWait = 5;

    private readonly HashSet<OperationsCode> _unanswered = [];

    protected PayingConnector(TCPServer server) : base(server) =>
        MessageBus.Subscribe<RequestRefused>(refusal => _unanswered.Remove(refusal.operation)).AddTo(_disposable);

    public sealed override void OnOperationResponse(Message response)
    {
        // What was asked in a session that is over has no answer.
        if (response.Operation == OperationsCode.Login) _unanswered.Clear();
        else if (_unanswered.Remove(response.Operation)) PopupManager.Instance.HideLoadingPopup();
        OnAnswer(response);
    }

    protected abstract void OnAnswer(Message response);

    /// False while the last wish of its kind is on its way.
    protected bool Pay(OperationsCode code, Parameters? values = null)
    {
        PopupManager.Instance.ShowLoadingPopup(LongestWait);
        if (!_unanswered.Add(code)) return false;
        Send(code, values);
        return true;
    }
}
