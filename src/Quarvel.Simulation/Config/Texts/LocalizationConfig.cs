/*
 * Declares a sheet of texts that names "texts" as its folder, where each row holds a key and one
 * string per language column; a column that is never set stays an empty string, not null.
 */
namespace Quarvel.Simulation;

public sealed class LocalizationConfig : ConfigSheet<LocalizationConfigData>
{
    internal override string Folder => "texts";
}

public sealed class LocalizationConfigData
{
    public string Key { get; set; } = "";
    public string EN { get; set; } = "";
    public string VI { get; set; } = "";
    public string PT { get; set; } = "";
    public string PTBR { get; set; } = "";
    public string KO { get; set; } = "";
    public string RU { get; set; } = "";
    public string ESES { get; set; } = "";
    public string FR { get; set; } = "";
    public string ID { get; set; } = "";
    public string JP { get; set; } = "";
}
