/*
 * Opens the guild page with an invented player, friends and seasons, and adds a menu that sets off
 * events between people. OnCreated wakes what the lobby needs, and Build runs two frames later.
 * Build first fills the player, season and friend data, then spawns and shows the page, and hands
 * over the leader board last. The menu buttons publish messages or open popups, much as the
 * running game would. Neighbours and Profile make up the people for all of this.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;
using Quarvel.Client.Social;
using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Desktop.TestScenes;

/// The guild page among neighbours who are made up, and behind it a button for each thing that happens between people.
[TestScene("guild")]
internal sealed class GuildScene : Component
{
    /// <summary>
    /// Names and Countries are read with the same index, which wraps at the length of Names, so the
    /// two must stay equally long and in the same order.
    /// </summary>
    private static readonly string[] Names = ["Tilda", "Jean-Luc", "Bruno", "Aiko", "Oduya", "Pilar", "Mateusz", "Wolfgang", "Chiara", "Minh", "Pim", "Lotte", "Rafael", "Grandpa"];
    private static readonly string[] Countries = ["se", "fr", "br", "jp", "ng", "es", "pl", "at", "it", "vn", "nl", "de", "pt", "us"];

    protected override void OnCreated()
    {
        FirstLoadingScene.WakeAll();
        Timers.AfterFrames(2, Build);
    }

    private static void Build()
    {
        // An existing server connection is removed before the made-up account is set; without one,
        // nothing happens.
        TCPServer.Existing?.Owner.Destroy();
        (Player.Account, Player.Me) = (new("me"), new("Morvane", 1927) { countryCode = "fr", gold = 12480, gem = 365, beautyId = "K7QX2M" });
        // The player's arena data and level belong to Me, so they can be set only after Me has
        // been replaced.
        Player.Me.arenaData!.Init(8);
        Player.Me.SetCurrentLevel(new(12, 640));
        var seasons = SeasonLocalData.Now;
        // Seasons 3, 4 and 5 are past ones with 30 players each, stored as JSON. The id is also
        // the seed, so each season has other people in front.
        for (var id = 3; id < 6; id++) seasons.SetSeasonData(new() { Id = id, cacheData = RecordJson.Write(Neighbours(30, id)) });
        seasons.lastSeasonTrophy = 4200;
        // Season 6 is the one still running: its end lies 3.3 days ahead, counted from when the
        // scene is built.
        seasons.SetSeasonData(new() { Id = 6, EndTime = DateTime.UtcNow.AddDays(3.3).Ticks });
        var friends = GameSingleton.Instance.FriendManager;
        var neighbours = Neighbours(8, 1);
        // Goes through all three states in turn: 3, 1, 2, 3 and so on.
        for (var i = 0; i < neighbours.Length; i++) neighbours[i].Status = (i + 2) % 3 + 1;
        friends.OnGetFriendListFromServer(neighbours);
        // The slice leaves four people, whose names are the last four in the table, so none of
        // them has the name of one of the eight friends.
        friends.OnGetFriendRequestListFromServer(Neighbours(14, 2)[8..12]);

        var root = TestScreen.Canvas();
        var page = Pool.Spawn(PopupManager.Templates.socialTab, root)!.Get<SocialTab>()!;
        // The page is spawned under the root before the root enters; Init and Show follow after
        // that.
        root.Enter();
        page.Init();
        page.Show();
        GameSingleton.Instance.LeaderBoardManger.OnGetDataFromServer(37, Neighbours(100, 0));

        var menu = root.With(SceneObject.Rect("Menu"));
        menu.RectTransform.At(0.5f, 0).Sized(720, 150);
        Add("Own", () => MessageBus.Publish(new ShowPlayerProfile(Profile("me", "Morvane", "fr"))));
        // Takes the id of somebody in the friend list, while the next button uses one that is in
        // no list.
        Add("Friend", () => MessageBus.Publish(new ShowPlayerProfile(Profile(neighbours[0].UserId, "Tilda", "se"))));
        Add("Stranger", () => MessageBus.Publish(new ShowPlayerProfile(Profile("nobody", "Wolfgang", "at"))));
        Add("Mitten", () => PopupManager.Spawn<PendingBattleRequestPopup>("Prefabs/Popups/PendingRequestBattlePopup")!.CustomInit("Tilda", "1"));
        Add("Waiting", () => MessageBus.Publish(new FriendlyBattleRequested(new("Tilda", "1"))));
        Add("Answered", () => MessageBus.Publish(new FriendlyBattleAnswered()));
        Add("Result", () => PopupManager.Instance.ShowSeasonResultPopup());
        Add("Tea", () => PopupManager.Spawn<BasePopup>("Prefabs/Popups/CasualMode/PlayWithFriend/PlayWithFriendPopup")!.Init(BasePopupType.Overlay));
        Add("Face", () => PopupManager.Instance.ShowChangeAvatarPopup());

        void Add(string name, Action press)
        {
            // Counted before the new sign joins the menu, so the first gets 0. This works only as
            // long as the menu holds nothing but these buttons.
            var place = menu.Children.Count;
            // Five to a row, and the second row is 72 lower. The ninth button has place 8 and
            // lands at 504, 38.
            menu.Sign(name + "Test", Meaning.Neutral, 72 + place % 5 * 144, 110 - place / 5 * 72, 138, 66).Set(name).Clicked += press;
        }
    }

    /// <summary>
    /// Makes the same people for the same count and seed. Trophies fall by 41 from one to the next,
    /// so the list is already in order of rank, and index counts from 1. With seed 1 the first
    /// entry has the id "1-0", 2807 trophies and level 19.
    /// </summary>
    private static LeaderBoardDataItem[] Neighbours(int count, int seed) => [.. Enumerable.Range(0, count).Select(i => new LeaderBoardDataItem
    {
        Name = Names[(i + seed) % Names.Length], Country = Countries[(i + seed) % Names.Length], UserId = $"{seed}-{i}", AvatarId = (i * 5 + seed * 3) % 28,
        Trophy = 2814 - i * 41 - seed * 7, Level = 19 - i % 12, index = i + 1,
    })];

    /// <summary>
    /// Makes a profile in which only id, name and country vary; the statistics and cards are the
    /// same for everybody.
    /// </summary>
    private static PlayerProfileData Profile(string id, string name, string country)
    {
        var profile = new PlayerProfileData();
        profile.InitPlayerBasicData(id, "", "GANS77", name, 12, 640, 3, country, 6);
        profile.InitPlayerStats(1927, 2140, 214, 36, 34);
        int[] cards = [1, 1007, 1041, 1025, 1000, 1023, 1030];
        // The first card is the hero, so it is left out of Datas but stays in CardsData, which
        // holds all seven. Their second value runs 8, 7, 6, 5 and then starts again at 8.
        profile.InitPlayerCardData(new() { HeroId = 1, Datas = [.. cards.Skip(1)], CardsData = RecordJson.Write(cards.Select((card, i) => new InventoryCard((short)card, (byte)(8 - i % 4), 0)).ToArray()) });
        return profile;
    }
}
