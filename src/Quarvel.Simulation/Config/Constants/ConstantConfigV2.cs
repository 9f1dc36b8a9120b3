/*
 * Holds one constant a row: its value as text, with the type and list flag that tell
 * ConstantSearchValueHelper how to parse it.
 */
namespace Quarvel.Simulation;

public sealed class ConstantConfigV2 : ConfigSheet<ConstantConfigV2Data>;

public sealed class ConstantConfigV2Data
{
    public int Id { get; set; }
    public ConstantName CONSTANTNAME { get; set; }
    public string Constantvalue { get; set; } = "";
    public ConstantDataType CONSTANTDATATYPE { get; set; }
    public bool Isarray { get; set; }
}
