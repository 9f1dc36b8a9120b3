namespace Quarvel.Simulation.Lab;

/// How lively a battle is.
public sealed class Pace(BattleSimulator battle)
{
    private const int Few = 2;
    private const int Hoard = 7;

    private readonly int[] full = new int[2];

    public int Frames { get; private set; }

    /// Frames in which hardly anybody stands on the field.
    public int Calm { get; private set; }

    /// Frames in which a side keeps more than it needs, both sides together.
    public int Hoarding { get; private set; }

    /// For each team the most seconds that its lamp stayed full: after many it has stopped playing.
    public float[] LongestPause { get; } = new float[2];

    public int Cards => battle.deployCount.Sum();

    public void Watch()
    {
        Frames++;
        if (battle.EntityDataList.Count(unit => unit.TroopType is TroopType.Troop or TroopType.Hero) <= Few)
            Calm++;
        for (var team = 0; team < 2; team++)
        {
            var mana = battle.GetPlayerResourceses()[team].Mana;
            if (mana >= Hoard)
                Hoarding++;
            full[team] = mana >= battle.curManaOutputProfile.maxMana ? full[team] + 1 : 0;
            LongestPause[team] = Math.Max(LongestPause[team], full[team] * BattleConfigs.FRAME_DELTATIME);
        }
    }
}
