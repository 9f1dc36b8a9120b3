using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// A player's sign: name, trophies, flag and face, as far as there is room for them.
public sealed class PlayerIntroUI : Component
{
    private const float ComesFrom = 640, ComesIn = 0.45f;

    public Label? playerName, playerTrophy;
    public Image? playerFlag, playerAvatar;
    public FigureImage? hero;

    public void Init(string name, string trophy, string? countryCode, PlayerAvatarData? avatarData)
    {
        playerName?.Text = name;
        if (playerTrophy is not null)
        {
            playerTrophy.Text = trophy;
            playerTrophy.Owner.SetActive(trophy != "" && GameplayModeLocalData.Now.TrophyTextCondition());
        }
        playerFlag?.ShowFlag(countryCode);
        playerAvatar?.ShowPlayer(avatarData);
        SetAvatarGrayScale(0);
    }

    /// Comes running before the hall, where there is room for a whole hero.
    public void ShowHero(bool isAlly)
    {
        if (hero is null) return;
        hero.Player.Wear(GamePictures.Stage(BattleHeroes.Of(isAlly), isAlly));
        hero.Player.Play("Idle");
        hero.FlipX = !isAlly;
        Tweens.Kill(hero.Transform);
        hero.Transform.LocalPosition = new(isAlly ? -ComesFrom : ComesFrom, 0, 0);
        hero.Transform.MoveLocalTo(default, ComesIn).Eased(Ease.OutBack).OnComplete(() => hero.Player.Play("Cheer"));
        hero.Owner.SetActive(true);
    }

    public void SetAvatarGrayScale(float value) => playerAvatar?.Grey = value;
}
