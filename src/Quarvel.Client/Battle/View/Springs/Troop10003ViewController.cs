/*
 * Shows who holds the lens, how far it is charged and when it fires. OnUpdateDataFromSnapshot
 * unpacks owner and remaining charge from the entity's flags, and on a new owner changes the look,
 * starts the charge and publishes the capture. OnUpdate separately turns the entity's attack flag
 * into a shot. The two share thisTeamID, which the capture sets and the shot reports.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// A team took the lighthouse lens.
public readonly record struct OnTeamCaptureCrystalArcane(int teamID);

/// The old lighthouse lens: whoever holds it burns the other side's hall with it.
public sealed class Troop10003ViewController : BaseViewController, ITroopView
{
    /// <summary>
    /// The lowest three bits count the charge still missing in sevenths; the owner begins at bit 3.
    /// </summary>
    private const int LeftBits = 7, OwnerShift = 3, ChargeSteps = 7;
    /// <summary>
    /// Seconds of charging when the card has no row.
    /// </summary>
    private const float NoRow = 10;
    /// <summary>
    /// Least time between two shots, in seconds of the unscaled clock.
    /// </summary>
    private const double delaySendLogin = 1;

    // Pieces of the template
    public CrystalArcaneViewController crystalArcaneViewController = null!;
    /// <summary>
    /// The lens template sets none, so callers of GetCharacterMediator have to expect null.
    /// </summary>
    public CharacterMediator? characterMediator;

    /// <summary>
    /// currentState holds the owner as sent, 0 for nobody and 1 or 2 for a team; thisTeamID is one
    /// less and keeps the last holder after a return to neutral.
    /// </summary>
    private int currentState, thisTeamID;
    private float chargeTime;
    private double _nextShot;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        cardConfig = gameSingleton.CardManager.GetCardConfigData(entity.entityData.value.cardId, false);
        chargeTime = cardConfig?.Deplaybtwattack ?? NoRow;
        (currentState, _nextShot) = (0, 0);
        crystalArcaneViewController.InitDefault();
        crystalArcaneViewController.RequestViewNeutral();
        characterMediator?.Init(entity);
    }

    public void OnUpdateDataFromSnapshot()
    {
        var flags = entity!.entityData.value.ccFlag;
        // Flags of 19 are 16 + 3: owner 2, and with 10 seconds of charging 10 * 3 / 7, about 4.3
        // seconds, are left.
        var (left, owner) = (chargeTime * (flags & LeftBits) / ChargeSteps, flags >> OwnerShift);
        // The charge is taken over only when the owner changes; later snapshots with the same
        // owner don't correct it.
        if (owner == currentState) return;
        currentState = owner;
        switch (owner)
        {
            case 0:
                LogMessage.Log($"10003 back to neutral {thisTeamID}");
                crystalArcaneViewController.RequestViewNeutral();
                break;
            case 1 or 2:
                thisTeamID = owner - 1;
                LogMessage.Log($"10003 client apply team id {thisTeamID}");
                crystalArcaneViewController.RequestViewByTeamID(thisTeamID);
                LogMessage.Log($"10003 charge {thisTeamID}");
                // Passes the time already charged, not the time left: about 5.7 of 10 seconds in
                // the example above.
                crystalArcaneViewController.StartCharge(chargeTime - left, chargeTime);
                MessageBus.Publish(new OnTeamCaptureCrystalArcane(thisTeamID));
                break;
            default:
                LogMessage.Log("10003 ufo");
                break;
        }
    }

    public override void OnUpdate(float dt)
    {
        // The attack flag isn't cleared on this way out, so a shot that comes during a pause or
        // too early can still be fired later.
        if (contexts.game.isPausedGame || !entity!.isCharacterAttack || Time.UnscaledNow < _nextShot) return;
        // The last snapshot of a battle stays: its shot is not fired again at the ruin.
        entity.isCharacterAttack = false;
        _nextShot = Time.UnscaledNow + delaySendLogin;
        crystalArcaneViewController.Shoot();
        PlaySFX(TroopSoundId.Attack);
        GameplayAnalyticsTracking.Existing?.OnChargeCannonDealDamage(thisTeamID);
        LogMessage.Log($"10003 attack {thisTeamID}");
    }

    public Vector3 GetCharacterPartPosition(CharacterPartType partType, Vector3 offset = default) => Position;
    public TroopType GetTroopType() => TroopType.CrystalArcane;
    public CharacterMediator? GetCharacterMediator() => characterMediator;
}
