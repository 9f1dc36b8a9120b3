/*
 * Predicts the player's deploys: an accepted input becomes ghosts, a progress display and a mana
 * reservation, tied together by groupId, the number of the deploy's first unit. OnManaValue brings
 * the server's mana, and CountMana subtracts the reservations from it. A ghost leaves through
 * SetUseExtrapolateView when the server's unit appears, or through Forget when it times out or is
 * refused. Either way the reservation is given back once for the whole deploy. OnUpdate publishes
 * the spendable mana at intervals.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// Shows what the player deploys before the server does, and sets its mana aside.
public sealed class ExtrapolateViewSystem : LocalSingleton<ExtrapolateViewSystem>, IManaValueListener
{
    private const float updateTimeStep = 0.4f;
    private const int MostMana = 999999;

    /// Seconds beyond its deploy time after which a ghost gives up, once the server has answered.
    private const float Patience = 1.2f;

    private readonly Bag _disposable = new();
    private readonly List<ExtrapolateView> listVisualObject = [];
    private readonly List<DeployUnitProgressBar> listDeployUnitFX = [];
    private readonly List<TowerBuildProgress> listDeployTowerFX = [];
    /// <summary>
    /// Price set aside for each deploy, keyed by groupId and not by card, so two plays of the same
    /// card are held apart.
    /// </summary>
    private readonly Dictionary<int, int> idToExtrapolateMana = [];
    private GameContext gameContext = null!;
    private GameEntity? entity;
    /// <summary>
    /// currentMana is worked out from the other two, so CountMana has to follow a change to either
    /// of them.
    /// </summary>
    private int extrapolateMana, serverMana, currentMana;
    private float timeTracking;

    /// Numbers of units that the server has not confirmed.
    public IEnumerable<int> PendingUids => listVisualObject.Select(ghost => ghost.UID);

    public int GetCurrentMana() => currentMana;
    public int GetExtrapolatedMana() => extrapolateMana;
    public bool IsPending(int cardId) => listVisualObject.Exists(ghost => ghost.troopID == cardId);

    protected override void OnStart()
    {
        gameContext = Contexts.sharedInstance.game;
        entity = gameContext.CreateEntity();
        entity.AddManaValueListener(this);
        MessageBus.Subscribe<InputFilterData>(OnEventReceiver).AddTo(_disposable);
        if (gameContext.hasManaValue) serverMana = currentMana = gameContext.manaValue.value[BattleSetup.Now.Team];
    }

    protected override void OnUpdate()
    {
        timeTracking += Time.Delta;
        if (timeTracking < updateTimeStep) return;
        timeTracking = 0;
        MessageBus.Publish(new OnClientManaValueUpdated(currentMana));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _disposable.Dispose();
        // Only an entity that is still enabled is destroyed here; one that has already been
        // destroyed is left alone.
        if (entity is { isEnabled: true }) entity.Destroy();
    }

    public void OnManaValue(GameEntity entity, int[] value)
    {
        var mana = value[BattleSetup.Now.Team];
        // Leaving early on an unchanged value also keeps the timer running, so repeated reports do
        // not put off the next publish.
        if (mana == serverMana) return;
        serverMana = mana;
        CountMana();
        // Starts a full step again, so the new value is published about 0.4 seconds from now.
        timeTracking = 0;
    }

    public void OnEventReceiver(InputFilterData input)
    {
        // The list pattern turns away both a null and an empty troopUid, and takes the first
        // number as groupId.
        if (input.teamId != BattleSetup.Now.Team || input.troopUid is not [var groupId, ..]) return;
        float fillTime;
        if (GameResources.IsTroopNeedExtrapolate(input))
        {
            if (GameSingleton.Instance.CardManager.GetCardConfigData(input.troopIdSelecting) is not { } card) return;
            // The units enter the predicted battlefield under their numbers, and Forget takes each
            // one out again by its ghost's UID.
            gameContext.battlefield.value.AddUnit(input);
            CreateGhosts(input, card, groupId);
            fillTime = card.Deploytime;
        }
        else
        {
            // No ghost is made here, so the bar fills in the time the queued Snapshots take to
            // play: five in the queue give five times FRAME_DELTATIME.
            fillTime = gameContext.snapshotQueue.value.Count * BattleConfigs.FRAME_DELTATIME;
        }
        // Building sites have a ring of their own.
        if (input.troopType == TroopType.Tower) return;
        // A bar that is already listed is not added again, because RemoveDeployFXsImmediately
        // takes out just one entry for each call.
        if (EffectCasterSystem.Instance.CreateDeployProgressBar(true, input.validatedPosition, fillTime, false, groupId, Reach(input.cardData)) is { } bar && !listDeployUnitFX.Contains(bar)) listDeployUnitFX.Add(bar);
    }

    /// Around the feet of all who come with a card.
    private static float Reach(CardConfigData? card)
    {
        var reach = 0f;
        // Takes the longest offset in the formation. Without a card the comparison with null is
        // false, the loop does not run, and AroundOne alone remains.
        for (var i = 0; i < card?.Count; i++) reach = Math.Max(reach, GameSingleton.Instance.GameConfigManager.GetOffsetWithFormation(card.Spawnformation, i).Length());
        return reach + EffectCasterSystem.AroundOne;
    }

    private void CreateGhosts(InputFilterData input, CardConfigData card, int groupId)
    {
        var singleton = GameSingleton.Instance;
        // Turns seconds into whole Snapshots and drops the fraction. A card with a Deploytime of 1
        // gets as many as fit into 2.2 seconds.
        var frameStep = (int)((card.Deploytime + Patience) / BattleConfigs.FRAME_DELTATIME);
        var template = singleton.VisualDatabaseManager.GetExtrapolateView();
        // The shorter of the card's count and the list of numbers decides, so no index runs past
        // troopUid.
        for (var i = 0; i < card.Count && i < input.troopUid!.Length; i++)
        {
            var at = input.validatedPosition + singleton.GameConfigManager.GetOffsetWithFormation(card.Spawnformation, i);
            // If the pool gives nothing, this one ghost is skipped and the others still appear.
            if (Pool.Spawn(template, Owner, new(at, 0))?.Get<ExtrapolateView>() is not { } ghost) continue;
            ghost.Init(this, input.troopUid[i], frameStep, input, groupId);
            if (!listVisualObject.Contains(ghost)) listVisualObject.Add(ghost);
        }
        if (card.TROOPTYPE == TroopType.Tower) ShowBuilding(input, card, groupId);
        // Called once for the whole deploy and not for each ghost, since the price is for the
        // card.
        IncreaseExtrapolateMana(input, card, groupId);
        if (input is not { troopType: TroopType.Hero, troopIdSelecting: 0 }) return;

        // Her bell is heard all around where she lands.
        var radius = singleton.GameConfigManager.GetSkillSpellValue(500, SkillValueType.Radius, 1);
        EffectCasterSystem.Instance.CastSkillRange(input.teamId, radius, input.validatedPosition, 1);
        EffectCasterSystem.Instance.CreateTemporaryDefog(new(input.validatedPosition, 0), radius, 1);
    }

    private void ShowBuilding(InputFilterData input, CardConfigData card, int groupId)
    {
        if (EffectCasterSystem.Instance.Cast(VFXId.BuildProgress, new(input.validatedPosition, 0))?.Get<TowerBuildProgress>() is not { } site) return;
        // A card without art data gets a width of 0.
        site.Init(groupId, GameSingleton.Instance.GameConfigManager.GetArtConfigData(card.Id)?.Widthsizepixel ?? 0, card.Deploytime);
        site.ChangeLayersRecursively(GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER);
        if (!listDeployTowerFX.Contains(site)) listDeployTowerFX.Add(site);
    }

    /// The server's unit is here: all ghosts of its deploy go.
    public void SetUseExtrapolateView(int troopID, int troopUID)
    {
        // Runs backwards because RemoveAt shifts the later entries down, and a forward loop would
        // skip one.
        for (var i = listVisualObject.Count - 1; i >= 0; i--)
        {
            var ghost = listVisualObject[i];
            if (ghost.groupId != troopUID) continue;
            // Just the ghost that bears the group's number gives the mana back, so a deploy of
            // three does not return its price three times.
            if (ghost.UID == troopUID) DecreaseExtrapolateMana(troopID, troopUID);
            listVisualObject.RemoveAt(i);
            ghost.SetUsed();
        }
    }

    public void RemoveDeployFXsImmediately(int troopUID)
    {
        if (listDeployUnitFX.Find(bar => bar.troopUID == troopUID) is { } bar)
        {
            listDeployUnitFX.Remove(bar);
            bar.Clear();
        }
        if (listDeployTowerFX.Find(site => site.troopUID == troopUID) is { } site)
        {
            listDeployTowerFX.Remove(site);
            site.Clear();
        }
    }

    /// The server refused this play.
    public void TakeBack(int groupId)
    {
        RemoveDeployFXsImmediately(groupId);
        // FindAll makes a list of its own. Each removal takes the ghost out of listVisualObject
        // through Forget, which would break a loop over that list.
        foreach (var ghost in listVisualObject.FindAll(ghost => ghost.groupId == groupId)) ghost.RemoveExtrapolateViewImmediately();
    }

    /// A ghost that nobody confirmed.
    internal void Forget(ExtrapolateView ghost)
    {
        // A ghost that is no longer listed has been settled already, so neither its mana nor its
        // unit is touched again.
        if (!listVisualObject.Remove(ghost)) return;
        var input = ghost.inputFilterData!;
        // Each ghost comes with its own UID, but the reservation is stored under the first one.
        // For units 20, 21 and 22, only 20 finds a price to give back.
        if (GameResources.IsTroopCostManaToBuy(input)) DecreaseExtrapolateMana(ghost.troopID, ghost.UID);
        gameContext.battlefield.value.RemoveUnit(ghost.UID);
    }

    private void IncreaseExtrapolateMana(InputFilterData input, CardConfigData card, int groupId)
    {
        // Skills reserve nothing, and TryAdd refuses a groupId that is already held, so one deploy
        // cannot be charged twice.
        if (!GameResources.IsTroopCostManaToBuy(input) || !idToExtrapolateMana.TryAdd(groupId, card.Manacost)) return;
        extrapolateMana += card.Manacost;
        CountMana();
        // The player sees the price at once.
        timeTracking = updateTimeStep;
    }

    private void DecreaseExtrapolateMana(int troopID, int uid)
    {
        // Remove hands back the price stored at the time of play and deletes it, so a second call
        // for the same uid changes nothing.
        if (troopID < 0 || extrapolateMana <= 0 || !idToExtrapolateMana.Remove(uid, out var reserved)) return;
        extrapolateMana = Math.Clamp(extrapolateMana - reserved, 0, MostMana);
        CountMana();
    }

    /// <summary>
    /// Never falls below zero: with 3 from the server and 5 reserved, the player has 0 to spend and
    /// not −2.
    /// </summary>
    private void CountMana() => currentMana = Math.Clamp(serverMana - extrapolateMana, 0, MostMana);
}
