/*
 * Runs timed sequences as routines: one reveals a list of objects, the other publishes camera
 * shakes on the message bus.
 */
using System.Collections;

namespace Quarvel.Client.Kit;

/// Things that appear one after another.
public sealed class EffectShowChildren : Component
{
    public List<SceneObject> listChild = [];
    public float interval = 0.2f;

    /// Comes with each of them.
    public event Action? Shown;

    public void Show()
    {
        // Ends a reveal still under way, which would otherwise switch on children that the next
        // line hides.
        StopRoutines();
        foreach (var child in listChild) child.SetActive(false);
        Run(ShowAll());
    }

    private IEnumerator ShowAll()
    {
        foreach (var child in listChild)
        {
            child.SetActive(true);
            Shown?.Invoke();
            yield return Wait.Seconds(interval);
        }
    }
}

/// Shakes the battle's camera in steps.
public sealed class EffectCameraShake : Component
{
    public int shakeAmount = 1, vibrator = 20;
    public float duration = 0.4f, randomness = 90;
    public System.Numerics.Vector3 streng = new(0.1f, 0.1f, 0);

    public void Shake()
    {
        Run(ShakeInSteps());

        IEnumerator ShakeInSteps()
        {
            // The duration is shared out: 0.4 seconds and 2 shakes give steps of 0.2. With 0
            // shakes the float division gives infinity, and the loop publishes nothing.
            var step = duration / shakeAmount;
            for (var i = 0; i < shakeAmount; i++)
            {
                MessageBus.Publish(new ShakeCameraEvent(new(step, streng, vibrator, randomness), false));
                yield return Wait.Seconds(step);
            }
        }
    }
}
