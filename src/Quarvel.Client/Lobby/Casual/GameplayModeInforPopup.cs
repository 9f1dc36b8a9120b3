using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// What a casual mode is about.
public sealed class GameplayModeInforPopup : AnimatedPopup
{
    public SetTextBlock? title;
    public GameplayModeInforItem casualBattleItem = null!, specificModeItem = null!, challngeCardItem = null!;
    public float originalHeight, cellHeight;

    public void CustomInit(GameplayMode mode)
    {
        Init(BasePopupType.Overlay);
        var game = GameSingleton.Instance;
        title?.Set(Ui.Local("TITLE_MODE_HEADER_" + mode));
        casualBattleItem.Init(Ui.Local("TITLE_CASUALBATTLE"), Ui.Local(mode == GameplayMode.FriendlyBattle ? "DESC_FRIENDLY_STAKES" : "DECS_CASUALBATTLE"), "Pumpkin");
        specificModeItem.Init(Ui.Local("TITLE_MODE_" + mode), Ui.Local("DESC_MODE_" + mode), mode.ToString());

        var id = game.GameConfigManager.seasonConfigDataSearchHelper.GetChallengeCardID(SeasonLocalData.Now.GetCurrentSeasonID(), mode);
        var card = id < 0 ? null : game.CardManager.GetCardConfigData(id);
        challngeCardItem.Owner.SetActive(card is not null);
        if (card is not null)
        {
            var name = card.Title;
            challngeCardItem.Init(Ui.Labelled("TITLE_CHALLENGE", name), Ui.Local("DESC_CHALLENGE_CARD", name), $"{id}");
        }
        RectTransform.SizeDelta = RectTransform.SizeDelta with { Y = originalHeight + (card is null ? 2 : 3) * cellHeight };
        OpenPopup();
    }
}

/// One line of it.
public sealed class GameplayModeInforItem : Component
{
    public SetTextBlock words = null!;
    public SetImageBlock image = null!;

    public void Init(string titleText, string contentText, string sight)
    {
        words.Set($"<size=115%>{titleText}</size>\n<color=#6B4F43>{contentText}</color>");
        image.Set(Resources.Load<Sprite>("GUI/CasualMode/Window_" + sight));
    }
}

[Template("Prefabs/Popups/CasualMode/GameplayModeInforPopup")]
internal static class GameplayModeInforTemplate
{
    private const float Width = 660, RowHeight = 222, Pitch = 236, Edges = 100;

    private static SceneObject Build()
    {
        var panel = Ui.Popup<GameplayModeInforPopup>(Width, Edges + 3 * Pitch).Ribbon(p => p.title, "Violet").Guest("Goose").WayOut().Done();
        var popup = panel.Get<GameplayModeInforPopup>()!;
        (popup.originalHeight, popup.cellHeight) = (Edges, Pitch);
        popup.casualBattleItem = Row(panel, 0);
        popup.specificModeItem = Row(panel, 1);
        popup.challngeCardItem = Row(panel, 2);
        return panel;
    }

    /// They hang from the upper edge: the board may be shorter.
    private static GameplayModeInforItem Row(SceneObject panel, int place)
    {
        const float Wide = Width - 72;
        var row = panel.Row("Row" + place, 0, 0, Wide, RowHeight);
        row.RectTransform.At(0.5f, 1, 0, -60 - place * Pitch);
        var item = row.Add<GameplayModeInforItem>();
        item.image = row.Picture("Picture", "GUI/CasualMode/Window_Pumpkin", 112, RowHeight / 2).Block();
        item.words = row.Text("Words", 396, RowHeight / 2, 352, RowHeight - 32, Letters.OnPaper with { Size = 26, Align = TextAlign.Left }, Letters.Ink).Block();
        return item;
    }
}
