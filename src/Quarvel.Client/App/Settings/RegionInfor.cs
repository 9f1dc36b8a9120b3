namespace Quarvel.Client.App;

/// <summary>A country, by its two letters.</summary>
public sealed class RegionInfor
{
    public string country { get; set; } = "";
    public string countryCode { get; set; } = "";

    public RegionInfor() { }

    public RegionInfor(string countryCode) => this.countryCode = countryCode;
}
