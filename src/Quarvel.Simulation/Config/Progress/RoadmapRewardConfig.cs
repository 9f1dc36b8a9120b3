/*
 * Declares the rows of the trophy road: a reward's type, id and quantity, and the Trophy count at
 * which it stands.
 */
namespace Quarvel.Simulation;

public sealed class RoadmapRewardConfig : ConfigSheet<RoadmapRewardConfigData>;

public sealed class RoadmapRewardConfigData
{
    public int Id { get; set; }
    public int Trophy { get; set; }
    public RewardType REWARDTYPE { get; set; }
    public int Rewardid { get; set; }
    public int Rewardquantity { get; set; }
    /// One card gives it, several give a choice.
    public int[] Rewardidoptions { get; set; } = [];
}
