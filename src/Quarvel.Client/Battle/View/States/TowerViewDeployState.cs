/*
 * Adds to the plain deploy state what a building needs: a progress display over a foreign building
 * site, and the claim on land once it stands. Entering casts the display and hands it to the troop
 * view, whose cleanup the base class calls on leaving. Leaving runs the base steps first, among
 * them CreateViewRange, and then activates the tower on the battlefield.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A building goes up, and claims its land when it stands.
public sealed class TowerViewDeployState(BaseTroopViewController troopView) : TroopViewDeployState(troopView)
{
    public override void OnEnter()
    {
        base.OnEnter();
        // Our own building sites were shown when they were played.
        if (Card?.TROOPTYPE != TroopType.Tower || _troopView.IsAlly || Unit.characterState.value != CharacterState.Deploy || EffectCasterSystem.Instance.Cast(VFXId.BuildProgress, _troopView.Position)?.Get<TowerBuildProgress>() is not { } site) return;
        site.Init(Unit.entityUID.entityUID, _troopView.ArtConfig?.Widthsizepixel ?? 0, Card.Deploytime);
        // The site was cast just now and has to be put above or below the fog to match what we see
        // at this moment.
        site.ChangeLayersRecursively(_troopView.IsSeenPresent ? GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER : GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER);
        _troopView.towerBuildProgress = site;
    }

    public override void OnLeave()
    {
        base.OnLeave();
        Contexts.sharedInstance.game.battlefield.value.ActiveTower(Unit.entityUID.entityUID);
    }

    protected override void CreateViewRange()
    {
        // Called from the base OnLeave, so the range appears when the building is finished, not
        // when it is placed.
        if (BattleSetup.Now.Mode != GameplayMode.LongCastle && _troopView.IsAlly) _troopView.ShowViewRange();
    }
}
