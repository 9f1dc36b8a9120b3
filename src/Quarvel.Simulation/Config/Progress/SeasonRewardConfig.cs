/*
 * Declares the season reward rows by medal range. SeasonRewardDataSearchHelper reads Minmedal and
 * Maxmedal as both included; the other fields hold gold, gems, keys, cards by rarity and the
 * champion pack's thickness.
 */
namespace Quarvel.Simulation;

public sealed class SeasonRewardConfig : ConfigSheet<SeasonRewardConfigData>;

public sealed class SeasonRewardConfigData
{
    public int Id { get; set; }
    public int Minmedal { get; set; }
    public int Maxmedal { get; set; }
    public int Goldreward { get; set; }
    public int Gemreward { get; set; }
    public int Keyreward { get; set; }
    public int Commoncardreward { get; set; }
    public int Rarecardreward { get; set; }
    public int Epiccardreward { get; set; }
    public int Herocardreward { get; set; }
    public int Legendcardreward { get; set; }
    public int Championpackthickness { get; set; }
}
