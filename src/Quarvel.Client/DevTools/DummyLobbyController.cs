using System.Globalization;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.Net;

namespace Quarvel.Client.DevTools;

/// Where developers choose a test battle. Every choice is kept in the run's state.
public sealed class DummyLobbyController : Component
{
    // Pieces of the template
    public DropDown botAIDropdown = null!, botIntensionDropdown = null!, arenaDropdown = null!;
    public List<Toggle> gameModes = [];
    public Toggle FowToggle = null!, botFriendlyBattleToggle = null!, chooseRandomBotDeckToggle = null!;
    public TextInput mapInput = null!;
    public FigureImage hero = null!;
    public Button serverButton = null!;
    public Label account = null!;

    private const float SearchSeconds = 4;

    private readonly Bag _disposable = new();

    protected override void OnStart()
    {
        var cards = GameSingleton.Instance.CardManager;
        hero.Player.Wear(GamePictures.Stage(cards.GetDeckData(cards.GetCurrentDeckId()).heroData?.cardId ?? 0));
        hero.Player.Play("Idle");
        botAIDropdown.SetOptions(Enum.GetNames<AIBotId>());
        botAIDropdown.Changed += _ => OnBotAIValueChanged();
        botAIDropdown.Value = (int)AIBotId.DoNothingBot;
        CacheTool.aiBotId = AIBotId.DoNothingBot;

        for (var mode = 0; mode < gameModes.Count; mode++)
        {
            var chosen = (GameplayMode)mode;
            gameModes[mode].Changed += isOn =>
            {
                if (!isOn) return;
                CacheTool.GameplayMode = chosen;
                FowToggle.IsOn = chosen == GameplayMode.FogOfWar;
            };
        }
        CacheTool.GameplayMode = GameplayMode.Classic;
        gameModes[(int)GameplayMode.Classic].IsOn = true;

        botIntensionDropdown.SetOptions(Enum.GetNames<AIDeckSetupType>());
        // Whoever tries the game for the first time should be able to win.
        botIntensionDropdown.Value = (int)AIDeckSetupType.ToLoseUser;
        chooseRandomBotDeckToggle.IsOn = true;
        arenaDropdown.SetOptions(Enumerable.Range(1, 10).Select(GameSingleton.Instance.GameConfigManager.GetArenaName));
        arenaDropdown.Value = CacheTool.myData.Arena - 1;
        botFriendlyBattleToggle.IsOn = CacheTool.testFriendlyBattleWithBot;
        botFriendlyBattleToggle.Changed += _ => OnBotFriendlyBattleToggleClicked();
        mapInput.Ended += _ => OnMapIdChanged();
        MessageBus.Subscribe<ServerStatusDataTrigger>(status =>
        {
            if (status.eventCode == EventCode.UserLoggedIn) ShowAccount();
        }).AddTo(_disposable);
        ShowAccount();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    private void ShowAccount()
    {
        serverButton.Owner.SetActive(CacheTool.isLoggedIn);
        account.Text = CacheTool.isLoggedIn ? $"{CacheTool.myData.username} ({CacheTool.myData.beautyId})" : "";
        // There is no screen to choose from yet.
        if (CacheTool.isLoggedIn && GameSingleton.Instance.CardManager.GetAllCardData().Count == 0) MessageBus.Publish(new PickHeroEvent(0));
    }

    /// Against whom the server finds, in the chosen mode.
    public void OnPlayOnlineBtnClicked()
    {
        // Matches lead to a battle only from the lobby.
        if (GameSceneLoader.Instance.currentScene != SceneName.LobbyScene) MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
        CacheTool.GameMode = GameMode.PlayWithStranger;
        MessageBus.Publish(new FindMatchEvent(CacheTool.GameplayMode, CacheTool.GameplayScoreMode, SearchSeconds));
    }

    public void OnBotAIValueChanged() => CacheTool.aiBotId = (AIBotId)botAIDropdown.Value;
    public void OnBotFriendlyBattleToggleClicked() => CacheTool.testFriendlyBattleWithBot = botFriendlyBattleToggle.IsOn;

    public void OnMapIdChanged()
    {
        if (!int.TryParse(mapInput.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var map) || map < 1)
        {
            LogMessage.LogError("OFFLINE MODE ERROR: can't parse mapId " + mapInput.Text);
            return;
        }
        CacheTool.mapId = map;
        LogMessage.Log("OFFLINE: play on map " + map);
    }

    /// Against the chosen profile.
    public void OnPlayOfflineBtnClicked() => PlayOffline(usingOldBot: true);

    /// Against a bot that looks for a deck of its own.
    public void OnPlayOfflineNewAiBtnClicked()
    {
        CacheTool.chooseRandomBotDeck = chooseRandomBotDeckToggle.IsOn;
        PlayOffline(usingOldBot: false);
    }

    private void PlayOffline(bool usingOldBot)
    {
        CacheTool.isFOWTurnOn = FowToggle.IsOn;
        CacheTool.botIntension = (AIDeckSetupType)botIntensionDropdown.Value;
        CacheTool.usingOldBot = usingOldBot;
        GameSingleton.Instance.ClientInOutManager.runningOffline = true;
        GameSingleton.Instance.GameConfigManager.InitManaOutputProfiles();
        SeatPlayers();
        MessageBus.Publish(new LoadSceneEvent(SceneName.Gameplay));
        Owner.SetActive(false);
    }

    /// Nothing of the last match on the server counts here.
    private void SeatPlayers()
    {
        CacheTool.teamId = 0;
        CacheTool.endBattleInfo = new();
        var me = CacheTool.myData;
        me.username ??= "Morvane";
        me.countryCode ??= "fr";
        me.playerAvatarData ??= new() { avatarIndex = 9 };
        (me.arenaData ??= new()).Init(arenaDropdown.Value + 1);
        CacheTool.opponentData = new("Tilda", me.trophy) { countryCode = "se", playerAvatarData = new() { avatarIndex = 21 } };
        CacheTool.opponentData.SetCurrentLevel(new(1, 0));
    }
}
