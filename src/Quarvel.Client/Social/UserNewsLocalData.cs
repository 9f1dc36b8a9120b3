using Quarvel.Client.App;

namespace Quarvel.Client.Social;

/// Which news the player has read.
public sealed class UserNewsLocalData
{
    public const string NEWS_VERSION = "qvl_user_news_version";

    public static UserNewsLocalData Now => Engine.Run.Get<UserNewsLocalData>();

    public int GetUserNewsVersionLocal()
    {
        var version = Preferences.GetInt(NEWS_VERSION);
        LogMessage.Log("QVL-1264 user news version get: " + version);
        return version;
    }

    public void SetUserNewsVersionLocal(int value)
    {
        LogMessage.Log("QVL-1264 user news version set: " + value);
        Preferences.SetInt(NEWS_VERSION, value);
        Preferences.Save();
    }

    public bool ConditionShowNewsPopup() =>
        GetUserNewsVersionLocal() < GameSingleton.Instance.GameConfigManager.ConstantsConfig.Usernewsversion
        && GameSceneLoader.Instance.currentScene == SceneName.LobbyScene;
}
