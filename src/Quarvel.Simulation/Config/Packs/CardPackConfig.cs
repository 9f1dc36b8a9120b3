namespace Quarvel.Simulation;

public sealed class CardPackConfig : ConfigSheet<CardPackConfigData>;

/// What a pack holds when it is opened in an arena.
public sealed class CardPackConfigData
{
    public int Packid { get; set; }
    public CardPackType CARDPACKTYPE { get; set; }
    public int Arena { get; set; }
    public int[] Goldrange { get; set; } = [];
    /// Stacks that the unit cards are split into.
    public int Totalcardtypes { get; set; }
    public int Totalcards { get; set; }
    public int Guaranteedrare { get; set; }
    public float Extrararepercentage { get; set; }
    public int Guaranteedepic { get; set; }
    public float Extraepicpercentage { get; set; }
    public int Guaranteedhero { get; set; }
    public float Extraheropercentage { get; set; }
    public int Guaranteedlegend { get; set; }
    public float Extralegendpercentage { get; set; }
    public float Gempercentage { get; set; }
    public int[] Gemrange { get; set; } = [];
    public bool Havebonuscard { get; set; }
    /// A letter a kind: C, R, E, L, H.
    public string Bonuscardtypes { get; set; } = "";
    public int[] Bonuscardtypeweights { get; set; } = [];
    public int[] Bonuscardtypequantity { get; set; } = [];
    public int Bonuscardquantity { get; set; }
}
