namespace Quarvel.Client;

/// <summary>Counts won battles until the player may be asked how they like the game.</summary>
public sealed class RateGameManager : IManager
{
    private int _winCount;
    private int _popupShowCount;

    /// <summary>Wins before the first question, and before each later one.</summary>
    private int[] _numberWinToShowPopup = [];

    public void Init()
    {
        LogMessage.Log("[Rate Game] Init ");
        _winCount = Preferences.GetInt(PlayerPrefKey.KEY_SHOW_RATE_WIN_COUNT);
        _popupShowCount = Preferences.GetInt(PlayerPrefKey.KEY_SHOW_RATE_POPUP_COUNT);
        _numberWinToShowPopup = [3, 4];
    }

    public void PosInit() { }
    public void OnDisable() => Preferences.Save();
}
