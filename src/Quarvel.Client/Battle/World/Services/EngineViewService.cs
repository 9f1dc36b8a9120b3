/*
 * Spawns a picture for an entity and ties the two together. CreateView picks the template by asset
 * type, while CreateEffectView builds a path from the effect's number; both use Link, which gives
 * the entity the view that DestroySystem later uses to remove the picture. CreateTroopView makes a
 * picture without an entity.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// Makes the pictures of entities.
public sealed class EngineViewService(MetaContext meta) : IViewService
{
    private SceneObject? _transformParent;

    private SceneObject Root => _transformParent.OrNull() ?? (_transformParent = SceneObject.Create("ViewRoot"));
    private IConfigService Config => meta.configService.instance;

    public void CreateView(Contexts contexts, GameEntity entity)
    {
        if (!entity.hasAsset) return;
        var at = entity.transform.position;
        var asset = entity.asset;
        var picture = asset.type switch
        {
            AssetType.Troop => Config.CreateTroopObject(asset.id, Root),
            AssetType.Suggestion => Pool.Spawn("Prefabs/SuggestView", Root, at),
            _ => Config.GetPrefab(asset.type, asset.id) is { } path ? Pool.Spawn(path, entity.hasTransformParent ? entity.transformParent.value.Owner : Root, at, Vector3.Zero) : null,
        };
        if (picture is null)
        {
            // An entity that can't be shown is marked, and DestroySystem takes it away.
            entity.isDestroyed = true;
            return;
        }
        entity.isAssetLoaded = true;
        // Troops are spawned without a position, so they get theirs here, before the view is
        // initialized.
        picture.Transform.Position = at;
        Link(contexts, entity, picture);
        if (picture.Get<ITroopView>() is { } troop) entity.AddTroopView(troop);
    }

    public void CreateEffectView(int effectId, Contexts contexts, GameEntity entity)
    {
        if (effectId == 0) return;
        var folder = entity.mapFx.FxType == MapFxType.MapDecor ? "MapDeco" : "MapEffect";
        if (Pool.Spawn($"Prefabs/FX/{folder}/Fx_{effectId}", Root, entity.transform.position, Vector3.Zero) is { } picture) Link(contexts, entity, picture);
    }

    public CharacterMediator? CreateTroopView(int cardId, SceneObject? parent, Vector3 position)
    {
        if (Config.CreateTroopObject(cardId, parent) is not { } picture) return null;
        picture.Transform.LocalPosition = position;
        var mediator = picture.Get<CharacterMediator>();
        mediator?.Init(null);
        return mediator;
    }

    private static void Link(Contexts contexts, GameEntity entity, SceneObject picture)
    {
        if (picture.Get<IViewController>() is not { } view) return;
        // The view is initialized before AddView lets groups find it, so systems never meet a
        // half-made one.
        view.InitializeView(contexts, entity);
        entity.AddView(view);
    }
}
