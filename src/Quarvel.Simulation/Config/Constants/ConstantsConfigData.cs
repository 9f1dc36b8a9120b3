namespace Quarvel.Simulation;

/// The game's constants as one wide row. Each is read from the row of its name in ConstantConfigV2.json, and stands nowhere else.
public class ConstantsConfigData
{
    public float Retreatcooldown { get; init; }
    public int Defaultmanaquantity { get; init; }
    public int[] Defaultcardids { get; init; } = [];
    public int Defaultheroid { get; init; }
    /// Lamp-fire that comes at a time, its multiplier, and the seconds in between: one of each for every phase of a battle.
    public int[] Manaoutput { get; init; } = [];
    public int[] Manamultiplier { get; init; } = [];
    public float[] Manaoutputdelay { get; init; } = [];
    public int[] Maxmana { get; init; } = [];
    /// Seconds at which the phases begin, and the battle's end.
    public int[] Gamephasestarttime { get; init; } = [];
    /// From this second on both halls lose this share of themselves each second.
    public int Burndownstarttime { get; init; }
    public float Burndownspeed { get; init; }
    public float Retreatreturnmana { get; init; }
    public int Maxunitperteam { get; init; }
    public float Temporarydefogduration { get; init; }
    public float Temporarydefogratio { get; init; }
    public int[] Startlevelbyrarity { get; init; } = [];
    public int Unitmaxlevel { get; init; }
    public float Minutetogemcost { get; init; }
    /// Seconds.
    public int Unlockchesttimereducebyplayingads { get; init; }
    public int Totalcarddeckslot { get; init; }
    public int Defaultcarddeckslot { get; init; }
    public float Newcardpreparetime { get; init; }
    public float[] Movespeedvalues { get; init; } = [];
    public float[] Movespeedvalueclassicmode { get; init; } = [];
    public int Numoffreefirstdealday { get; init; }
    public int Changenamecost { get; init; }
    public int Subtracttrophythreshold { get; init; }
    public float Maxscoredifference { get; init; }
    public float[] Winloseratescore { get; init; } = [];
    public float[] Rarityscore { get; init; } = [];
    public int Winloserateweight { get; init; }
    public int Trophyweight { get; init; }
    public int Deckpowerweight { get; init; }
    public bool Targettowerondeploy { get; init; }
    public float Punishmentheroduration { get; init; }
    public int[] Luckyspinpaidcost { get; init; } = [];
    public int[] Luckyspinpaidturnamount { get; init; } = [];
    public float Goldtogemrate { get; init; }
    /// Minutes, as `Timekeyrecoverreducedbyads`.
    public int Timetorecover1key { get; init; }
    public int Maxkey { get; init; }
    public int Gemcosttorefill1key { get; init; }
    public int Timekeyrecoverreducedbyads { get; init; }
    public int Luckyspinrefreshcost { get; init; }
    public int[] Questslotunlockatcastlelv { get; init; } = [];
    public int Gemcosttorefillquests { get; init; }
    public bool Burnhptower { get; init; }
    public int Seasonmedalthreshold { get; init; }
    public float Seasonresetrate { get; init; }
    public int[] Castlelvunlockdailydealslot { get; init; } = [];
    /// Minutes.
    public int Luckyspincooldown { get; init; }
    public int Arenaunlockcasualmode { get; init; }
    /// Hours.
    public int Giantquestduration { get; init; }
    public int Chickenwingrequired { get; init; }
    public int Chickenwingquantityofeachmode { get; init; }
    public int Usernewsversion { get; init; }
}
