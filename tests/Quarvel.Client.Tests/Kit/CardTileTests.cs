using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public sealed class CardTileTests : IDisposable
{
    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void The_same_tile_tells_what_its_player_has_of_each_card()
    {
        var canvas = SceneObject.Rect("Canvas");
        canvas.Add<Canvas>();
        canvas.Enter();
        var tile = Ui.CardCell();
        tile.Owner.Parent!.Enter(canvas);
        (CardHolding Card, string Seen)[] cards =
        [
            (new(1007, 6, 61, 50) { IsNew = true }, "Baker Guard|4|Lv.6|61/50|New"), (new(1035), "Puppet Maker|Still missing"), (new(1, 13, 9, 2), "Kessa|4|MAX"),
            (new(1044) { OpensAt = "Lighthouse" }, "Nesting Doll|Opens at\n<color=#17673F>Lighthouse</color>"), (new(1007, 1, 0, 2), "Baker Guard|4|Lv.1|0/2"),
        ];
        foreach (var (card, seen) in cards)
        {
            tile.Show(card);
            Assert.Equal(seen, string.Join('|', tile.Owner.GetAllInChildren<Label>().Where(label => label.Owner.Active).Select(label => label.Text)));
        }
        Assert.Equal((1f, 0f), (Bar(61), Bar(0)));

        float Bar(int copies)
        {
            tile.Copies.Show(copies, 50);
            return tile.Copies.Fill.FillAmount;
        }
    }
}
