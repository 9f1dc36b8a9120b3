using System.Numerics;

namespace Quarvel.Client.Kit;

/// A number that rises from who was hit.
public sealed class ShowDamageBlock : Component
{
    public WorldLabel text = null!;

    public void Init(Vector2 appearPos, int bloodNumber)
    {
        Tweens.Kill(Transform);
        Transform.Position = new(appearPos + new Vector2(Random.Shared.NextSingle() * 0.3f, Random.Shared.NextSingle() * 0.1f), 0);
        text.Text = $"{bloodNumber:N0}";
        Transform.MoveYTo(Transform.Position.Y + 0.5f, 1 + Random.Shared.NextSingle() * 0.2f).Eased(Ease.OutQuad).OnComplete(() => Pool.Recycle(Owner));
    }

    protected override void OnDisabled() => Tweens.Kill(Transform);
}

[Template("Prefabs/FX/ShowDamageBlock")]
internal static class ShowDamageTemplate
{
    private static SceneObject Build()
    {
        var number = new SceneObject("Damage");
        var block = number.Add<ShowDamageBlock>();
        block.text = number.Add<WorldLabel>();
        (block.text.Style, block.text.Color, block.text.SortingLayer) = (Letters.OverPictures with { Size = 30 }, Color.Hex("#FF8A75"), SortingLayer.Bars);
        return number;
    }
}
