namespace Quarvel.Simulation;

public sealed class CardConfig : ConfigSheet<CardConfigData>;

public sealed class CardConfigData
{
    public int Id { get; set; }
    /// The row's place in the sheet: snapshots name a card by it.
    public int Index { get; set; }
    public string Name { get; set; } = "";
    /// The card can be collected and played.
    public bool Isenableingame { get; set; }
    public string Desckey { get; set; } = "";
    public Rarity RARITY { get; set; }
    public int Unlockatarena { get; set; }
    public TroopType TROOPTYPE { get; set; }
    public CombineType COMBINETYPE { get; set; }
    public bool Isranger { get; set; }
    public bool Isground { get; set; }
    public int Manacost { get; set; }
    /// Hit points and damage are those of level 9.
    public float Hp { get; set; }
    /// The first letter counts: Air, Ground, Tower.
    public string[] Target { get; set; } = [];
    public float Damageradius { get; set; }
    public float Damage { get; set; }
    public float Castledamage { get; set; }
    /// Seconds between two attacks.
    public float Deplaybtwattack { get; set; }
    public float Attackspeed { get; set; }
    public MoveSpeedLevel MOVESPEEDLEVEL { get; set; }
    public float Attackrange { get; set; }
    public float Viewrange { get; set; }
    public float Defogrange { get; set; }
    public float Defogoffset { get; set; }
    /// Own buildings may be placed this near to it.
    public float Buildablerange { get; set; }
    public float Collisionradius { get; set; }
    /// Heavier units push lighter ones aside; 9999 stands still.
    public int Weight { get; set; }
    public float Deploytime { get; set; }
    public int Count { get; set; }
    public int Spawnformation { get; set; }
    public string Behaviorscriptname { get; set; } = "";
    public float Projectilespeed { get; set; }
    public int[] Efficientagainst { get; set; } = [];
    public int[] Inefficientagainst { get; set; } = [];
    public Trait TRAIT { get; set; }
    public AttackType ATTACKTYPE { get; set; }
    public int Keywinningpower { get; set; }
}
