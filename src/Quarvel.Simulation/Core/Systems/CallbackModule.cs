namespace Quarvel.Simulation;

/// Runs delayed steps of units at the frame in which they are due. Nothing is cancelled: each step checks what it needs.
public class CallbackModule : ISubSystem
{
    // The running sum and the due times are rounded differently; this keeps a frame's own steps out of it.
    private const float approximationNumber = 0.0001f;

    private readonly List<CallbackData> callbackList = [];
    private float timeElapsed;
    private float nextTimeElapsed;

    private readonly record struct CallbackData(float Due, int Uid, Delegate? Callback, int Argument);

    public int Count => callbackList.Count;

    public void AddCallback(int uid, float activateTime, Action<float> callback) =>
        callbackList.Add(new CallbackData(activateTime, uid, callback, 0));

    public void AddCallback(int uid, float activateTime, Action<float, int> callback, int argument) =>
        callbackList.Add(new CallbackData(activateTime, uid, callback, argument));

    /// The unit's pending steps run out without doing anything.
    public void DeactiveCallback(int uid)
    {
        for (var i = 0; i < callbackList.Count; i++)
            if (callbackList[i].Uid == uid)
                callbackList[i] = callbackList[i] with { Callback = null };
    }

    public void Reset() => timeElapsed = nextTimeElapsed = 0;

    public void Update(float dt)
    {
        nextTimeElapsed += dt;
        for (var i = callbackList.Count - 1; i >= 0; i--)
        {
            var (due, _, callback, argument) = callbackList[i];
            if (nextTimeElapsed < due + approximationNumber)
                continue;
            // Removed first: a step that fails must not fail again in every later frame.
            callbackList.RemoveAt(i);
            switch (callback)
            {
                case Action<float, int> withArgument:
                    withArgument(due - timeElapsed, argument);
                    break;
                case Action<float> plain:
                    plain(due - timeElapsed);
                    break;
            }
        }
        timeElapsed = nextTimeElapsed;
    }
}
