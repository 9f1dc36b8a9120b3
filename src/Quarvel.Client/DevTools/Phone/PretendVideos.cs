/*
 * Acts out a video advertisement with timers and events alone. Show leads to Opened, perhaps
 * Rewarded, and Closed, or to ShowFailed, depending on the phone's mood for videos. Start and Show
 * both end in Load, which makes IsReady true again.
 */
using Quarvel.Client.Platform;

namespace Quarvel.Client.DevTools;

/// Three seconds of nothing. Who refuses closes it early.
internal sealed class PretendVideos(PretendPhone phone) : IVideoAds
{
    private const float Length = 3;

    public event Action<VideoMoment>? Happened;

    public bool IsReady { get; private set; }

    public void Start(string key) => Load();

    public void Show(string placement)
    {
        IsReady = false;
        phone.Tell("video at " + placement);
        phone.Ask(Outsider.Videos, error =>
        {
            // No error rewards after 3 seconds; a cancel closes after 1 second without a reward.
            if (error is not (null or Reply.Canceled)) Happened?.Invoke(VideoMoment.ShowFailed);
            else
            {
                Happened?.Invoke(VideoMoment.Opened);
                Timers.AfterRealSeconds(error is null ? Length : Length / 3, () =>
                {
                    if (error is null) Happened?.Invoke(VideoMoment.Rewarded);
                    Happened?.Invoke(VideoMoment.Closed);
                });
            }
            // Loading doesn't wait for Closed: in a prompt mood AvailabilityChanged comes 0.2
            // seconds later, while the video still runs.
            Load();
        });
    }

    public void SetPaused(bool paused) => phone.Tell(paused ? "videos pause" : "videos go on");

    private void Load() => phone.Ask(Outsider.Videos, _ =>
    {
        IsReady = true;
        Happened?.Invoke(VideoMoment.AvailabilityChanged);
    });
}
