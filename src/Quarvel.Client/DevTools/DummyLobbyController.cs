/*
 * Drives the developers' lobby: OnStart fills the controls that the template handed over, and the
 * button handlers turn them into a match request or an offline battle. Mode and map are kept in
 * _mode and _map as they are chosen, while the other choices are read from their controls at the
 * click. PlayOffline has to replace BattleSetup.Coming before it publishes the change of scene.
 * The account line is filled at the start and again at each login message, until the component is
 * destroyed.
 */
using System.Globalization;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Net;

namespace Quarvel.Client.DevTools;

/// Where developers choose a test battle. The battle's setup is made of every choice.
public sealed class DummyLobbyController : Component
{
    // Pieces of the template
    public DropDown botAIDropdown = null!, botIntensionDropdown = null!, arenaDropdown = null!;
    /// <summary>
    /// The position in this list is the number of the mode: OnStart casts the index to
    /// GameplayMode. Whoever fills the list has to keep the order of the enum.
    /// </summary>
    public List<Toggle> gameModes = [];
    public Toggle FowToggle = null!, botFriendlyBattleToggle = null!, chooseRandomBotDeckToggle = null!;
    public TextInput mapInput = null!;
    public FigureImage hero = null!;
    public Button serverButton = null!;
    public Label account = null!;

    private const float SearchSeconds = 4;

    private readonly Bag _disposable = new();
    private GameplayMode _mode = GameplayMode.Classic;
    /// <summary>
    /// A rejected entry in the map field leaves the last good number here.
    /// </summary>
    private int _map = BattleSetup.Coming.Map;

    protected override void OnStart()
    {
        var cards = GameSingleton.Instance.CardManager;
        hero.Player.Wear(GamePictures.Stage(cards.GetDeckData(cards.GetCurrentDeckId()).heroData?.cardId ?? 0));
        hero.Player.Play("Idle");
        botAIDropdown.SetOptions(Enum.GetNames<AIBotId>());
        // The dropdown counts positions, and PlayOffline casts the position back to the enum. That
        // holds as long as the values of AIBotId run 0, 1, 2 without gaps; the same goes for
        // AIDeckSetupType.
        botAIDropdown.Value = (int)AIBotId.DoNothingBot;

        for (var mode = 0; mode < gameModes.Count; mode++)
        {
            // Each handler needs its own copy. The loop variable is shared, so handlers using it
            // would find gameModes.Count in it after the loop.
            var chosen = (GameplayMode)mode;
            gameModes[mode].Changed += isOn =>
            {
                if (!isOn) return;
                _mode = chosen;
                // Choosing a mode resets the fog, but the switch can be changed afterwards.
                // Battles take the fog from the switch, not from the mode.
                FowToggle.IsOn = chosen == GameplayMode.FogOfWar;
            };
        }
        // Comes after the handlers are attached, so that they hear of this first choice.
        gameModes[(int)GameplayMode.Classic].IsOn = true;

        botIntensionDropdown.SetOptions(Enum.GetNames<AIDeckSetupType>());
        // Whoever tries the game for the first time should be able to win.
        botIntensionDropdown.Value = (int)AIDeckSetupType.ToLoseUser;
        chooseRandomBotDeckToggle.IsOn = true;
        arenaDropdown.SetOptions(GameSingleton.Instance.GameConfigManager.arenaConfig.dataArray.Select(arena => GameSingleton.Instance.GameConfigManager.GetText(arena.Namekey)));
        // Arenas count from 1 and the dropdown from 0: arena 3 is position 2, and SeatPlayer adds
        // the 1 again.
        arenaDropdown.Value = Player.Me.Arena - 1;
        botFriendlyBattleToggle.IsOn = BattleSetup.Coming.Bot.HasFullLevels;
        mapInput.Ended += _ => OnMapIdChanged();
        MessageBus.Subscribe<ServerStatusDataTrigger>(status =>
        {
            if (status.eventCode == EventCode.UserLoggedIn) ShowAccount();
        }).AddTo(_disposable);
        // The login may be over before this lobby starts, and then no message would come.
        ShowAccount();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    private void ShowAccount()
    {
        serverButton.Owner.SetActive(ServerLine.Now.IsLoggedIn);
        account.Text = ServerLine.Now.IsLoggedIn ? $"{Player.Me.username} ({Player.Me.beautyId})" : "";
        // There is no screen to choose from yet.
        if (ServerLine.Now.IsLoggedIn && GameSingleton.Instance.CardManager.GetAllCardData().Count == 0) MessageBus.Publish(new PickHeroEvent(0));
    }

    /// Against whom the server finds, in the chosen mode.
    public void OnPlayOnlineBtnClicked()
    {
        // Matches lead to a battle only from the lobby.
        if (GameSceneLoader.Instance.currentScene != SceneName.LobbyScene) MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
        MessageBus.Publish(new FindMatchEvent(_mode, GameplayScoreMode.Ranking, SearchSeconds) { HasFog = FowToggle.IsOn });
    }

    public void OnMapIdChanged()
    {
        // NumberStyles.None takes bare digits: "12" gives 12, while "-3", " 12" and an empty field
        // fail. "0" can be parsed, but maps count from 1.
        if (!int.TryParse(mapInput.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var map) || map < 1)
        {
            LogMessage.LogError("OFFLINE MODE ERROR: can't parse mapId " + mapInput.Text);
            return;
        }
        _map = map;
        LogMessage.Log("OFFLINE: play on map " + map);
    }

    /// Against the chosen profile.
    public void OnPlayOfflineBtnClicked() => PlayOffline(findsDeck: false);

    /// Against a bot that looks for a deck of its own.
    public void OnPlayOfflineNewAiBtnClicked() => PlayOffline(findsDeck: true);

    private void PlayOffline(bool findsDeck)
    {
        GameSingleton.Instance.GameConfigManager.InitManaOutputProfiles();
        SeatPlayer();
        var opponent = new ServerPlayerBriefData("Tilda", Player.Me.trophy) { countryCode = "se", playerAvatarData = new() { avatarIndex = 21 } };
        opponent.SetCurrentLevel(new(1, 0));
        BattleSetup.Coming = new()
        {
            Mode = _mode, Map = _map, HasFog = FowToggle.IsOn, IsOffline = true, IsAgainstBot = true, Opponent = opponent,
            Bot = new((AIBotId)botAIDropdown.Value, (AIDeckSetupType)botIntensionDropdown.Value, findsDeck, chooseRandomBotDeckToggle.IsOn, botFriendlyBattleToggle.IsOn),
        };
        MessageBus.Publish(new LoadSceneEvent(SceneName.Gameplay));
        Owner.SetActive(false);
    }

    /// Nothing of the last match on the server counts here.
    private void SeatPlayer()
    {
        EndBattleInfo.Last = new();
        var me = Player.Me;
        // Fills gaps and nothing else, so a player who already has a name, country or picture
        // keeps them.
        me.username ??= "Morvane";
        me.countryCode ??= "fr";
        me.playerAvatarData ??= new() { avatarIndex = 9 };
        (me.arenaData ??= new()).Init(arenaDropdown.Value + 1);
    }
}
