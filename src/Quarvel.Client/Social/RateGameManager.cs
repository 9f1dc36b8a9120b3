/*
 * Decides when to ask the player for a rating and remembers the answer. Init loads the saved
 * counts, and CustomInit takes the limits and the switch from the remote config. OnEndBattle
 * counts wins, CheckConditionToShowPopup compares them with the limit, and the On... methods
 * record the showing and the answer.
 */
using Quarvel.Client.App;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Social;

/// Counts won battles until the player may be asked how they like the game.
public sealed class RateGameManager : IManager
{
    /// <summary>
    /// Stands in _popupShowCount instead of a count; the check wants 0 or more, so this ends the
    /// asking, also after a restart.
    /// </summary>
    private const int NeverAgain = -1;

    private int _winCount;
    private int _popupShowCount;

    /// Wins before the first question, and before each later one.
    private int[] _numberWinToShowPopup = [];

    private bool _isEnable;
    private bool _inited;
    private GameState _lastBattleState;

    /// 0 until the player gave any.
    public int StarRated { get; private set; }

    public void Init()
    {
        LogMessage.Log("[Rate Game] Init ");
        _winCount = Preferences.GetInt(PlayerPrefKey.KEY_SHOW_RATE_WIN_COUNT);
        _popupShowCount = Preferences.GetInt(PlayerPrefKey.KEY_SHOW_RATE_POPUP_COUNT);
        _numberWinToShowPopup = [3, 4];
    }

    public void PosInit() { }
    public void OnDisable() => Preferences.Save();

    public void CustomInit()
    {
        // Without the service _inited stays false and the next check tries again; until then
        // _isEnable is false and nobody is asked.
        if (PlatformServicesProvider.Instance.RemoteConfigService is not { } remote) return;
        _numberWinToShowPopup = [remote.GetIntValue(RemoteConfigKeys.RATEGAME_FIRST_WIN_COUNT), remote.GetIntValue(RemoteConfigKeys.RATEGAME_NORMAL_WIN_COUNT)];
        _isEnable = remote.GetBoolValue(RemoteConfigKeys.RATEGAME_ENABLE_KEY);
        _inited = true;
    }

    public void OnEndBattle(GameState state)
    {
        // Kept before the early return, so a lost battle also stops the question, even when enough
        // wins are saved.
        _lastBattleState = state;
        if (state != GameState.Win || BattleSetup.Now.IsOffline) return;
        SetWins(_winCount + 1);
        LogMessage.Log("[Rate Game] OnPlayerWinBattle " + _winCount);
    }

    public bool CheckConditionToShowPopup()
    {
        if (!_inited) CustomInit();
        if (TestConfig.Instance.TestRateGamePopup) return true;
        // With the built-in limits the first question needs 3 wins. After "later" the wins start
        // from 0 and the show count is 1, so the next one needs 4.
        return _isEnable && _lastBattleState == GameState.Win && _popupShowCount >= 0 && _winCount >= _numberWinToShowPopup[_popupShowCount == 0 ? 0 : 1];
    }

    public void OnShowRatePopup()
    {
        SetShows(_popupShowCount + 1);
        Report.Send(GameAnalyticsEvent.social_rate_show, Report.Scene, Report.Arena, Report.Cup, Report.PlayTime, Report.PlayerLevel, Report.GameStage);
    }

    public void OnShowPopupLater()
    {
        SetWins(0);
        SendCompleted("Not Now");
    }

    public void OnNeverShowAgain(bool isSendEvent)
    {
        SetShows(NeverAgain);
        if (isSendEvent) SendCompleted("Never Show Again");
    }

    public void OnUserRateGame(int star)
    {
        StarRated = star;
        // No event from here, or one answer would be reported twice; the stars are sent below.
        OnNeverShowAgain(false);
        SendCompleted(star.ToString());
    }

    private void SetWins(int count)
    {
        _winCount = count;
        Preferences.SetInt(PlayerPrefKey.KEY_SHOW_RATE_WIN_COUNT, count);
        Preferences.Save();
    }

    private void SetShows(int count)
    {
        _popupShowCount = count;
        Preferences.SetInt(PlayerPrefKey.KEY_SHOW_RATE_POPUP_COUNT, count);
        Preferences.Save();
    }

    private static void SendCompleted(string answer) => Report.Send(GameAnalyticsEvent.social_rate_completed,
        Report.Scene, Report.Text(result, answer), Report.Arena, Report.Cup, Report.PlayTime, Report.PlayerLevel, Report.GameStage);
}
