/*
 * Puts a tinted figure on the field and counts down until it is replaced or gives up. SetUsed ends
 * it when ExtrapolateViewSystem has found the server's unit. RemoveExtrapolateViewImmediately ends
 * it after a timeout or a refusal, and also undoes the system's bookkeeping through Forget. Both
 * finish in ReturnPool, which empties the state before the next Init.
 */
using System.Collections;
using System.Numerics;

namespace Quarvel.Client.Battle;

/// The ghost of a unit that was played and has not come yet.
public sealed class ExtrapolateView : Component
{
    private ExtrapolateViewSystem? system;
    private CharacterMediator? troopExtrapolateView;

    /// −1 while it waits in the pool.
    public int UID { get; private set; } = -1;

    public int troopID { get; private set; }

    /// The number of the first unit of its deploy.
    public int groupId { get; private set; }

    public InputFilterData? inputFilterData { get; private set; }

    /// `frameStep`: Snapshots until it gives up.
    public void Init(ExtrapolateViewSystem system, int uid, int frameStep, InputFilterData input, int groupId)
    {
        (this.system, UID, inputFilterData, troopID, this.groupId) = (system, uid, input, input.troopIdSelecting, groupId);
        troopExtrapolateView = Contexts.sharedInstance.meta.viewService.instance.CreateTroopView(troopID, Owner, Vector3.Zero);
        troopExtrapolateView?.LookLikeGhost(GameplayGeneralVariables.COLOR_WHITE_TRANSPARENT);
        Run(WaitForServer(frameStep));
    }

    public void SetUsed()
    {
        // The wait must stop first, or it would go on counting for an object that is back in the
        // pool.
        StopRoutines();
        ReturnPool();
    }

    public void RemoveDeployFXs() => system?.RemoveDeployFXsImmediately(groupId);

    public void RemoveExtrapolateViewImmediately()
    {
        // Forget reads this ghost's UID and input, so it has to come before ReturnPool sets UID to
        // −1.
        system?.Forget(this);
        InputFilter.Existing?.ReleaseUid(UID);
        ReturnPool();
    }

    private IEnumerator WaitForServer(int frameStep)
    {
        while (frameStep > 0)
        {
            yield return Wait.Seconds(BattleConfigs.FRAME_DELTATIME);
            // While a lesson speaks, nobody can come.
            while (Contexts.sharedInstance.game.isPausedGame) yield return null;
            if (!CanStandHere()) break;
            // The count stands still while the deck still awaits this deploy. Without an input
            // filter it runs down.
            if (InputFilter.Existing?.GameplayCardDeck.IsAwaited(groupId) != true) frameStep--;
        }
        // This needs system, which the next call sets to null.
        RemoveDeployFXs();
        RemoveExtrapolateViewImmediately();
    }

    private bool CanStandHere() =>
        inputFilterData?.cardData is not { } card || GameArea.ValidateBuildablePosition(Transform.Position.AsVector2(), card.Collisionradius, card.TROOPTYPE);

    private void ReturnPool()
    {
        troopExtrapolateView?.LeaveGhost();
        (troopExtrapolateView, system, UID) = (null, null, -1);
        Pool.Recycle(Owner);
    }
}
