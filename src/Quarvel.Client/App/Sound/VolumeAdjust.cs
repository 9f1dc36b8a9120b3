namespace Quarvel.Client.App;

/// Each sound already has its level; these only turn all of a kind down.
public sealed class VolumeAdjust
{
    public float volumeBGM = 1;
    public float volumeUI = 1;
    public float volumeGameplayUnit = 1;

    /// Change in a second.
    public float fadeSpeed = 1;
}
