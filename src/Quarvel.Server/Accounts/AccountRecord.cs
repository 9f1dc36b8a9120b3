namespace Quarvel.Server;

/// All that a player owns. It only gains members, each with the value that an old account should have;
/// whoever must convert old ones raises `CurrentFormat` and knows them by it.
internal sealed class AccountRecord
{
    public const int CurrentFormat = 1;

    public int Format { get; set; } = CurrentFormat;
    public DateTime Created { get; set; }

    /// When the player last logged in.
    public DateTime LastVisit { get; set; }

    /// The last day that began while he was there.
    public DateTime DayTold { get; set; }

    /// Whoever knows the key may log in.
    public string KeyHash { get; set; } = "";

    /// The secret of accounts from before there were keys, until their next login.
    public string DeviceId { get; set; } = "";

    /// The short name that players tell each other.
    public string FakeId { get; set; } = "";
    public string SocialId { get; set; } = "";
    public string GamesServiceId { get; set; } = "";

    public string Name { get; set; } = "";
    public int NameChanges { get; set; }
    public string Country { get; set; } = "";
    public int AvatarId { get; set; }

    public int Level { get; set; } = 1;
    public int Exp { get; set; }
    public Purse Purse { get; set; } = new();
    public KeyRing Keys { get; set; } = new();

    public List<InventoryCard> Cards { get; set; } = [];
    public List<Desk> Decks { get; set; } = [];

    public DealBoard Deals { get; set; } = new();
    public DailyNest Nest { get; set; } = new();
    public List<OfferData> Offers { get; set; } = [];

    public LuckyWheel Wheel { get; set; } = new();

    public QuestLog Quests { get; set; } = new();
    public UserCasualModeData GiantQuest { get; set; } = new();

    public PackCycle Packs { get; set; } = new();

    public List<Chest> Chests { get; set; } = [];

    public List<OpenedPack> OpenedPacks { get; set; } = [];

    public BattleHistory Battles { get; set; } = new();

    public Circle Circle { get; set; } = new();

    public SeasonHistory Season { get; set; } = new();

    public Letters Letters { get; set; } = new();

    /// Last step of the trophy road whose reward was taken.
    public int RoadStep { get; set; }

    public bool HasHero => Cards.Count > 0;

    /// Nobody would miss it.
    public bool IsForsakenSince(DateTime time) =>
        LastVisit < time && Battles.TutorialWins == 0 && Battles.Played.Sum() == 0 && Circle.Friends.Count == 0 && SocialId == "" && GamesServiceId == "";

    public Desk? ActiveDeck => Decks.Find(deck => deck.Active);
}
