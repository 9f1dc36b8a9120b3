/*
 * Turns the long constants sheet into typed values. The constructor walks the rows, and TrySet
 * parses each one and stores the result twice: in the property of the same name and in cacheData
 * for GetValue. Faults are gathered over the whole sheet and thrown as one exception, so an
 * instance that exists has a value for every ConstantName.
 */
using System.Globalization;
using System.Reflection;

namespace Quarvel.Simulation;

/// The rows of ConstantConfigV2.json as typed values, parsed once. The lists are shared: nobody changes them.
public sealed class ConstantSearchValueHelper : ConstantsConfigData
{
    /// <summary>
    /// Holds inherited properties too. Case is ignored, so two properties whose names differ only
    /// in case would make ToDictionary throw.
    /// </summary>
    private static readonly Dictionary<string, PropertyInfo> Properties = typeof(ConstantSearchValueHelper).GetProperties().ToDictionary(property => property.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Values as Parse returned them, boxed.
    /// </summary>
    private readonly Dictionary<ConstantName, object> cacheData = [];

    public int[] KeyRequireToOpenPack { get; init; } = [];
    public int MaxAdsToReduceKeyCooldown { get; init; }
    public int GemCostToOpenBattlePackPerKey { get; init; }
    public int MaxAdsRefreshDailyDeal { get; init; }
    public int[] GemCostToRefreshDailyDeal { get; init; } = [];

    /// Tells of every row that is missing, stands there twice or is of another type.
    public ConstantSearchValueHelper(ConstantConfigV2Data[] rows, ILog? log = null)
    {
        var faults = new List<string>();
        // Starts with every name and loses one for each row, so what is left at the end has no
        // row.
        var missing = Enum.GetValues<ConstantName>().ToHashSet();
        foreach (var (i, row) in rows.Index())
        {
            log?.LogDebug("CONSTANTNAME " + row.CONSTANTNAME);
            log?.LogDebug("constantConfigDatas " + row.Constantvalue);
            // Remove fails on a name already taken, so the first row's value stays.
            if (!missing.Remove(row.CONSTANTNAME))
                faults.Add($"row {i + 1}: {row.CONSTANTNAME} stands there twice");
            else if (!TrySet(row))
                faults.Add($"row {i + 1}: {row.CONSTANTNAME} cannot be \"{row.Constantvalue}\" as {row.CONSTANTDATATYPE}{(row.Isarray ? " list" : "")}");
        }
        if (missing.Count > 0)
            faults.Add("there is no row for " + string.Join(", ", missing));
        if (faults.Count > 0)
            throw new InvalidDataException("ConstantConfigV2.json, " + string.Join("; ", faults));
    }

    /// <summary>
    /// The cast unboxes exactly: asking for a float where the row is Int throws
    /// InvalidCastException.
    /// </summary>
    public T GetValue<T>(ConstantName name) => (T)cacheData[name];

    /// <summary>
    /// The level's number is the index, so Slow reads element 1 of the mode's list.
    /// </summary>
    public float GetMoveSpeed(MoveSpeedLevel level, GameplayMode mode) => (mode == GameplayMode.Classic ? Movespeedvalueclassicmode : Movespeedvalues)[(int)level];

    private bool TrySet(ConstantConfigV2Data row)
    {
        try
        {
            // SetValue throws ArgumentException when the parsed type does not fit the property,
            // which makes the row a fault like unreadable text. Every ConstantName needs a
            // property here.
            Properties[$"{row.CONSTANTNAME}"].SetValue(this, cacheData[row.CONSTANTNAME] = Parse(row));
            return true;
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>
    /// The list arms must come before the plain ones of their type. Isarray has no effect on the
    /// other types.
    /// </summary>
    private static object Parse(ConstantConfigV2Data row) => row.CONSTANTDATATYPE switch
    {
        ConstantDataType.Int when row.Isarray => StringToArrayInt(row.Constantvalue),
        ConstantDataType.Int => int.Parse(row.Constantvalue, CultureInfo.InvariantCulture),
        ConstantDataType.Float when row.Isarray => StringToArrayFloat(row.Constantvalue),
        ConstantDataType.Float => float.Parse(row.Constantvalue, CultureInfo.InvariantCulture),
        ConstantDataType.Bool => bool.Parse(row.Constantvalue),
        _ => row.Constantvalue,
    };

    /// A piece that is no number counts as 0.
    public static int[] StringToArrayInt(string text) =>
        [.. StringList(text).Select(piece =>
            int.TryParse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0)];

    /// <summary>
    /// Unlike the int list, a piece that is no number throws, and the constructor reports the row.
    /// </summary>
    public static float[] StringToArrayFloat(string text) =>
        [.. StringList(text).Select(piece => float.Parse(piece, CultureInfo.InvariantCulture))];

    /// <summary>
    /// Empty pieces are kept: "3,,5" gives three, so later values hold their index.
    /// </summary>
    public static string[] StringList(string text) => text.Split(',');
}
