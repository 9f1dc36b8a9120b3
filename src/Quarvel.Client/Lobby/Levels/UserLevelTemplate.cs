using System.Numerics;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

[Template("Prefabs/Popups/UserLevelPopup")]
internal static class UserLevelTemplate
{
    public const float BoardHeight = 690, Pitch = 92;

    private const float RowHeight = 84, RowWidth = 560;

    private static SceneObject Build()
    {
        var page = Ui.FullScreen<UserLevelPopup>(out var popup);
        page.TouchArea();
        page.Add<Button>().Clicked += popup.TryToClose;
        popup.boardGroup = page.With(SceneObject.Rect("Level"));
        popup.boardGroup.RectTransform.Sized(720, 1280);
        popup.normal = BuildBoard(popup.boardGroup, popup);
        popup.levelUpGroup = page.With(SceneObject.Rect("LevelUp"));
        popup.levelUpGroup.RectTransform.Stretch();
        popup.up = BuildFront(popup.levelUpGroup, popup);
        return page;
    }

    private static LevelForm BuildBoard(SceneObject group, UserLevelPopup popup)
    {
        var board = group.Panel("Board", 360, 580, 650, BoardHeight);
        board.CloseSign().Clicked += popup.TryToClose;
        var form = new LevelForm();
        AddPlate(form, group, 360, 990, 0.86f);
        board.Text("Tip", 325, 556, 540, 70, Letters.OnPaper with { Size = 26 }, Letters.Ink).Says("TITLE_LEVEL_TIP");
        form.bar = board.Bar("Experience", 325, 498, 520, 38);
        form.hall = Row(board, "Home", "TITLE_HALL", 424, false).prizeValue;
        form.nextTitle = board.Text("Next", 325, 358, 540, 36, Letters.OnPaper with { Size = 24, Align = TextAlign.Left }, Letters.Faint);
        form.nextTitle.Says("TITLE_NEXT_LEVEL");
        form.nextHall = Row(board, "Home", "TITLE_HALL", 292);
        form.gold = Row(board, "Coin", "TITLE_GOLD", 200);
        form.gems = Row(board, "Gem", "TITLE_GEMS", 108);
        // All hangs from the upper edge: the board is as high as its rows.
        foreach (var part in board.Children.Where(part => part.Name is not ("Face" or "CloseButton")).Select(part => part.RectTransform))
            (part.AnchorMin, part.AnchorMax, part.AnchoredPosition) = (new(0, 1), new(0, 1), part.AnchoredPosition - new Vector2(0, BoardHeight));
        popup.board = board.RectTransform;
        (popup.board.Pivot, popup.board.AnchoredPosition) = (new(0.5f, 1), popup.board.AnchoredPosition + new Vector2(0, BoardHeight / 2));
        return form;
    }

    /// The house itself, so near that it fills the screen.
    private static LevelForm BuildFront(SceneObject group, UserLevelPopup popup)
    {
        group.Backdrop("GUI/LobbyBackground/GuildFront").Placeholder = Color.Hex("#EBD3A8");
        var screen = group.With(SceneObject.Rect("Screen"));
        screen.RectTransform.Sized(720, 1280);
        var banner = screen.Picture("Banner", "GUI/Kit/Banner_Red", 360, 1064);
        banner.Owner.Text("Text", 246, 74, 400, 70, Letters.OnSign with { Size = 40 }).Says("TITLE_LEVEL_UP");
        var form = new LevelForm();
        AddPlate(form, screen, 360, 844, 1);
        form.bar = screen.Bar("Experience", 360, 660, 460, 42);
        var board = screen.Panel("Board", 360, 390, 650, 330);
        form.hall = Row(board, "Home", "TITLE_HALL", 258, false).prizeValue;
        form.gold = Row(board, "Coin", "TITLE_GOLD", 166);
        form.gems = Row(board, "Gem", "TITLE_GEMS", 74);
        screen.Sign("ContinueButton", Art.Interface.Meaning.Main, 360, 130, 380, 106, "TITLE_CONTINUE").Clicked += popup.TryToClose;
        return form;
    }

    private static void AddPlate(LevelForm form, SceneObject on, float x, float y, float size)
    {
        var plate = on.Picture("Plate", "GUI/Kit/LevelSign", x, y).Owner;
        var middle = plate.RectTransform.SizeDelta / 2;
        plate.Text("Title", middle.X, middle.Y + 82, 220, 44, Letters.OnSign with { Size = 34 }).Says("TITLE_Level");
        form.level = plate.Text("Number", middle.X, middle.Y - 10, 280, 150, Letters.OnSign with { Size = 128 }).Block();
        plate.Transform.LocalScale = new(size);
        form.plate = plate.Transform;
    }

    private static PrizeItem Row(SceneObject board, string icon, string key, float y, bool isGain = true)
    {
        var row = board.Row(icon + "Row", 325, y, RowWidth, RowHeight);
        row.Icon(icon, 48, RowHeight / 2, 58);
        row.Text("Title", 200, RowHeight / 2, 210, 60, Letters.OnSign with { Size = 27, Align = TextAlign.Left }, Letters.Ink).Says(key);
        var item = row.Add<PrizeItem>();
        item.prizeValue = row.Text("Value", 426, RowHeight / 2, 230, 60, Letters.OnSign with { Size = 29, Align = TextAlign.Right }, isGain ? Letters.Good : Letters.Ink).Block();
        return item;
    }
}
