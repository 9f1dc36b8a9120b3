/*
 * Describes a video advertising service: Start it, check IsReady, then Show, and follow the
 * outcome through Happened.
 */
namespace Quarvel.Client.Platform;

public interface IVideoAds
{
    event Action<VideoMoment>? Happened;

    /// One is loaded.
    bool IsReady { get; }

    void Start(string key);
    void Show(string placement);
    void SetPaused(bool paused);
}

/// `Rewarded` comes before `Closed`.
public enum VideoMoment { Opened, Closed, AvailabilityChanged, Started, Ended, Rewarded, ShowFailed }
