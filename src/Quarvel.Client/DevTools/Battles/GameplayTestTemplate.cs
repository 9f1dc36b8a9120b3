using Quarvel.Client.Battle;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// Small, at the side, and clear enough to play through.
[Template("Prefabs/Test/BattlePanel")]
internal static class GameplayTestTemplate
{
    private const float Width = 300, Height = 230;

    private static readonly TextStyle Fine = Letters.OverPictures with { Size = 13, SmallestSize = 9, Wraps = false, Outline = 2, Align = TextAlign.Left };

    public static SceneObject Build()
    {
        var panel = SceneObject.Rect("InterfaceTest");
        panel.RectTransform.At(0, 0.68f).Sized(Width, Height);
        panel.RectTransform.Pivot = new(0, 0.5f);
        var shade = panel.Add<Image>();
        (shade.Color, shade.BlocksTouches) = (Color.Black.Faded(0.25f), false);
        var test = panel.Add<GameplayUITest>();
        test.fPSCounter = panel.Add<FPSCounter>();
        test.fpsText = Line(panel, "Frames", 216);
        test.stateText = Line(panel, "State", 200);
        test.countText = Line(panel, "Count", 184);
        panel.Add<UITest_GameplayInputFilter>().text = panel.Text("Hand", Width / 2, 116, Width - 16, 120, Fine);
        test.emojiInput = Number(panel, "EmojiNumber", 40);
        test.teamInput = Number(panel, "EmojiTeam", 106);
        panel.Sign("SendEmoji", Meaning.Neutral, 214, 28, 130, Ui.SmallSign).Named("Emoji").Clicked += test.OnClick_SendTestEmoji;
        return panel;
    }

    private static Label Line(SceneObject panel, string name, float y) => panel.Text(name, Width / 2, y, Width - 16, 16, Fine);

    private static TextInput Number(SceneObject panel, string name, float x)
    {
        var field = panel.Field(name, x, 28, 60, 44);
        (field.Accepts, field.Limit, field.Text) = (char.IsAsciiDigit, 2, "0");
        return field;
    }
}
