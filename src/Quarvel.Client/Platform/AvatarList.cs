using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// The pictures that the player can choose from.
public static class AvatarList
{
    extension(GameConfigManager config)
    {
        /// The player's own picture from the social network comes first.
        public List<PlayerAvatarCellData> GetAvatarList()
        {
            var avatars = config.PlayerAvatarDatabase.avatars;
            if (PlatformServicesProvider.Instance.UserAvatarService is not { } service
                || !service.TryGetUserSocialAvatar(Player.Me.playerAvatarData?.fbId, out var picture, true, false, null)) return avatars;
            if (avatars is [{ index: PlayerAvatarDatabase.OwnPicture }, ..]) avatars.RemoveAt(0);
            avatars.Insert(0, new(PlayerAvatarDatabase.OwnPicture, () => picture));
            return avatars;
        }
    }
}
