namespace Quarvel.Client.App;

/// <summary>Each sound already has its level; these only turn all of a kind down.</summary>
public sealed class VolumeAdjust
{
    public float volumeBGM = 1;
    public float volumeUI = 1;
    public float volumeGameplayUnit = 1;

    /// <summary>Change in a second.</summary>
    public float fadeSpeed = 1;
}
