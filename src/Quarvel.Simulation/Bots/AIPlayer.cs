namespace Quarvel.Simulation;

/// A bot: its deck, and the tree that plays it. Lessons and offline battles seat it on team 1.
public sealed class AIPlayer
{
    private readonly BaseServerConfigManager configManager;
    private readonly ILog _log;
    private readonly IRandomService _rng;
    private readonly TreeNode aiTree;
    private readonly AIBoosts boosts;

    public AIPlayer(AISavedData aiSavedData, BaseServerConfigManager configManager, AIBotId id, ILog log, int teamId = 1, IRandomService? rng = null)
    {
        (this.aiSavedData, this.configManager, Id, _log, TeamId) = (aiSavedData, configManager, id, log, teamId);
        _rng = rng ?? ServiceLocator.Instance.CreateNewInstanceOfService<IRandomService>();
        aiTree = new AITreeBuilder(_rng, log).GenerateAINode(aiSavedData.aiTreeStructure);
        boosts = new AIBoosts(aiSavedData.boostDatas, configManager);
    }

    /// The bot that the sheets choose for a player, with a deck against that player's, or with cards of its own; `GetAIDeckData` gives it levels.
    public static AIPlayer Choose(
        BaseServerConfigManager configManager, ILog log, AIDeckSetupType botIntension, DeckData userDeck,
        int userCurArena, int userMedal, int userWinCount, bool isDeckRandom, int[]? cards = null)
    {
        var bots = configManager.aIValueSearchHelper;
        var id = bots.GetRandomBotId(botIntension, userCurArena, userWinCount, userMedal);
        var profile = AISavedData.Load(id);
        profile.deck = configManager.aiPositionScoreSearchHelper.GetAIDeckData(cards ?? (isDeckRandom
            ? bots.GetRandomAIDeck(botIntension, userDeck, userCurArena)
            : bots.GetStrongestAIDeck(userDeck, userCurArena)));
        return new(profile, configManager, id, log);
    }

    public AIBotId Id { get; }
    public int TeamId { get; }
    public AISavedData aiSavedData { get; }
    public AISimulatorContext? aISimulatorContext { get; private set; }
    public BotChatModule? botChatModule { get; private set; }

    /// The deck with levels that suit the player whom the bot shall beat, or lose to.
    public DeckData GetAIDeckData(AIDeckSetupType setupType, DeckData userDeckData, int userCurArena) =>
        new AIDeckLevels(configManager, _rng).MakeDeck(aiSavedData.deck, setupType, userDeckData, userCurArena);

    public void StartBattle(BattleSimulator battleSimulator)
    {
        aISimulatorContext = new AISimulatorContext(aiSavedData, configManager, battleSimulator, boosts, TeamId, _rng);
        botChatModule = new BotChatModule(battleSimulator, TeamId, _rng);
        aISimulatorContext.Deployed += botChatModule.OnBotDeployUnit;
        botChatModule.OnStartGame();
    }

    public void OnUpdate(float dt)
    {
        if (aISimulatorContext is null || botChatModule is null)
            return;
        try
        {
            aiTree.Tick(dt, aISimulatorContext);
            botChatModule.OnUpdate(dt);
        }
        catch (Exception failure)
        {
            _log.LogError(failure.ToString());
        }
    }
}
