/*
 * Assembles a castle as one object. The root carries the mediator, the view, the hit flash and the
 * burn decorator, while child objects carry the pictures. The hall's renderer has to exist before
 * the flash and the outline renderer, since both are handed a reference to it.
 */
using Quarvel.Client.Kit;
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

[Template("Prefabs/CharacterPrefabs/10001Prefab")]
internal static class CastleTemplate
{
    private const float RoofHeight = 1.25f, WallHeight = 0.35f;

    private static SceneObject Build()
    {
        var castle = Lasting("Castle");
        var figure = castle.Add<CharacterMediator>();
        (figure.cardId, figure.hpBarType, figure.headPosY, figure.behitPosY) = (Fixtures.Hall, HpBarType.Castle, RoofHeight, WallHeight);
        var view = castle.Add<CastleEntityViewController>();
        view.castleShadowSpriteRenderer = castle.With(new("Shadow") { Layer = castle.Layer }).Add<SpriteRenderer>();
        view.castleShadowSpriteRenderer.SortingLayer = SortingLayer.Shadows;
        view.castleSpriteRenderer = castle.With(new("Hall") { Layer = castle.Layer }).Add<SpriteRenderer>();
        view.castleSpriteRenderer.SortingLayer = SortingLayer.Default;
        view.flash = castle.Add<BehitEffectBlock>();
        (view.flash.spriteRenderer, view.flash.light, view.flash.isStiff) = (view.castleSpriteRenderer, 0.3f, true);
        figure.renderers.Add(view.castleSpriteRenderer);
        // SeenThroughRoof reads hall on every draw without a null check, so it is assigned as soon
        // as the component is added.
        var behind = castle.With(new("Behind") { Layer = castle.Layer }).Add<SeenThroughRoof>();
        (behind.hall, behind.SortingLayer) = (view.castleSpriteRenderer, SortingLayer.Default);
        figure.renderers.Add(behind);
        // The decorator looks up CastleEntityViewController on its own object, so both must stay
        // on the root.
        view.decorator = castle.Add<CastleBurnDecorator>();
        return castle;
    }
}
