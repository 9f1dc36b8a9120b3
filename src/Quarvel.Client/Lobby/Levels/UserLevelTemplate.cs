/*
 * Builds the objects of the level popup in code: a page with one group for the plain board and one
 * for the celebration. BuildBoard and BuildFront each return a LevelForm that holds the texts,
 * bars and rows which UserLevelPopup fills later. AddPlate and Row make the pieces that both
 * share. Of things laid over each other, the later one is in front, so the order of the calls
 * matters.
 */
using System.Numerics;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

[Template("Prefabs/Popups/UserLevelPopup")]
internal static class UserLevelTemplate
{
    /// <summary>
    /// The height is that of a board with all its rows. The pitch has to match the distance between
    /// the rows at 292, 200 and 108, because ShowLevel takes it off for each hidden one.
    /// </summary>
    public const float BoardHeight = 670, Pitch = 92;

    private const float RowHeight = 84, RowWidth = 560;

    private static SceneObject Build()
    {
        var page = Ui.FullScreen<UserLevelPopup>(out var popup);
        page.TouchArea();
        // The whole page is a button, so a tap beside the board counts as well.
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
        const float Roof = 880;
        // It stands on the board; its number is nailed to the edge.
        group.Picture("Hall", "GUI/Kit/Hall_Lit", 402, Roof + 178);
        // The middle lies half a height below Roof, at 545, which puts the upper edge at 880.
        var board = group.Panel("Board", 360, Roof - BoardHeight / 2, 650, BoardHeight);
        board.CloseSign().Clicked += popup.TryToClose;
        var form = new LevelForm();
        AddPlate(form, group, 138, Roof + 26, 0.6f);
        board.Text("Tip", 325, 556, 540, 70, Letters.OnPaper with { Size = 26 }, Letters.Ink).Says("TITLE_LEVEL_TIP");
        form.bar = board.Bar("Experience", 325, 498, 520, 38);
        // Only the text is kept, since this row is never hidden. The false gives it plain ink, as
        // it is a present value and no gain.
        form.hall = Row(board, "Home", "TITLE_HALL", 424, false).prizeValue;
        form.nextTitle = board.Text("Next", 325, 358, 540, 36, Letters.OnPaper with { Size = 24, Align = TextAlign.Left }, Letters.Faint);
        form.nextTitle.Says("TITLE_NEXT_LEVEL");
        form.nextHall = Row(board, "Home", "TITLE_HALL", 292);
        form.gold = Row(board, "Coin", "TITLE_GOLD", 200);
        form.gems = Row(board, "Gem", "TITLE_GEMS", 108);
        // All hangs from the upper edge: the board is as high as its rows.
        foreach (var part in board.Children.Where(part => part.Name is not ("Face" or "CloseButton")).Select(part => part.RectTransform))
            (part.AnchorMin, part.AnchorMax, part.AnchoredPosition) = (new(0, 1), new(0, 1), part.AnchoredPosition - new Vector2(0, BoardHeight));
        // The parts above now count from the upper edge: the tip at 556 has become -114. The board
        // gets its pivot there too and is moved up from 545 to 880, so it stays in place while
        // ShowLevel shortens it from below.
        popup.board = board.RectTransform;
        (popup.board.Pivot, popup.board.AnchoredPosition) = (new(0.5f, 1), popup.board.AnchoredPosition + new Vector2(0, BoardHeight / 2));
        return form;
    }

    /// The hall hangs between two masts with a notch for each level.
    private static LevelForm BuildFront(SceneObject group, UserLevelPopup popup)
    {
        group.Backdrop("GUI/LobbyBackground/Evening").Placeholder = Color.Hex("#C2809F");
        var screen = group.With(SceneObject.Rect("Screen"));
        screen.RectTransform.Sized(720, 1280);
        // Built before the banner and the board, so that both lie in front of the moving hall.
        popup.lift = BuildLift(screen);
        var banner = screen.Picture("Banner", "GUI/Kit/Banner_Red", 360, 1204);
        banner.Owner.Text("Text", 246, 74, 400, 74, Letters.OnSign with { Size = 40, Wraps = true }).Says("TITLE_LEVEL_UP");
        var form = new LevelForm();
        // The plate hangs on the deck and not on the screen, so it rises with the hall.
        AddPlate(form, popup.lift.Owner, 280, -84, 0.62f);
        form.bar = screen.Bar("Experience", 360, 528, 440, 42);
        var board = screen.Panel("Board", 360, 334, 650, 330);
        // These rows are 92 apart as well, but this board keeps its height whatever prizes there
        // are.
        form.hall = Row(board, "Home", "TITLE_HALL", 258, false).prizeValue;
        form.gold = Row(board, "Coin", "TITLE_GOLD", 166);
        form.gems = Row(board, "Gem", "TITLE_GEMS", 74);
        screen.Sign("ContinueButton", Meaning.Main, 360, 92, 380, 106, "TITLE_CONTINUE").Clicked += popup.TryToClose;
        return form;
    }

    private static HallLift BuildLift(SceneObject screen)
    {
        // The masts belong to the screen and stand still while the deck moves between them.
        foreach (var x in new[] { 52, 668 }) screen.Picture("Mast", "GUI/Kit/Mast", x, 860, new(52, 1300));
        // The deck starts where HallLift.Rest puts it back to. It has no height of its own, so its
        // parts are measured up and down from its line.
        var deck = screen.Part("Lift", 360, HallLift.Low, 560, 0);
        var lift = deck.Add<HallLift>();
        foreach (var x in new[] { 26, 534 }) deck.Picture("Rope", "GUI/Kit/Rope", x, 350);
        // Added before the hall, so that it shines from behind.
        lift.glow = deck.Picture("Glow", "GUI/Kit/Glow", 280, 190, new(760, 620));
        lift.glow.Color = Color.Hex("#FFD27A");
        var hall = deck.Picture("Hall", "GUI/Kit/Hall_Dark", 280, 196);
        // The lit picture covers the dark one, and HallLift only changes its alpha: at 0 the dark
        // hall is seen.
        lift.hall = Over(hall, "GUI/Kit/Hall_Lit");
        foreach (var x in new[] { 78, 482 })
            lift.lamps.Add(Over(deck.Picture("Lamp", "GUI/Home/LampOut", x, 76), "GUI/Home/LampLit"));
        deck.Picture("Deck", "GUI/Kit/Lift", 280, 0);
        // Two lines, each 64 from the plate's middle at 280, from which it seems to hang.
        foreach (var x in new[] { 216, 344 })
        {
            var line = deck.Part("Line", x, -20, 5, 40).Add<Image>();
            (line.Color, line.BlocksTouches) = (Color.Hex("#6B4A2E"), false);
            // Sent behind the deck and the plate, so that their ends are covered.
            line.Owner.MoveToBack();
        }
        return lift;

        static Image Over(Image dark, string lit)
        {
            var light = dark.Owner.Picture("Lit", lit, 0, 0);
            // Centred on the dark picture, whatever its size, so that the two coincide.
            light.RectTransform.At(0.5f, 0.5f);
            return light;
        }
    }

    private static void AddPlate(LevelForm form, SceneObject on, float x, float y, float size)
    {
        var plate = on.Picture("Plate", "GUI/Kit/LevelSign", x, y).Owner;
        // The texts are placed from the middle of the picture, in its full size: the title 82
        // above, the number 10 below.
        var middle = plate.RectTransform.SizeDelta / 2;
        plate.Text("Title", middle.X, middle.Y + 82, 220, 44, Letters.OnSign with { Size = 34 }).Says("TITLE_Level");
        form.level = plate.Text("Number", middle.X, middle.Y - 10, 280, 150, Letters.OnSign with { Size = 128 }).Block();
        // Scales the picture and its texts together, which is why the sizes above are the same for
        // both plates.
        plate.Transform.LocalScale = new(size);
        form.plate = plate.Transform;
    }

    /// <summary>
    /// The board has two rows named HomeRow, so a caller should keep the returned item rather than
    /// look a row up by name.
    /// </summary>
    private static PrizeItem Row(SceneObject board, string icon, string key, float y, bool isGain = true)
    {
        var row = board.Row(icon + "Row", 325, y, RowWidth, RowHeight);
        // Positions count from the row's corner. The title takes up 95 to 349 and the value 355 to
        // 541, which leaves a small gap between them within the 560.
        row.Icon(icon, 48, RowHeight / 2, 58);
        row.Text("Title", 222, RowHeight / 2, 254, 60, Letters.OnSign with { Size = 27, Align = TextAlign.Left }, Letters.Ink).Says(key);
        var item = row.Add<PrizeItem>();
        item.prizeValue = row.Text("Value", 448, RowHeight / 2, 186, 60, Letters.OnSign with { Size = 29, Align = TextAlign.Right }, isGain ? Letters.Good : Letters.Ink).Block();
        return item;
    }
}
