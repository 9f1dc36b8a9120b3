/*
 * Fetches a player's picture from the social network, saves it if asked, and passes on what Keep
 * returns; when no whole picture arrives, the callback isn't called at all.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

public sealed class AndroidUserAvatarService : BaseUserAvatarService
{
    private const int avatarSize = 128;

    public override void DownloadSocialAvatar(string userId, bool saveAvatarToLocal, Action<Sprite?, string>? actionOnLoadComplete) =>
        IPhone.Here!.SocialNetwork.FetchPicture(userId, avatarSize, photo =>
        {
            if (photo is not { IsWhole: true }) return;
            LogMessage.Log("A picture came from the social network");
            if (saveAvatarToLocal) SaveAvatar(userId, photo);
            actionOnLoadComplete?.Invoke(Keep(userId, photo), userId);
        });
}
