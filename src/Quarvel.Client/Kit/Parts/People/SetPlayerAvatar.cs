using Quarvel.Client.App;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Kit;

/// A player's face: one of the game's, or his own from a social network, which may come later.
public sealed class SetPlayerAvatar : Component
{
    private PlayerAvatarData _playerAvatar = new();

    private bool IsOwnPicture => _playerAvatar.avatarIndex == PlayerAvatarDatabase.OwnPicture;

    public void SetData(PlayerAvatarData? player)
    {
        _playerAvatar = player ?? new();
        Show(GameSingleton.Instance.GameConfigManager.GetPlayerAvatarData(Math.Max(_playerAvatar.avatarIndex, 0))?.sprite);
        if (!IsOwnPicture || PlatformServicesProvider.Instance.UserAvatarService is not { } pictures) return;
        var isMe = _playerAvatar.fbId == Player.Account.SocialId;
        if (pictures.TryGetUserSocialAvatar(_playerAvatar.fbId, out var picture, false, isMe, SetAvatar)) Show(picture);
    }

    /// A list may show somebody else here by now.
    private void SetAvatar(Sprite? picture, string socialId)
    {
        if (this.Exists() && IsOwnPicture && _playerAvatar.fbId == socialId) Show(picture);
    }

    private void Show(Sprite? face)
    {
        if (face is not null) Get<Image>()!.Show(face);
    }
}

public static class Faces
{
    public static void ShowPlayer(this Image image, PlayerAvatarData? player) => image.Owner.GetOrAdd<SetPlayerAvatar>().SetData(player);
}
