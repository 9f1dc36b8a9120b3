/*
 * Holds a country and its code as plain text; the constructor checks nothing, while IsCode accepts
 * just two ASCII letters, so "V1" fails.
 */
namespace Quarvel.Client.App;

/// A country, by its two letters.
public sealed class RegionInfor
{
    public string country { get; set; } = "";
    public string countryCode { get; set; } = "";

    public RegionInfor() { }

    public RegionInfor(string countryCode) => this.countryCode = countryCode;

    public static bool IsCode(string? text) => text is { Length: 2 } && text.All(char.IsAsciiLetter);
}
