/*
 * Gives the game and input contexts a lookup from entityUID to entity. The index is built on first
 * use from the entities already there, then follows its group; an unknown number gives null.
 */
namespace Quarvel.Client.Battle;

public sealed partial class GameContext
{
    internal PrimaryIndex<GameEntity> UidIndex => field ??= new(GetGroup(GameMatcher.EntityUID), entity => entity.entityUID.entityUID);
}

public sealed partial class InputContext
{
    internal PrimaryIndex<InputEntity> UidIndex => field ??= new(GetGroup(InputMatcher.EntityUID), entity => entity.entityUID.entityUID);
}

public static class ContextsExtensions
{
    public static GameEntity? GetEntityWithEntityUID(this GameContext context, int entityUID) => context.UidIndex.Find(entityUID);
    public static InputEntity? GetEntityWithEntityUID(this InputContext context, int entityUID) => context.UidIndex.Find(entityUID);
}
