/*
 * Fills a ring from empty over a number of seconds. Init sets the duration, side colour and zero,
 * SetActive starts the clock, and OnUpdate then adds frame time while the bar is active.
 */
namespace Quarvel.Client.Battle;

/// How far somebody is with lighting a lamp.
public sealed class ManaSpringTransformProgressBar : Component
{
    public GaugeRenderer _spriteRenderer = null!;

    private float currentTransfromTime, transformTime;
    private bool isActive;

    public void Init(float duration, bool isAlly)
    {
        (transformTime, currentTransfromTime) = (duration, 0);
        _spriteRenderer.LowColor = _spriteRenderer.HighColor = isAlly ? GameplayGeneralVariables.COLOR_DEPLOY_ALLY : GameplayGeneralVariables.COLOR_DEPLOY_ENEMY;
        _spriteRenderer.Amount = 0;
    }

    public void OnUpdate(float dt)
    {
        if (!isActive) return;
        currentTransfromTime += dt;
        // With a duration of 4 seconds, 1 second gives 0.25; a duration of zero or less leaves the
        // ring empty instead of dividing by it.
        _spriteRenderer.Amount = transformTime > 0 ? currentTransfromTime / transformTime : 0;
    }

    public void SetActive(bool active)
    {
        isActive = active;
        Owner.SetActive(active);
    }

    public void ProcessReveal(bool isSeen)
    {
        // Sight alone must not switch on the ring of a team that lights nothing.
        if (isActive) Owner.SetActive(isSeen);
    }
}
