using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Everything above and below the field that slides in when the battle begins.
public sealed class ControlBar : Component
{
    // Pieces of the template
    public Label opponentName = null!, opponentRank = null!, playerName = null!;
    public Image opponentFlag = null!, playerFlag = null!;
    public RectTransform headerGroup = null!, footerGroup = null!;
    public Vector3 headerGroupHidePos, headerGroupShowPos, footerGroupHidePos, footerGroupShowPos;
    public float timeToShow = 0.5f;

    public void Init() => InitOpponentInfor();

    public void InitOpponentInfor()
    {
        var opponent = BattleSetup.Now.Opponent;
        opponentName.Text = opponent.username ?? "";
        opponentRank.Text = $"<sprite=1>{opponent.trophy:N0}";
        opponentRank.Owner.SetActive(GameplayModeLocalData.Now.TrophyTextCondition());
        ShowFlag(opponentFlag, opponent);
        playerName.Text = Player.Me.username ?? "";
        ShowFlag(playerFlag, Player.Me);
    }

    public void ShowGameControlUI()
    {
        (headerGroup.AnchoredPosition3D, footerGroup.AnchoredPosition3D) = (headerGroupHidePos, footerGroupHidePos);
        Slide(headerGroup, headerGroupShowPos);
        Slide(footerGroup, footerGroupShowPos);
    }

    public void HideGameControlUI()
    {
        Slide(headerGroup, headerGroupHidePos);
        Slide(footerGroup, footerGroupHidePos);
    }

    private void Slide(RectTransform group, Vector3 to)
    {
        Tweens.Kill(group);
        group.MoveAnchoredTo(to.AsVector2(), timeToShow);
    }

    private static void ShowFlag(Image flag, ServerPlayerBriefData player)
    {
        flag.Sprite = string.IsNullOrEmpty(player.countryCode) ? null : Resources.Find<Sprite>("GUI/CountryFlags/" + player.countryCode);
        flag.Owner.SetActive(flag.Sprite is not null);
    }
}
