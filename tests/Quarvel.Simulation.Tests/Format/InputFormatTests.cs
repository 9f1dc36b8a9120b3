/*
 * Pins the packed form of a deployed troop and of card lists by sending both through DataPacker.
 * Decoding an input is not a plain inverse of encoding: it shifts the position by 0.7 along Y and
 * mirrors it for team 1.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

public class InputFormatTests
{
    [Fact]
    public void A_played_card_is_packed_as_agreed()
    {
        var input = new DeployTroop(UserInputType.DeployCardInHand, 0, 2, 4, new Vector2(1, -1.3f), 40);

        Assert.Equal([4133, 1332553], DataPacker.CreateInputData(input)!);

        var decoded = Assert.IsType<DeployTroop>(DataPacker.DecocdeInputData([4133, 1332553]));
        Assert.Equal((2, 4, 0, 40), (decoded.TroopId, decoded.UId, decoded.TeamId, decoded.frameId));
        Assert.InRange(Vector2.Distance(new Vector2(1, -2), decoded.Position), 0, 0.04f);
    }

    [Fact]
    public void Team_1_plays_from_the_other_end()
    {
        // The point (1, -1.3) is first lowered to (1, -2), as for team 0, and then both signs flip
        // to give (-1, 2).
        var input = new DeployTroop(UserInputType.SpawnTroop, 1, 1000, 5, new Vector2(1, -1.3f), 40);
        var decoded = (DeployTroop)DataPacker.DecocdeInputData(DataPacker.CreateInputData(input)!)!;
        Assert.InRange(Vector2.Distance(new Vector2(-1, 2), decoded.Position), 0, 0.04f);
    }

    [Fact]
    public void An_input_without_a_unit_id_is_not_packed() =>
        Assert.Null(DataPacker.CreateInputData(new DeployTroop(UserInputType.DeployCardInHand, 0, 2, -1, Vector2.Zero)));

    [Fact]
    public void Card_lists_come_back_in_tens()
    {
        // Twelve indexes come back as twenty. The filler is 0, the same as a real index 0, so a
        // reader can't tell them apart by value.
        var cards = DataPacker.DecodeCardIndexList(DataPacker.EncodeCardIndexList([1, 2, 3, 4, 5, 6, 7, 0, 1, 2, 3, 4]));
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 0, 1, 2, 3, 4, 0, 0, 0, 0, 0, 0, 0, 0], cards);
    }
}
