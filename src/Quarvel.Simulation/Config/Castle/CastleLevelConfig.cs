/*
 * Holds what each castle level needs and gives. CastleLevelDataSearchHelper keeps the first row of
 * a level and ignores repeats.
 */
namespace Quarvel.Simulation;

public sealed class CastleLevelConfig : ConfigSheet<CastleLevelConfigData>;

public sealed class CastleLevelConfigData
{
    public int Level { get; set; }
    public int Expfornextlv { get; set; }
    public int Castlehp { get; set; }
    public int Goldreward { get; set; }
    public int Gemreward { get; set; }
    public UnlockFeature UNLOCKFEATURE { get; set; }
}
