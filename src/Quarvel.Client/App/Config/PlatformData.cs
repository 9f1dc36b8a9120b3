namespace Quarvel.Client.App;

/// What this build is for. With neither store's flag it is a build for the desktop.
public sealed class PlatformData
{
    public bool devBranch { get; set; }
    public bool android { get; set; }
    public bool ios { get; set; }
}
