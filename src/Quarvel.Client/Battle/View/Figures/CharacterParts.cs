/*
 * Builds a card's figure from two sources, the card's row and its FigureLook. The row gives the
 * kind of card, the body radius and the missile speed; the look gives height, effects and special
 * movements. Figure makes the mediator, hangs body, shadow and glow on it, and leaves Init to
 * create the controller from the name stored here.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// Puts figures together.
public static class CharacterParts
{
    /// Somebody whose picture stands on its own object, so that it can jump and squash.
    public static CharacterMediator Figure(int card, CardConfigData row)
    {
        var figure = EffectParts.Lasting(row.Name);
        var mediator = figure.Add<CharacterMediator>();
        mediator.cardId = card;
        var look = FigureLook.Of(card);
        var body = figure.With(new("Body") { Layer = figure.Layer }).Add<BaseAnimationServiceV2>();
        body.Transform.LocalScale = new(look.Size);
        body.Figure.SortingLayer = SortingLayer.Default;
        mediator.animationService = body;
        // The body must go in first: Odo's halo takes the first renderer as the body to sort
        // against, and GetRendererLayerID reads the first one too.
        mediator.renderers.Add(body.Figure);
        if (row.TROOPTYPE != TroopType.Spell)
        {
            // Both marks grow with the body radius and are wider than high. At 0.2 the shadow is
            // 0.46 by 0.26 and the glow 0.62 by 0.43.
            mediator.renderers.Add(OnGround(figure, "Shadow", new(row.Collisionradius * 2.3f, row.Collisionradius * 1.3f)));
            if (row.TROOPTYPE is TroopType.Troop or TroopType.Hero or TroopType.Tower) mediator.renderers.Add(mediator.townMark = OnGround(figure, "Glow", new(0.1f + row.Collisionradius * 2.6f, 0.07f + row.Collisionradius * 1.8f)));
        }
        mediator.customAnimationController = look.Movements ?? ControllerOf(row);
        // The look's own bar wins. Otherwise towers, heroes and radii from 0.25 get the long one,
        // radii below 0.16 the short one, so a troop of 0.2 gets the medium.
        mediator.hpBarType = look.Bar ?? (row.TROOPTYPE is TroopType.Tower or TroopType.Hero || row.Collisionradius >= 0.25f ? HpBarType.Troop_Long : row.Collisionradius < 0.16f ? HpBarType.Troop_Short : HpBarType.Troop_Medium);
        mediator.headPosY = look.Height;
        mediator.behitPosY = look.Height * 0.4f;
        mediator.effectScaleValue = new(look.Height / 0.95f);
        // With the common look, 0.9 high and Hand 0.45, the throwing heights are 0.405 at the
        // side, 0.315 in front and 0.54 at the back.
        mediator.atkPosRightSide = new(0.24f, look.Height * look.Hand, 0);
        (mediator.atkPosFront, mediator.hasAtkPosFront) = (new(0.08f, look.Height * (look.Hand - 0.1f), 0), true);
        (mediator.atkPosBack, mediator.hasAtkPosBack) = (new(-0.08f, look.Height * (look.Hand + 0.15f), 0), true);
        if (look.Hit is { } hit) mediator.characterAttributeBlocks.Add(new() { characterAttributeType = CharacterAttributeType.BehitFxBlock, objectPath = "Prefabs/Hits/" + hit });
        if (look.Missile is { } missile)
            mediator.characterAttributeBlocks.Add(new()
            {
                characterAttributeType = CharacterAttributeType.ProjectileBlock, objectPath = "Prefabs/Missiles/" + missile,
                projectileTrajectoryType = look.Flight, value = row.Projectilespeed, value2 = look.Arc,
            });
        return mediator;
    }

    private static SpriteRenderer OnGround(SceneObject figure, string clip, Vector2 size)
    {
        // The mediator's layer changes reach the picture because it hangs under the figure. Its
        // place in Shadows makes UpdateSortingLayer lift it over the marks on the ground.
        var picture = figure.With(new(clip) { Layer = figure.Layer }).Add<SpriteRenderer>();
        (picture.Sprite, picture.SortingLayer, picture.Size) = (EffectParts.Sprites(clip).FirstOrDefault(), SortingLayer.Shadows, size);
        return picture;
    }

    private static string ControllerOf(CardConfigData row) => row.TROOPTYPE switch
    {
        TroopType.Hero => nameof(HeroAnimationControllerV2),
        TroopType.Tower => nameof(TowerAnimationControllerV2),
        _ => nameof(BaseCharacterAnimationControllerV2),
    };
}
