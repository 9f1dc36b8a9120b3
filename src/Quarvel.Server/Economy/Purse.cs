/*
 * Holds what a player owns, and the totals that Pay adds up.
 */
namespace Quarvel.Server;

internal sealed class Purse
{
    public int Gold { get; set; }
    public int Gems { get; set; }
    public int GoldSpent { get; set; }
    public int GemsSpent { get; set; }
}
