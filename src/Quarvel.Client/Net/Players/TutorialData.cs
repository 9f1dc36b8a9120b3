namespace Quarvel.Client.Net;

/// How far a new player came, kept on the device.
public sealed class TutorialData
{
    public int currentStep { get; set; }
    public bool isTutorialOver { get; set; }
    public int winCount { get; set; }

    /// Tutorial battles that were started; one that was lost or broken off counts again.
    public int battleCount { get; set; }

    /// The last of them is not won yet.
    public bool isBattleOpen { get; set; }

    public bool isFirstTimeOpenCardPack { get; set; }
    public bool isFirstTimeArenaUp { get; set; }
    public bool isFreshUser { get; set; } = true;
    public int changeNameCount { get; set; }
    public int tutVersion { get; set; }
    public bool isGetTutVersion { get; set; }
}
