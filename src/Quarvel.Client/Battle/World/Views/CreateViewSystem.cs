using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Gives a picture to whatever asks for one.
public sealed class CreateViewSystem(Contexts contexts) : ReactiveSystem<GameEntity>(new(contexts.game.GetGroup(GameMatcher.Asset)))
{
    protected override bool Filter(GameEntity entity) => entity.hasAsset && !entity.isAssetLoaded;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            // One broken picture must not leave the others unseen.
            try { contexts.meta.viewService.instance.CreateView(contexts, entity); }
            catch (Exception failure) { LogMessage.LogError($"The picture of {entity.asset.type} {entity.asset.id}: {failure}"); }
        }
    }
}
