using System.Numerics;
using System.Reflection;

namespace Quarvel.Simulation;

/// Makes the unit of a card: the card row names its class, the sheets give its numbers.
public static class GameEntityFactory
{
    private const int RollingBoulderId = 1028;
    private const int HealerHeroId = 2;

    // Every unit class of the game under its own name, so that a new card needs no list to be added to.
    private static readonly Dictionary<string, Func<BaseGameEntity>> classes = typeof(BaseGameEntity).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(BaseGameEntity)) && !type.IsAbstract && type.GetConstructor([]) is not null)
        .ToDictionary(type => type.Name, type => typeof(GameEntityFactory)
            .GetMethod(nameof(New), BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(type)
            .CreateDelegate<Func<BaseGameEntity>>());

    public static bool HasClass(string scriptName) => classes.ContainsKey(scriptName);

    /// A name without a class gives a unit that does nothing.
    public static BaseGameEntity CreateCustomBehavior(string scriptName) =>
        classes.TryGetValue(scriptName, out var create) ? create() : new BaseGameEntity();

    public static BaseGameEntity CreateEntity(
        int teamId, int uId, Vector2 startPosition, CardData cardData, BaseServerConfigManager config, int startFrameId, GameplayMode mode)
    {
        var card = config.GetCardConfigData(cardData.cardId, deepClone: cardData.cardId == RollingBoulderId)!;
        // Its row is a troop's for the players' sake, but in the battle it rolls over everybody untouched.
        if (cardData.cardId == RollingBoulderId)
            card.TROOPTYPE = TroopType.Spell;

        var entity = CreateCustomBehavior(card.Behaviorscriptname);
        var stat = config.GetTroopStat(cardData, card, mode);
        stat.artConfigData = config.GetArtConfigData(cardData.cardId);
        Fill(entity, teamId, uId, startPosition, cardData, config, startFrameId, stat);

        // Without hit points these would count as dead.
        if (card.TROOPTYPE is TroopType.Spell or TroopType.ManaSpring or TroopType.HeroSkill && stat.hp.workValue <= 0)
        {
            stat.hp.SetValue(1);
            stat.reverseMaxHp = 1;
        }
        if (card.TROOPTYPE == TroopType.HeroSkill)
            entity.ccFlags = DataPacker.maskAllCC;
        return entity;
    }

    /// A castle fights with the numbers of the hero who stands on it.
    public static BaseGameEntity CreateCastle(
        int teamId, int uId, Vector2 position, CardData castle, CardData hero,
        BaseServerConfigManager config, int startFrameId, GameplayMode mode)
    {
        var card = config.GetCardConfigData(castle.cardId, deepClone: true)
            ?? throw new InvalidDataException($"The card sheet has no castle {castle.cardId}");
        var stat = config.GetTroopStat(castle, card, mode);
        stat.artConfigData = config.GetArtConfigData(hero.cardId);
        if (config.GetHeroConfig(hero.cardId) is { } heroRow)
        {
            card.Attackrange = heroRow.Attackrange;
            card.Damageradius = heroRow.Damageradius;
            stat.delayAttackDuration = new StatWithProportionData(heroRow.Deplaybtwattack);
            var damage = config.cardConfigValueSearchHelper.GetHeroOnCastleDamage(hero.cardId, hero.cardLevel);
            stat.damage = new StatWithProportionData(damage);
            stat.castleDamage = new StatWithProportionData(damage);
        }
        card.Isranger = true;

        var hp = config.GetCastleHp(castle.cardLevel, teamId);
        stat.hp.SetValue(hp);
        stat.reverseMaxHp = hp > 0 ? 1f / hp : 0;

        var entity = CreateCustomBehavior(hero.cardId == HealerHeroId ? nameof(CastleWithHeroId2) : card.Behaviorscriptname);
        Fill(entity, teamId, uId, position, castle, config, startFrameId, stat);
        return entity;
    }

    private static void Fill(
        BaseGameEntity entity, int teamId, int uId, Vector2 position, CardData cardData,
        BaseServerConfigManager config, int startFrameId, EntityStat stat)
    {
        entity.TeamId = teamId;
        entity.EntityId = uId;
        entity.Position = position;
        entity.startDeployFrame = startFrameId;
        entity.EntityStat = stat;
        entity.TroopType = stat.configData.TROOPTYPE;
        entity.CardId = cardData.cardId;
        entity.CardIndex = config.GetCardIndexById(cardData.cardId);
        entity.cardLevel = cardData.cardLevel;
    }

    private static BaseGameEntity New<T>() where T : BaseGameEntity, new() => new T();
}
