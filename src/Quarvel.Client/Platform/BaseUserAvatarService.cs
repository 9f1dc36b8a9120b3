using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// When each picture was last asked for, in ticks.
public sealed class AvatarServiceLocalData
{
    public Dictionary<string, long> requestTime = [];
}

/// Players' pictures from their social network: at hand, on disk, or fetched.
public class BaseUserAvatarService
{
    private const string avtarFileId = "fbAvatar", avtarLocalDataFileId = "avatarServiceLocalData.dat";

    /// How old one may become before a new one is fetched; the player sees his own sooner.
    private static readonly TimeSpan TIME_OUT = TimeSpan.FromSeconds(300), MYAVATAR_TIME_OUT = TimeSpan.FromSeconds(10);

    private readonly Dictionary<string, Sprite> cacheAvatarSprites = [];
    private readonly AvatarServiceLocalData _localData = SaveFiles.Load<AvatarServiceLocalData>(avtarLocalDataFileId) ?? new();

    /// True with a picture that is at hand; otherwise one is fetched and handed to the callback.
    public bool TryGetUserSocialAvatar(string? userId, out Sprite? sprite, bool saveAvatarToLocal, bool decreaseTimeOut, Action<Sprite?, string>? actionOnLoadComplete)
    {
        sprite = null;
        if (string.IsNullOrEmpty(userId)) return false;
        if (cacheAvatarSprites.TryGetValue(userId, out sprite))
        {
            if (NeedRequestNewAvatar(userId, decreaseTimeOut)) DownloadSocialAvatar(userId, true, actionOnLoadComplete);
            return true;
        }
        if (SaveFiles.Load<Photo>(avtarFileId + userId) is { IsWhole: true } saved)
        {
            sprite = Keep(userId, saved);
            return true;
        }
        DownloadSocialAvatar(userId, saveAvatarToLocal, actionOnLoadComplete);
        return false;
    }

    public virtual void DownloadSocialAvatar(string userId, bool saveAvatarToLocal, Action<Sprite?, string>? actionOnLoadComplete) { }

    protected void SaveAvatar(string userId, Photo photo)
    {
        _localData.requestTime[userId] = GameTime.UtcNow.Ticks;
        SaveFiles.Save(avtarLocalDataFileId, _localData);
        SaveFiles.Save(avtarFileId + userId, photo);
    }

    protected Sprite Keep(string userId, Photo photo) => cacheAvatarSprites[userId] = new(new Texture(photo.Width, photo.Height, photo.Framed()));

    /// A list that is redrawn doesn't ask again for each row.
    private bool NeedRequestNewAvatar(string userId, bool decreaseTimeOut)
    {
        var now = GameTime.UtcNow.Ticks;
        if (_localData.requestTime.TryGetValue(userId, out var asked) && now - asked <= (decreaseTimeOut ? MYAVATAR_TIME_OUT : TIME_OUT).Ticks) return false;
        _localData.requestTime[userId] = now;
        return true;
    }
}

/// Gives everybody one of the game's own pictures.
public sealed class EditorUserAvatarService : BaseUserAvatarService
{
    private const int EverybodysAvatar = 4;

    public override void DownloadSocialAvatar(string userId, bool saveAvatarToLocal, Action<Sprite?, string>? actionOnLoadComplete) =>
        actionOnLoadComplete?.Invoke(GameSingleton.Instance.GameConfigManager.GetPlayerAvatarData(EverybodysAvatar)?.sprite, userId);
}
