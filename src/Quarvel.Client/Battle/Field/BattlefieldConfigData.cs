/*
 * Says where the grid lies and into how many columns and rows it is cut.
 */
namespace Quarvel.Client.Battle;

public sealed class BattlefieldConfigData
{
    public Box BattlefieldRect = new(-3, -4, 6, 9.4f);
    public int Collums;
    public int Rows;
}
