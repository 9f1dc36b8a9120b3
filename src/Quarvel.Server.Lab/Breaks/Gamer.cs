using Quarvel.Client;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Client.Tutorial;
using Quarvel.Engine;
using Quarvel.Simulation;
using ClientPlayer = Quarvel.Client.App.Player;

namespace Quarvel.Server.Lab;

/// Somebody who plays the real game, without a window. Enter his game before you ask him anything.
internal sealed class Gamer : IDisposable
{
    private readonly Run run = new();
    private readonly List<string> log = [];

    public Gamer(WeakLine line, (string Id, string Key)? account = null) : this(line.Address, account) => Line = line;

    /// `account`: Of a player who comes back.
    public Gamer(string server, (string Id, string Key)? account = null)
    {
        run.Enter();
        Log.Written += Hear;
        PolicyLocalData.Now.SetUserAcceptPolicy();
        TutorialViewController.skipTut = true;
        if (account is { } known)
            (KnownServer.UserId, KnownServer.Key) = known;
        QuarvelGame.Start(new(ServerInside: false, ServerAddress: server));
        // Taps whatever stands in his way.
        Timers.EveryFrames(30, () =>
        {
            GameLoop.Find<PickHeroPopup>()?.OnConfirmPickHero();
            GameLoop.Find<OpenCardPackPopup>()?.OnBackPressed();
        });
    }

    /// Null when nobody can break it.
    public WeakLine? Line { get; }
    public string Id => ClientPlayer.Account.UserId;

    /// What went wrong in his game.
    public List<string> Errors { get; } = [];

    /// By his own count.
    public int GemsPaid { get; set; }
    public int BattlesFought { get; set; }

    public bool IsSignedIn => ServerLine.Now.IsLoggedIn && GameSingleton.Instance.CardManager.GetAllCardData().Count > 0;
    public bool IsAtHome => GameSceneLoader.Instance is { currentScene: SceneName.LobbyScene, isLoaded: true } && GameLoop.Find<PrepareBattlefieldPopup>() is null && !Activity.Now.IsOpeningPack;
    public bool IsPlaying => State == GameState.Playing;
    public bool IsBattleOver => State > GameState.Playing;

    private static GameState? State => Contexts.sharedInstance.game is { hasGameState: true } game ? game.gameState.value : null;

    public Gamer Enter()
    {
        run.Enter();
        return this;
    }

    public void Frame(float seconds)
    {
        run.Enter();
        GameLoop.Frame(seconds);
    }

    /// Who is there already may be looking into a pack.
    public void GoHome()
    {
        if (GameSceneLoader.Instance.currentScene != SceneName.LobbyScene)
            MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
    }

    public void Search() => MessageBus.Publish(new FindMatchEvent(GameplayMode.BridgeOfDeath, GameplayScoreMode.Ranking, 0));

    public void Surrender() => MessageBus.Publish(new InputFilterData { InputType = UserInputType.Surrender, teamId = BattleSetup.Now.Team });

    public void Send(OperationsCode code, Parameters? values = null) => TCPServer.Instance.peer!.Send(new(code, values));

    public void Buy(NormalShopItem item)
    {
        GemsPaid += (int)item.itemData!.price;
        new ShopPurchase(item, default).Buy();
    }

    /// What his game shows, in the words of `Describe(AccountRecord)`.
    public string Describe()
    {
        var me = ClientPlayer.Me;
        return $"{me.gold} gold, {me.gem} gems, {GemsPaid} spent, {me.trophy} trophies, {BattlesFought} battles, cards {Describe(GameSingleton.Instance.CardManager.GetAllCardData().Select(card => (card.CardId, card.Level, card.CurrentDupCard)))}";
    }

    public static string Describe(AccountRecord record) =>
        $"{record.Purse.Gold} gold, {record.Purse.Gems} gems, {record.Purse.GemsSpent} spent, {record.Battles.Trophies} trophies, {record.Battles.Played.Sum()} battles, cards {Describe(record.Cards.Select(card => ((int)card.CardId, (int)card.Level, (int)card.Numb)))}";

    public string LastWords() => string.Join('\n', log.TakeLast(40));

    public void Dispose()
    {
        Log.Written -= Hear;
        run.Enter();
        GameLoop.Reset();
    }

    private static string Describe(IEnumerable<(int Id, int Level, int Copies)> cards) =>
        string.Join(' ', cards.OrderBy(card => card.Id).Select(card => $"{card.Id}:{card.Level}+{card.Copies}"));

    private void Hear(string text, bool isError)
    {
        if (Run.Current != run)
            return;
        log.Add(text);
        if (log.Count > 1000)
            log.RemoveRange(0, 900);
        if (isError)
            Errors.Add(text);
    }
}
