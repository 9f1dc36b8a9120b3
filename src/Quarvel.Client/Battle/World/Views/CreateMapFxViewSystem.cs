namespace Quarvel.Client.Battle;

/// Shows what moves over the field and belongs to nobody.
public sealed class CreateMapFxViewSystem(Contexts contexts) : ReactiveSystem<GameEntity>(new(contexts.game.GetGroup(GameMatcher.MapFx)))
{
    protected override bool Filter(GameEntity entity) => entity.hasMapFx;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities) contexts.meta.viewService.instance.CreateEffectView(entity.mapFx.fxId, contexts, entity);
    }
}
