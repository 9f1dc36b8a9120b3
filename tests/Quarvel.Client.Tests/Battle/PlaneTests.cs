/*
 * Checks the plane geometry in GameTools, which works on X and Z and ignores Y.
 */
using System.Numerics;

namespace Quarvel.Client.Tests;

public sealed class PlaneTests
{
    [Theory]
    [InlineData(0, 0, 0.1)]
    [InlineData(2, 1.4142, 0.01)]
    [InlineData(1234567, 1111.11, 0.01)]
    public void A_root_is_found_for_any_number_but_those_below_0(float number, double root, double precision)
    {
        Assert.Equal(root, GameTools.Sqrt(number), precision);
        Assert.Throws<ArgumentOutOfRangeException>(() => GameTools.Sqrt(-1));
    }

    [Fact]
    public void Height_plays_no_part_on_the_ground()
    {
        // On the ground these are (0,0), (0,4) and (4,0), a right triangle whose long side is x +
        // z = 4. So (1,1) lies inside and (3,3) outside, and the squared distance from a to the
        // long side is 8, reached at (2,2).
        Vector3 a = new(0, 5, 0), b = new(0, -3, 4), c = new(4, 9, 0);
        Assert.Equal(16, GameTools.SquareDistance(a, b));
        Assert.True(GameTools.ContainsPoint(a, b, c, new(1, 7, 1)));
        Assert.False(GameTools.ContainsPoint(a, b, c, new(3, 7, 3)));
        Assert.True(GameTools.Intersects(a, new(4, 0, 4), b, c));
        Assert.False(GameTools.Intersects(a, new(1, 0, 1), b, c));
        Assert.Equal(8, GameTools.SquareDistancePointSegment(a, b, c), 0.001);
        Assert.Equal(MathF.PI * 1.5, GameTools.GetAngle(-1, 0), 0.01);
    }
}
