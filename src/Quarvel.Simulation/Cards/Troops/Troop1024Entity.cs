/*
 * Keeps isInvisible in step with the fighting: set at deployment, cleared by OnTriggerAttackState,
 * and set again by Update when the countdown begun in OnTriggerEngage has run out. ShowHiding
 * publishes the state as 1 or 0.
 */
namespace Quarvel.Simulation;

/// Walks inside a hedge until he strikes, and is a hedge again soon after.
public class Troop1024Entity : Troop1000Entity
{
    private const float HideDelay = 1;
    private const float AmbushDelay = 0.6f;

    private float currentCooldownToInvisible;
    private bool startCooldown;

    public override void OnDeploy()
    {
        base.OnDeploy();
        isInvisible = true;
        ShowHiding();
    }

    public override void OnTriggerAttackState()
    {
        startCooldown = false;
        // Only a strike out of hiding is delayed by another 0.6, so this has to be tested before
        // isInvisible is cleared.
        if (isInvisible)
            DelayAttack += AmbushDelay;
        isInvisible = false;
    }

    public override void OnTriggerEngage()
    {
        base.OnTriggerEngage();
        startCooldown = true;
        if (!isInvisible)
            currentCooldownToInvisible = HideDelay;
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        ShowHiding();
        if (!startCooldown || isInvisible)
            return;
        // The update that brings the countdown to zero still returns; hiding follows on the next
        // one.
        if (currentCooldownToInvisible > 0)
        {
            currentCooldownToInvisible -= dt;
            return;
        }
        isInvisible = true;
        startCooldown = false;
    }

    private void ShowHiding() => SetCustomValue(isInvisible ? 1 : 0, EntityCustomValueType.valueSmallerThan_2);
}
