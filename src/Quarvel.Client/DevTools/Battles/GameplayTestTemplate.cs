/*
 * Builds the panel that lies beside a battle and wires its pieces together. Build makes one scene
 * object, adds the test components to it and hands them the labels and inputs they write to or
 * read from. From then on the components work alone: GameplayUITest fills the three top lines and
 * answers the emoji signs, UITest_GameplayInputFilter fills the hand text, and SimpleAi plays the
 * opponent's cards. The grid and the arrows belong to no component; only the switches' handlers
 * hold them.
 */
using System.Globalization;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// Small, at the side, and clear enough to play through.
[Template("Prefabs/Test/BattlePanel")]
internal static class GameplayTestTemplate
{
    private const float Width = 300, Height = 374;

    private static readonly TextStyle Fine = Letters.OverPictures with { Size = 13, SmallestSize = 9, Wraps = false, Outline = 2, Align = TextAlign.Left };

    public static SceneObject Build()
    {
        var panel = SceneObject.Rect("InterfaceTest");
        panel.RectTransform.At(0, 0.68f).Sized(Width, Height);
        panel.RectTransform.Pivot = new(0, 0.5f);
        var shade = panel.Add<Image>();
        (shade.Color, shade.BlocksTouches) = (Color.Black.Faded(0.25f), false);
        var test = panel.Add<GameplayUITest>();
        // GameplayUITest reads these fields without a null check, so all of them have to be filled
        // before its first update.
        test.fPSCounter = panel.Add<FPSCounter>();
        test.fpsText = Line(panel, "Frames", 360);
        test.stateText = Line(panel, "State", 344);
        test.countText = Line(panel, "Count", 328);
        panel.Add<UITest_GameplayInputFilter>().text = panel.Text("Hand", Width / 2, 260, Width - 16, 120, Fine);
        BuildOpponent(panel);
        panel.Text("GridTitle", 100, 124, 160, 40, Fine with { Size = 18 }).Text = "Where units can go";
        // Captured by the handler below: the first change of the switch builds the grid, and later
        // ones only show or hide that same grid.
        FieldGrid? grid = null;
        panel.Switch("CellsSwitch", 230, 124).Changed += isOn => (grid ??= FieldGrid.Build()).Owner.SetActive(isOn);
        panel.Text("ArrowsTitle", 100, 172, 160, 40, Fine with { Size = 18 }).Text = "How they walk";
        FieldArrows? arrows = null;
        panel.Switch("ArrowsSwitch", 230, 172).Changed += isOn => (arrows ??= FieldArrows.CreateDirMap()).Owner.SetActive(isOn);
        test.emojiInput = Number(panel, "EmojiNumber", 40, 28, 2);
        test.teamInput = Number(panel, "EmojiTeam", 106, 28, 2);
        panel.Sign("SendEmoji", Meaning.Neutral, 180, 28, 76, Ui.SmallSign).Named("Emoji").Clicked += test.OnClick_SendTestEmoji;
        panel.Sign("ShowEmoji", Meaning.Neutral, 258, 28, 76, Ui.SmallSign).Named("On field").Clicked += test.ShowEmojiOnField;
        return panel;
    }

    /// A card's number, and how often he plays it.
    private static void BuildOpponent(SceneObject panel)
    {
        var opponent = panel.Add<SimpleAi>();
        var (card, count) = (Number(panel, "OpponentCard", 48, 76, 5), Number(panel, "OpponentCount", 116, 76, 2));
        // Widened from the 60 that Number gives, as a card's number may have five digits.
        card.RectTransform.SizeDelta = new(86, 44);
        (card.Text, count.Text) = ("1007", "1");
        panel.Sign("OpponentSend", Meaning.Neutral, 220, 76, 130, Ui.SmallSign).Named("Send").Clicked += () => opponent.SpawnTroop(Read(card), Read(count));
    }

    /// <summary>
    /// Empty or unreadable text counts as 0, so an empty count makes the opponent play nothing.
    /// </summary>
    private static int Read(TextInput field) => int.TryParse(field.Text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    private static Label Line(SceneObject panel, string name, float y) => panel.Text(name, Width / 2, y, Width - 16, 16, Fine);

    private static TextInput Number(SceneObject panel, string name, float x, float y, int digits)
    {
        var field = panel.Number(name, x, y, 60, 44);
        (field.Limit, field.Text) = (digits, "0");
        return field;
    }
}
