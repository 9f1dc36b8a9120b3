/*
 * Supplies the culture that ReadWriteDataSetting makes current when the language changes. The
 * variants are built once and shared; languages without one use the invariant culture.
 */
using System.Globalization;

namespace Quarvel.Client.App;

/// How people write 12,609.5 and 36% where a language is spoken. Dates stay as they are: nobody reads them, but files do.
internal static class NumberSpelling
{
    private const string Space = "\u00A0";

    private static readonly CultureInfo WithPoints = Write(thousands: ".", part: ","), WithSpaces = Write(thousands: Space, part: ","), French = Write(thousands: Space, part: ",", percent: Space + "%");

    /// <summary>
    /// With one decimal, 12609.5 becomes 12.609,5 for VI, 12 609,5 for RU and 12,609.5 for EN.
    /// </summary>
    public static CultureInfo Of(LANGUAGE_KEY language) => language switch
    {
        LANGUAGE_KEY.VI or LANGUAGE_KEY.PTBR or LANGUAGE_KEY.ESES or LANGUAGE_KEY.ID => WithPoints,
        LANGUAGE_KEY.PT or LANGUAGE_KEY.RU => WithSpaces,
        LANGUAGE_KEY.FR => French,
        _ => CultureInfo.InvariantCulture,
    };

    private static CultureInfo Write(string thousands, string part, string percent = "%")
    {
        // The invariant culture is read-only, so the separators can only be set on a clone.
        var spelling = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        (spelling.NumberFormat.NumberGroupSeparator, spelling.NumberFormat.NumberDecimalSeparator, spelling.NumberFormat.PercentSymbol) = (thousands, part, percent);
        return spelling;
    }
}
