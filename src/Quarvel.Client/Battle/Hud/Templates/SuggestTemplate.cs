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
        var arrow = hint.troopVisualParent.With(new("Arrow")).Add<SpriteRenderer>();
        (arrow.Sprite, arrow.Size, arrow.Color, arrow.SortingLayer) = (Resources.Load<Sprite>("GUI/Kit/Glove"), new Vector2(1.1f, 1.2f), Color.White, SortingLayer.Bars);
        return view;
    }
}
