using System.Collections;
using System.Net;
using Quarvel.Art.Film;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.DevTools;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Client.Net;
using Quarvel.Client.Online;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;
using Quarvel.Client.Tutorial;
using Quarvel.Sound;

namespace Quarvel.Client;

/// `ServerInside`: The game brought its server along.
/// `ServerAddress`: Where the server is, that one or another; without it the game never asks one.
/// `LooksForServer`: Off, it waits for a developer to choose one.
/// `SoundFolder`: Where finished sounds are kept; without it the game is silent.
/// `PictureFolder`: Where drawn pictures are kept; without it the game has none.
public sealed record GameOptions(bool ServerInside = true, string? ServerAddress = null, string? SoundFolder = null, string? PictureFolder = null, bool LooksForServer = true);

/// The whole game, for whoever runs the frames: a window, a test or a script. Only here all rooms are known.
public static class QuarvelGame
{
    /// In this order they start.
    private static readonly Func<IManager>[] Managers =
    [
        The<QuestManager>, The<CardManager>, The<ClientInOutManager>, The<TutorialManager>, The<ShopDataManager>,
        The<MapDatabaseManager>, The<GameConfigManager>, The<VisualDatabaseManager>, The<LeaderBoardManger>, The<CardPackDataManager>,
        The<SoundToolManager>, The<FriendManager>, The<LocalCacheManager>, The<AdManager>, The<AddressableAssetManger>,
        The<UserOfferManager>, The<RateGameManager>,
    ];

    /// In this order they hear what the server says.
    private static readonly Func<TCPServer, ServerConnector>[] Connectors =
    [
        server => new LoginConnector(server),
        server => new MatchingConnector(server),
        server => new InventoryConnector(server),
        server => new PurseConnector(server),
        server => new PackConnector(server),
        server => new QuestConnector(server),
        server => new MailConnector(server),
        server => new ShopConnector(server),
        server => new UserConnector(server),
        server => new ChallengeConnector(server),
        server => new AnalyticsConnector(server),
        server => new LeaderboardConnector(server),
        server => new SeasonConnector(server),
        server => new CasualModeConnector(server),
        server => new AdRewardConnector(server),
        server => new DailyRewardConnector(server),
        server => new LuckySpinConnector(server),
        server => new RoadmapConnector(server),
    ];

    /// Comes once, before the first frame.
    public static void Start(GameOptions options)
    {
        GameSingleton.Order = Managers;
        GameSceneLoader.Preparations[SceneName.Gameplay] = BattleEntrance.Prepare;
        GameSceneLoader.Preparations[SceneName.LobbyScene] = LobbyEntrance.Prepare;
        BaseNotification.Create = Reminders.Create;
        EditorGameAdReward.Show = PuppetShow.Play;
        UserPlayTimeLocalData.Now.SetStartPlay();
        GameInternetConnection.HasServerInside = options.ServerInside || (IPAddress.TryParse(options.ServerAddress, out var address) && IPAddress.IsLoopback(address));
        TCPServer.Connectors = Connectors;
        TCPServer.ErrorHandler = ServerErrors.Handle;
        if (options.ServerAddress is { } server) GoOnline(server, options.LooksForServer);
        if (options.SoundFolder is { } folder) GameSounds.Register(new SoundBank(folder));
        if (options.PictureFolder is { } pictures)
        {
            var store = new PictureStore(pictures);
            // The very first start paints a lot, and what that took would stay.
            store.Prepare(Prints.Everyday).ContinueWith(_ => GC.Collect(2, GCCollectionMode.Aggressive), TaskScheduler.Default);
            GamePictures.Register(store);
        }
        SpriteSet.Default = Letters.Prices;
        var sheets = GameConfigDatabase.Instance.GameConfigDatabaseRef;
        Task.Run(() => Read(sheets));
        Resources.Register(ShakePresets.Folder, ShakePresets.Find);
        ComponentTypes.Register(typeof(QuarvelGame).Assembly);
        Templates.Register(typeof(QuarvelGame).Assembly);
        foreach (var scene in Enum.GetNames<SceneName>()) Scenes.Register(scene, () => Templates.Build("Scenes/" + scene)?.Enter());
        Scenes.Register(DummyLobbyTemplate.Scene, DummyLobbyTemplate.TakePlace);
        ScriptCommands.AddState("battle", () => Contexts.sharedInstance.game is { hasGameState: true } game ? game.gameState.value : null);
        ScriptCommands.AddState("server", () => ServerLine.Now.IsLoggedIn && TCPServer.Existing is { isConnect: true } server ? server.State : null);
        ScriptCommands.AddState("frames", () => GameLoop.Find<FPSCounter>()?.averageFPSString);
        ScriptCommands.Add("learn", Learn);
        ScriptCommands.Add("fight", ScriptedFighter.Fight);
        ScriptCommands.Add("speak", Tongues.Speak);
        ScriptCommands.Add("home", WayHome.Go);
        Scenes.Load(nameof(SceneName.FirstLoading));
    }

    private static void Read(GameConfigDatabaseRef sheets)
    {
        try
        {
            sheets.ReadAll();
        }
        catch (Exception failure)
        {
            Log.Error("There is no game with these sheets: " + failure.GetBaseException().Message);
            Device.Quit();
        }
    }

    /// Scripts play as somebody who needs no lessons, unless they say so.
    private static IEnumerator Learn(ScriptLine line)
    {
        line.End();
        TutorialViewController.skipTut = false;
        yield break;
    }

    private static void GoOnline(string server, bool looksForServer)
    {
        // Some write an IPv6 address in brackets.
        ServerLine.Now.Name = ServerLine.Now.Address = server.Trim('[', ']');
        TCPServer.Instance.autoConnect = looksForServer;
        _ = UDPServer.Instance;
        _ = ConnectionStatusController.Instance;
    }

    private static IManager The<T>() where T : class, IManager, new() => Run.Get<T>();
}
