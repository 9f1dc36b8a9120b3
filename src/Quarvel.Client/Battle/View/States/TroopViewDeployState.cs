/*
 * Brings a unit's picture onto the field and finishes it when deployment ends. OnEnter prepares
 * components and health bar, lets a new arrival drop with sound, and sets it idle. OnLeave removes
 * the building display, reports completion, opens the fog for our own team, and tells the tutorial
 * about the spawn. Subclasses add a view range through CreateViewRange.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// The unit drops onto the field.
public class TroopViewDeployState(BaseTroopViewController troopView) : BaseTroopViewState(troopView)
{
    protected CardConfigData? Card => _troopView.CardConfig;

    public override void OnEnter()
    {
        ExtrapolateViewSystem.Existing?.SetUseExtrapolateView(Unit.entityData.value.cardId, Unit.entityUID.entityUID);
        _troopView.GetRequiredComponents();
        _troopView.CreateHealthBar();
        // A unit that stood there before gets its picture without the fall, the sound and the
        // start of deployment.
        if (!Unit.entityData.value.stoodThere) Arrive();
        Movements?.PlayAnimation(_troopView.GetTroopSide(), TroopState.Idle, false);
    }

    /// <summary>
    /// Idle was started in OnEnter; the base method would play it again with each snapshot.
    /// </summary>
    public override void OnUpdate() { }

    public override void OnLeave()
    {
        _troopView.RemoveBuildProgressEffectImmediately();
        _troopView.OnDeployComplete();
        var game = GameSingleton.Instance;
        var unit = Unit.entityData.value;
        if (game.IsMyTeam(unit.teamId)) _troopView.CreateDefog(true, 0, 0);
        CreateViewRange();
        // Halls and lamps stand there from the beginning.
        if (game.TutorialManager.TutorialOver || unit.cardId >= Fixtures.Lamp) return;
        // A waiting tutorial is resumed before it hears of the new unit. This point is reached
        // only while the tutorial isn't over and for card ids below the lamp's.
        if (game.TutorialManager.PendingTut) MessageBus.Publish(new ResumeTutorial(0.1f));
        MessageBus.Publish(new OnTroopSpawned(Unit.entityUID.entityUID, unit.teamId, unit.cardId));
    }

    /// <summary>
    /// Empty for troops; called in OnLeave after the fog is opened.
    /// </summary>
    protected virtual void CreateViewRange() { }

    private void Arrive()
    {
        // Buildings, and units without a card row, appear in place.
        if (Card?.TROOPTYPE is TroopType.Hero or TroopType.Troop) Fall();
        _troopView.PlaySFX(TroopSoundId.Deploy);
        _troopView.OnStartDeploy();
    }

    private void Fall()
    {
        if (_troopView.GetCharacterMediator()?.animationService is not { } figure) return;
        // Brings a running tween to its end first, so the new fall doesn't compete with an old one
        // for the same transform.
        Tweens.Kill(figure.Transform, complete: true);
        figure.Transform.LocalPosition = ConstantVariables.deployOffsetFromGround;
        // InQuad starts slowly and speeds up like a fall: after half the time a quarter of the way
        // is done.
        figure.Transform.MoveLocalTo(Vector3.Zero, ConstantVariables.deployFallToGroundDuration).Eased(Ease.InQuad).OnComplete(() =>
        {
            // Asked on landing, not at the start, because sight may change during the fall; dust
            // in the fog would betray a hidden unit.
            if (_troopView.IsAlly || _troopView.IsSeenPresent) EffectCasterSystem.Existing?.Cast(VFXId.DustOnGround, _troopView.Position, haveDuration: true);
            // Multiplied by the figure's own scale, so a figure of half size gets half the punch.
            figure.Transform.PunchScale(ConstantVariables.deployPunchScale * figure.Transform.LocalScale, ConstantVariables.deployPunchScaleDuration);
        });
    }
}
