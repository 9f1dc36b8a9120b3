/*
 * Hosts a whole battle inside the client: it builds both decks, the bot, the battle and the
 * transfer that links it to the client, then ticks the battle at a fixed step from a coroutine.
 * ResetServer has to come before StartBattle, since the loop uses the battle without a null check.
 * Pause messages from the bus only hold back the ticks; the coroutine goes on running meanwhile.
 */
using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// Runs an offline battle against a bot, as the game server would run one against a player.
public sealed class TestServerSimulation : LocalSingleton<TestServerSimulation>
{
    // What a chosen bot is told about the player
    private const int UserArena = 2;
    private const int UserMedal = 180;
    private const int UserWinCount = 3;

    private readonly Bag _disposable = new();
    private readonly Scheduler timing = new();
    private DummyServerConfigManager serverConfigManager = null!;
    private ClientDummyDataTransfer? transfer;
    private BattleHost? battle;
    private bool isPause;

    private static BotChoice Bot => BattleSetup.Now.Bot;

    public BattleSimulator? battleSimulator => battle?.Simulator;

    public bool IsPauseGameForTutorial() => isPause;

    protected override void OnCreated()
    {
        base.OnCreated();
        MessageBus.Subscribe<PauseGame>(_ => SetPause(true)).AddTo(_disposable);
        MessageBus.Subscribe<UnPauseGame>(_ => SetPause(false)).AddTo(_disposable);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopBattle();
        _disposable.Dispose();
        transfer?.Close();
        battleSimulator?.Dispose();
    }

    public void ResetServer()
    {
        // The old loop and the old transfer end first, so that no tick and no input of the last
        // battle runs into the new one.
        StopBattle();
        transfer?.Close();
        // Made anew for each battle, because it takes the sheets as they are at that moment.
        // MakeBot reads it, so it comes before the bot.
        serverConfigManager = new();
        transfer = new();
        var log = new EngineLogService();
        var singleton = GameSingleton.Instance;
        var userDeck = singleton.CardManager.GetDeckData(singleton.CardManager.GetCurrentDeckId());
        var aiPlayer = MakeBot(userDeck, log);
        var botDeck = aiPlayer.GetAIDeckData(Bot.FindsDeck ? AIDeckSetupType.ToWinUser : Bot.Intention, userDeck, UserArena);
        if (Bot.HasFullLevels)
            foreach (var deck in new[] { userDeck, botDeck }) SetAllCardToLv9(deck);
        // A bot deck without a hero gives id 0.
        BattleSetup.Now.Opponent.heroID = botDeck.heroData?.cardId ?? 0;
        userDeck.HeroCooldownMode = botDeck.HeroCooldownMode = HeroCooldownLocalData.Now.GetHeroCooldownMode();

        var mapId = Contexts.sharedInstance.meta.configService.instance.GetMapId();
        battle = new(new(serverConfigManager, BattleSetup.Now.Mode, mapId, userDeck, botDeck) { Bots = [aiPlayer], Log = log }, transfer);
        if (!singleton.TutorialManager.TutorialOver) new TutorialV4DeckDataAdapter().Init(battle.Simulator);
        // The battle needs the transfer to be built and the transfer needs the battle's simulator,
        // so the circle is closed here in a second step.
        transfer.Init(battle.Simulator);
        BattleSupplies.OrderTroops(botDeck.cardDatas, botDeck.heroData, isAlly: false);
        singleton.SoundToolManager.CacheSound(botDeck);
    }

    public void StartBattle() => timing.Run(UpdateServer());

    public void StopBattle() => timing.StopAll();

    private IEnumerator UpdateServer()
    {
        while (BattleSupplies.AreMissing) yield return null;
        // If a drawn frame lasts as long as three steps, three ticks follow one another without a
        // wait, and then the loop waits for the fourth due moment.
        for (var due = Time.Now + BattleConfigs.FRAME_DELTATIME; ; due += BattleConfigs.FRAME_DELTATIME)
        {
            // Counted from the last due moment: the battle must not drift behind the players' clock.
            while (Time.Now < due) yield return null;
            // A paused step is dropped and not saved up: the due moment still moves on, so no rush
            // of ticks follows when the pause ends.
            if (isPause) continue;
            battle!.Tick();
        }
    }

    private AIPlayer MakeBot(DeckData userDeck, ILog log) => Bot.FindsDeck
        ? AIPlayer.Choose(serverConfigManager, log, Bot.Intention, userDeck, UserArena, UserMedal, UserWinCount, Bot.IsDeckRandom)
        : new(AISavedData.Load(Bot.Id), serverConfigManager, Bot.Id, log);

    private static void SetAllCardToLv9(DeckData deck)
    {
        deck.castleLevel = BattleConfigs.FullLevel;
        foreach (var card in deck.cardDatas.Append(deck.heroData)) card?.cardLevel = BattleConfigs.FullLevel;
    }

    private void SetPause(bool isOn)
    {
        isPause = isOn;
        Contexts.sharedInstance.game.isPausedGame = isOn;
    }
}

/// A lesson explains something.
public readonly record struct PauseGame;
public readonly record struct UnPauseGame;
