/*
 * Brings units into the battle and decides whether a card may be played. SpawnTroop finds the
 * card, checks place and mana, settles the unit id, pays, and creates one unit or a formation.
 * AddEntity then enters each unit in the entity list and the id table, which must agree, and
 * announces it on the event bus. Castles skip the card checks and go straight to AddEntity, while
 * mana springs take the SpawnTroop path without paying.
 */
using System.Numerics;

namespace Quarvel.Simulation;

public partial class BattleSimulator
{
    private const int ManaSpringId = 10000;
    private const int CrystalId = 10003;
    /// <summary>
    /// The id table has 256 slots, so ids 252 to 255 leave room for four springs.
    /// </summary>
    private const int FirstSpringUid = 252;
    /// <summary>
    /// Ids 2 and 3 belong to the castles, so players' units start above them.
    /// </summary>
    private const int FirstTroopUid = 4;
    private const int FirstSummonedUid = DataPacker.troopCountThreshold;

    public int[]? GetFreeUid(int teamId, int numberUid, bool isSummonedEntity) =>
        _generateTroopUidModule.GetUids(teamId, numberUid, isSummonedEntity);

    /// Brings a card into the battle: nothing when it is refused, else its units, in a list that is good for this tick.
    /// `needValidate` is for players' inputs: their cards come from the deck.
    public List<BaseGameEntity>? SpawnTroop(
        int teamId, int cardid, int uId, Vector2 position, int startDeployFrame,
        bool needValidate, bool isConsumeMana, bool isSpawnWithFormation,
        CardData? inputCardData = null, bool isSummonedType = false)
    {
        var cardData = inputCardData ?? FindCardData(teamId, cardid, needValidate);
        var card = cardData is null ? null : FindCard(cardData.cardId);
        // TakeUid comes last because it may draw a fresh id and change uId, which is worth doing
        // only for a card that is otherwise accepted.
        if (card is null || !IsAllowed(teamId, card, position, isConsumeMana) || !TakeUid(teamId, needValidate, ref uId))
        {
            // Whoever asked had the id reserved for this unit.
            if ((uint)uId < (uint)_idToEntity.Length && GetEntity(uId) is null)
                _generateTroopUidModule.OnRemoveUnit(uId);
            return null;
        }
        if (isConsumeMana)
            ComsumeMana(teamId, card.Manacost, 1);

        var spawned = RentList();
        Spawn(uId, 0);
        // A card with Count 3 asks for two more ids and fills places 1 and 2; when no ids are
        // given, the first unit stands alone.
        if (!isSpawnWithFormation || card.Count <= 1 || GetFreeUid(teamId, card.Count - 1, false) is not { } uids)
            return spawned;
        for (var i = 0; i < uids.Length; i++)
            Spawn(uids[i], i + 1);
        return spawned;

        void Spawn(int uid, int place)
        {
            var start = position + ConfigManager.GetOffsetWithFormation(card.Spawnformation, place, teamId);
            var entity = GameEntityFactory.CreateEntity(teamId, uid, start, cardData!, ConfigManager, startDeployFrame, gameMode);
            spawned.Add(entity);
            AddEntity(entity, true, isSummonedType);
        }
    }

    /// <summary>
    /// A null entity or one whose id is in use is ignored without an error.
    /// </summary>
    public void AddEntity(BaseGameEntity? entity, bool isTroop, bool isSummonedType)
    {
        if (entity is null || GetEntity(entity.EntityId) is not null)
            return;
        // Buildings are entered in gameMovement here; RemoveEntityAt takes out only those whose
        // card type is Tower.
        if (isTroop && entity.TroopType is TroopType.Castle or TroopType.ManaSpring or TroopType.Tower)
            gameMovement.AddTower(entity, true);
        entity.isSummoned = isSummonedType;
        entity.SetCustomValue(isSummonedType ? 1 : 0, EntityCustomValueType.valueSmallerThan_2);
        // Init runs before the unit is in the list and the id table, so GetEntity does not find it
        // yet during this call.
        entity.Init(this);

        _generateTroopUidModule.OnAddUnit(entity.EntityId);
        _entityDataList.Add(entity);
        _idToEntity[entity.EntityId] = entity;

        var card = entity.EntityStat.configData;
        // Some heroes' skills stand or fight like a building or a troop, but nobody has played one.
        var (cardId, type) = SimulatorTools.IsSkillId(card.Id) ? (500, TroopType.HeroSkill) : (card.Id, entity.TroopType);
        // Published last, so that subscribers can already look the unit up by its id.
        eventBus.Publish(new SpawnTroopEvent(cardId, entity.TeamId, type, card.RARITY, card.Manacost));
    }

    /// Towers need free ground; everybody else may stand anywhere.
    public bool ValidateBuildablePosition(Vector2 position, float range, TroopType troopType)
    {
        if (troopType != TroopType.Tower)
            return true;
        // Collision ranges between units are measured in circle space, while the obstacle check
        // takes the plain field position.
        var inCircles = position.Vector2InCirSystem();
        if (gameMovement.HasObstacle(position))
            return false;
        foreach (var entity in _entityDataList)
            if (entity.TroopType is TroopType.Tower or TroopType.ManaSpring or TroopType.Castle
                && entity.IsInCollisionRange(inCircles, range))
                return false;
        return true;
    }

    /// Whether a player's card would be accepted now, without spending anything.
    private bool CanDeploy(int teamId, int cardId, Vector2 position) =>
        FindCardData(teamId, cardId, true) is { } cardData
        && FindCard(cardData.cardId) is { } card
        && IsAllowed(teamId, card, position, true)
        && Territory.Allows(this, teamId, cardId, position);

    /// <summary>
    /// The deck's own card wins. Otherwise a hero skill, or any card when needValidate is false,
    /// gets the hero's level, so only a validated card that is neither in the deck nor a skill
    /// gives null. PrepareDeck has made sure that heroData is set.
    /// </summary>
    private CardData? FindCardData(int teamId, int cardId, bool needValidate)
    {
        if (deckData[teamId].GetCardData(cardId) is { } inDeck)
            return inDeck;
        // A hero's skill is as good as its hero.
        if (SimulatorTools.IsSkillId(cardId) || !needValidate)
            return new CardData(cardId, deckData[teamId].heroData!.cardLevel);
        Log.LogDebug($"Troop is not in deck{cardId}");
        return null;
    }

    /// <summary>
    /// Null for an id without config, which callers treat as a refusal.
    /// </summary>
    private CardConfigData? FindCard(int cardId)
    {
        var card = ConfigManager.GetCardConfigData(cardId);
        if (card is null)
            Log.LogDebug($"Card: {cardId} has no config!");
        return card;
    }

    /// <summary>
    /// Spends nothing. The castle is looked up for hero cards only, so other cards can be spawned
    /// before the castles exist, as the constructor does with the springs.
    /// </summary>
    private bool IsAllowed(int teamId, CardConfigData card, Vector2 position, bool isConsumeMana) =>
        (card.TROOPTYPE != TroopType.Hero || GetCastle(teamId).isHeroStandOnCastle)
        && ValidateBuildablePosition(position, card.Collisionradius, card.TROOPTYPE)
        && (!isConsumeMana || ValidateManaCost(teamId, card.Manacost, 1));

    /// The proposed id, or a fresh one when that is taken or not the player's to take.
    private bool TakeUid(int teamId, bool isProposed, ref int uId)
    {
        // The lowest bit of an id is its team: team 1 may propose 5 or 7, but 6 is replaced by a
        // fresh id. Ids that are not proposed skip the range check, which lets springs use 252 and
        // up.
        var isGood = !isProposed || (uId is >= FirstTroopUid and < FirstSummonedUid && (uId & 1) == teamId);
        if (isGood && GetEntity(uId) is null)
            return true;
        // Anything but exactly one id counts as failure and leaves uId as it was.
        if (GetFreeUid(teamId, 1, false) is not [var fresh])
            return false;
        uId = fresh;
        return true;
    }

    /// <summary>
    /// The id is 2 for team 0 and 3 for team 1; GetCastle and the game over check in UpdateEntities
    /// rely on these two.
    /// </summary>
    private void SpawnCastle(int teamId, Vector2 position)
    {
        var deck = deckData[teamId];
        var castle = GameEntityFactory.CreateCastle(
            teamId, teamId + _castle0Uid, position, new CardData(castleId, deck.castleLevel), deck.heroData!,
            ConfigManager, FrameCount, gameMode);
        AddEntity(castle, true, false);
        Log.LogDebug("Spawn Castle");
    }

    private void SpawnManaSpring(MapData groundMap)
    {
        var isBridge = gameMode == GameplayMode.BridgeOfDeath;
        for (var i = 0; i < groundMap.manaTowerPosList.Count; i++)
        {
            // Springs alternate between the teams by their lowest bit: the first gets 252 and team
            // 0, the second 253 and team 1.
            var uid = FirstSpringUid + i;
            SpawnTroop(
                uid & 1, isBridge ? CrystalId : ManaSpringId, uid,
                gameMovement.GetPosFromCellIndex(groundMap.manaTowerPosList[i]), FrameCount,
                needValidate: false, isConsumeMana: false, isSpawnWithFormation: true);
            // Read back by id, since the spawn may have been refused or have made another kind of
            // entity; GetManaSpringInRange searches only those kept here.
            if (GetEntity(uid) is ManaSpringEntity spring)
                _manaSpringEntities.Add(spring);
        }
    }
}
