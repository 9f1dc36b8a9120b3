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
        // Its finger ends below their feet.
        hint.glove.Transform.LocalPosition = new(-0.2f, -0.76f, 0);
        var hand = hint.glove.Add<SpriteRenderer>();
        (hand.Sprite, hand.Size, hand.Color, hand.SortingLayer) = (Resources.Load<Sprite>("GUI/Kit/Glove"), new Vector2(0.55f, 0.85f), Color.White, SortingLayer.Bars);
        return view;
    }
}
