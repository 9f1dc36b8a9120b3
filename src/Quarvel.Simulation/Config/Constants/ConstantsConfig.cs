namespace Quarvel.Simulation;

public sealed class ConstantsConfig : ConfigSheet<ConstantsConfigData>;

/// The constants as one wide row, as tools still read them. The game reads the sheet of names and values.
public sealed class ConstantsConfigData
{
    public float Retreatcooldown { get; set; }
    public int Defaultmanaquantity { get; set; }
    public int[] Defaultcardids { get; set; } = [];
    public int Defaultheroid { get; set; }
    public int[] Manaoutput { get; set; } = [];
    public int[] Manamultiplier { get; set; } = [];
    public float[] Manaoutputdelay { get; set; } = [];
    public int[] Maxmana { get; set; } = [];
    public int[] Gamephasestarttime { get; set; } = [];
    public int Burndownstarttime { get; set; }
    public float Burndownspeed { get; set; }
    public float Retreatreturnmana { get; set; }
    public int Maxunitperteam { get; set; }
    public float Temporarydefogduration { get; set; }
    public float Temporarydefogratio { get; set; }
    public int[] Startlevelbyrarity { get; set; } = [];
    public int Unitmaxlevel { get; set; }
    public float Minutetogemcost { get; set; }
    public int Unlockchesttimereducebyplayingads { get; set; }
    public int Totalcarddeckslot { get; set; }
    public int Defaultcarddeckslot { get; set; }
    public float Newcardpreparetime { get; set; }
    public float[] Movespeedvalues { get; set; } = [];
    public float[] Movespeedvalueclassicmode { get; set; } = [];
    public int Numoffreefirstdealday { get; set; }
    public int Changenamecost { get; set; }
    public int Subtracttrophythreshold { get; set; }
    public float Maxscoredifference { get; set; }
    public float[] Winloseratescore { get; set; } = [];
    public float[] Rarityscore { get; set; } = [];
    public float Winloserateweight { get; set; }
    public float Trophyweight { get; set; }
    public float Deckpowerweight { get; set; }
    public bool Targettowerondeploy { get; set; }
    public float Punishmentheroduration { get; set; }
    public int[] Luckyspinpaidcost { get; set; } = [];
    public int[] Luckyspinpaidturnamount { get; set; } = [];
    public float Goldtogemrate { get; set; }
    public int Timetorecover1key { get; set; }
    public int Maxkey { get; set; }
    public int Gemcosttorefill1key { get; set; }
    public int Timekeyrecoverreducedbyads { get; set; }
    public int Luckyspinrefreshcost { get; set; }
    public int[] Questslotunlockatcastlelv { get; set; } = [];
    public int Gemcosttorefillquests { get; set; }
    public bool Burnhptower { get; set; }
    public int Seasonmedalthreshold { get; set; }
    public float Seasonresetrate { get; set; }
    public int[] Castlelvunlockdailydealslot { get; set; } = [];
    public int Luckyspincooldown { get; set; }
    public int Arenaunlockcasualmode { get; set; }
    public int Giantquestduration { get; set; }
    public int Chickenwingrequired { get; set; }
    public int Chickenwingquantityofeachmode { get; set; }
    public int Usernewsversion { get; set; }
}
