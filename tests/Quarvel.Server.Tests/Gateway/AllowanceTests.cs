/*
 * Checks that every name has an allowance of its own, which refills with the passing clock, and
 * that Origin.Of sees one household behind addresses that differ only in port, notation or the
 * last half of an IPv6 address.
 */
namespace Quarvel.Tests.Gateway;

public class AllowanceTests
{
    [Fact]
    public void Whoever_does_too_much_waits_and_nobody_else()
    {
        var clock = new ScaledClock(() => 0);
        var allowance = new Allowance(3, TimeSpan.FromMinutes(1), clock);
        int Take(string who) => Enumerable.Range(0, 5).Count(_ => allowance.Take(who));

        Assert.Equal((3, 3), (Take("ann"), Take("bob")));
        clock.Pass(TimeSpan.FromMinutes(1));
        // One minute gives back one of the three.
        Assert.Equal(1, Take("ann"));
        clock.Pass(TimeSpan.FromHours(1));
        // An hour would give back 60, but the allowance is capped at 3.
        Assert.Equal(3, Take("ann"));
    }

    [Theory]
    [InlineData("192.0.2.7", "192.0.2.8", false)]
    [InlineData("192.0.2.7", "::ffff:192.0.2.7", true)]
    [InlineData("2001:db8:1:2::3", "2001:db8:1:2:9:8:7:6", true)]
    [InlineData("2001:db8:1:2::3", "2001:db8:1:3::3", false)]
    public void A_household_counts_as_one(string one, string other, bool isSame) =>
        Assert.Equal(isSame, Origin.Of(new System.Net.IPEndPoint(System.Net.IPAddress.Parse(one), 1)) == Origin.Of(new System.Net.IPEndPoint(System.Net.IPAddress.Parse(other), 2)));
}
