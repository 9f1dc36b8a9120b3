namespace Quarvel.Simulation;

/// One wide row with all constants, as tools read them. It has no file of its own: it is made of the long sheet.
public sealed class ConstantsConfig : ConfigSheet<ConstantsConfigData>
{
    internal override string FileName => nameof(ConstantConfigV2);

    internal override void ReadRows(string json) => dataArray = [new ConstantSearchValueHelper(SheetReader.ReadRows<ConstantConfigV2Data>(json))];
}
