using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// Players' pictures from their social network.
public class BaseUserAvatarService
{
    private readonly Dictionary<string, Sprite> cacheAvatarSprites = [];

    /// True with a picture that is at hand; otherwise one is fetched and handed to the callback.
    public bool TryGetUserSocialAvatar(string? userId, out Sprite? sprite, bool saveAvatarToLocal, bool decreaseTimeOut, Action<Sprite?, string>? actionOnLoadComplete)
    {
        sprite = null;
        if (string.IsNullOrEmpty(userId)) return false;
        if (cacheAvatarSprites.TryGetValue(userId, out sprite)) return true;
        DownloadSocialAvatar(userId, saveAvatarToLocal, actionOnLoadComplete);
        return false;
    }

    public virtual void DownloadSocialAvatar(string userId, bool saveAvatarToLocal, Action<Sprite?, string>? actionOnLoadComplete) { }
}

/// Gives everybody one of the game's own pictures.
public sealed class EditorUserAvatarService : BaseUserAvatarService
{
    private const int EverybodysAvatar = 4;

    public override void DownloadSocialAvatar(string userId, bool saveAvatarToLocal, Action<Sprite?, string>? actionOnLoadComplete) =>
        actionOnLoadComplete?.Invoke(GameSingleton.Instance.GameConfigManager.GetPlayerAvatarData(EverybodysAvatar)?.sprite, userId);
}
