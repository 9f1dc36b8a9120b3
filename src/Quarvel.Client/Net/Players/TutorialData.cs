namespace Quarvel.Client.Net;

/// How far a new player came, kept on the device.
public sealed class TutorialData
{
    public int currentStep { get; set; }
    public bool isTutorialOver { get; set; }
    public int winCount { get; set; }

    /// The tutorial battle that was started last, from 1.
    public int battleCount { get; set; }

    /// The player was shown how a card grows.
    public bool isFirstTimeOpenCardPack { get; set; }

    /// He has read what calling everybody home is good for.
    public bool isHomeTaught { get; set; }

    public bool isFirstTimeArenaUp { get; set; }
    public bool isFreshUser { get; set; } = true;
    public int changeNameCount { get; set; }

    /// Counts once `isGetTutVersion` says that somebody chose it.
    public int tutVersion { get; set; }

    public bool isGetTutVersion { get; set; }
}
