/*
 * Declares the video ad reward rows, which AdRewardDataSearchHelper finds by Id: a reward's type,
 * id and quantity, and a cooldown.
 */
namespace Quarvel.Simulation;

public sealed class VideoAdRewardConfig : ConfigSheet<VideoAdRewardConfigData>;

public sealed class VideoAdRewardConfigData
{
    public int Id { get; set; }
    public RewardType REWARDTYPE { get; set; }
    public int Rewardid { get; set; }
    public int Rewardquantity { get; set; }
    public int Cooldowntime { get; set; }
}
