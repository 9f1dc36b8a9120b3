namespace Quarvel.Client.App;

/// A country, by its two letters.
public sealed class RegionInfor
{
    public string country { get; set; } = "";
    public string countryCode { get; set; } = "";

    public RegionInfor() { }

    public RegionInfor(string countryCode) => this.countryCode = countryCode;
}
