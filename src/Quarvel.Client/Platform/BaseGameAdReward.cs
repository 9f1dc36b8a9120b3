namespace Quarvel.Client.Platform;

/// Videos that are watched for a reward.
public class BaseGameAdReward
{
    public delegate void RewardVideoCallback(bool completed);

    public BaseGameAdReward() => Init();

    public virtual void Init() { }
    public virtual bool IsFeatureEnable() => false;
    public virtual bool IsVideoRewardReady() => false;
    public virtual void ShowRewardVideo(RewardVideoCallback? callback) { }
    public virtual void OnVideoRewardCompleted() { }
}

/// Without advertising something else is shown, which counts like a video.
public sealed class EditorGameAdReward : BaseGameAdReward
{
    public static Action<RewardVideoCallback?> Show { get; set; } = callback => callback?.Invoke(true);

    public override bool IsFeatureEnable() => true;
    public override bool IsVideoRewardReady() => true;
    public override void ShowRewardVideo(RewardVideoCallback? callback) => Show(callback);
}
