namespace Quarvel.Simulation;

public sealed class OperationConfig : ConfigSheet<OperationConfigData>;

/// A special offer of the lobby and the shop.
public sealed class OperationConfigData
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public string Assetdir { get; set; } = "";
    public int Gold { get; set; }
    public int Gem { get; set; }
    public int Key { get; set; }
    public int Packid { get; set; }
    public int[] Guaranteedcardid { get; set; } = [];
    public float[] Guaranteedcardquantity { get; set; } = [];
    public int Maxbuy { get; set; }
    /// "Buy" marks an offer of the shop.
    public string Actionafterclick { get; set; } = "";
    public string Dirafterclick { get; set; } = "";
    public float Cost { get; set; }
    public bool Showoriginalcost { get; set; }
    public float Originalcostmultiply { get; set; }
    public CurrencyType CURRENCYTYPE { get; set; }
    public string Storeproductid { get; set; } = "";
    /// Seconds since 1970; 0 is at once.
    public long Starttimecondition { get; set; }
    /// A formula on the player's attributes.
    public string Showingcondition { get; set; } = "";
    /// Hours from its first showing.
    public int Duration { get; set; }
}
