/*
 * Builds the hint that shows the player a move: a root with the SuggestionView, a parent for the
 * troop pictures and a glove under that parent, so the glove moves with the troops.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

[Template("Prefabs/SuggestView")]
internal static class SuggestTemplate
{
    public static SceneObject Build()
    {
        var view = new SceneObject("Suggestion");
        var hint = view.Add<SuggestionView>();
        hint.troopVisualParent = view.With(new("Troops"));
        hint.glove = hint.troopVisualParent.With(new("Glove"));
        var hand = hint.glove.Add<SpriteRenderer>();
        (hand.Sprite, hand.Size, hand.Color, hand.SortingLayer) = (Resources.Load<Sprite>("GUI/Kit/Glove"), new Vector2(0.82f, 1.28f), Color.White, SortingLayer.Top);
        // Only the glove is put on the layer of the controls' camera; its parents keep theirs.
        hint.glove.Layer = HudParts.HudLayer;
        return view;
    }
}
