/*
 * Checks that random draws are fair across seeds, evenly spread within one service, and fixed
 * where only one result is possible.
 */
namespace Quarvel.Simulation.Tests;

public class RandomServiceTests
{
    [Fact]
    public void Fresh_services_draw_fairly()
    {
        const int draws = 20000;
        var hits = 0;
        var counts = new int[5];
        for (var seed = 0; seed < draws; seed++)
        {
            // A new service per seed tests the first draw alone, which an even spread over later
            // draws could not repair. About 40% must fall below 40, and each of five integers must
            // take about 20%.
            if (new CustomRandomService(seed).GetFloat(0, 100, true) < 40)
                hits++;
            counts[new CustomRandomService(seed).GetInt(0, 5)]++;
        }

        Assert.InRange(hits / (double)draws, 0.38, 0.42);
        Assert.All(counts, count => Assert.InRange(count / (double)draws, 0.18, 0.22));
    }

    [Fact]
    public void Draws_take_turns_through_the_thirds_of_a_range()
    {
        var service = new CustomRandomService(7);

        var draws = Enumerable.Range(0, 24).Select(_ => service.GetFloat(0, 100, true)).ToList();

        // 24 draws make eight rounds through three thirds, hence exactly eight in the lowest and
        // eight in the highest.
        Assert.Equal(8, draws.Count(draw => draw < 33));
        Assert.Equal(8, draws.Count(draw => draw >= 66));
        Assert.InRange(draws.Max(), 66, 99.999f);
    }

    [Fact]
    public void Ranges_and_weights_of_one_choice_always_give_it()
    {
        var service = new CustomRandomService(1);

        for (var i = 0; i < 48; i++)
        {
            // The upper bound is exclusive, so 5 to 6 leaves only 5; an empty weight list gives
            // index 0.
            Assert.Equal(5, service.GetInt(5, 6));
            Assert.Equal(1, service.GetRandomIndex([0, 5, 0]));
            Assert.Equal(0, service.GetRandomIndex([]));
        }
    }
}
