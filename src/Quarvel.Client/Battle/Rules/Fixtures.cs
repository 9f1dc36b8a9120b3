namespace Quarvel.Client.Battle;

/// Cards that nobody plays: what the battle itself puts on the field.
public static class Fixtures
{
    public const int Lamp = 10000, Hall = BattleSimulator.castleId, Lantern = 10002, Lens = 10003;
}
