using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// <summary>A player's sign: name, trophies, flag and face, as far as there is room for them.</summary>
public sealed class PlayerIntroUI : Component
{
    public Label? playerName, playerTrophy;
    public Image? playerFlag, playerAvatar;

    public void Init(string name, string trophy, string? countryCode, PlayerAvatarData? avatarData)
    {
        playerName?.Text = name;
        if (playerTrophy is not null)
        {
            playerTrophy.Text = trophy;
            playerTrophy.Owner.SetActive(trophy != "" && CacheTool.gameplayModeLocalData.TrophyTextCondition());
        }
        Show(playerFlag, string.IsNullOrEmpty(countryCode) ? null : Resources.Find<Sprite>("GUI/CountryFlags/" + countryCode));
        Show(playerAvatar, GameSingleton.Instance.GameConfigManager.GetPlayerAvatarData(avatarData?.avatarIndex ?? 0)?.sprite);
        SetAvatarGrayScale(0);
    }

    public void SetAvatarGrayScale(float value) => playerAvatar?.Grey = value;

    private static void Show(Image? image, Sprite? sprite)
    {
        if (image is null) return;
        image.Sprite = sprite;
        image.Alpha = sprite is null ? 0 : 1;
    }
}
