using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes;

/// Texts in every language and style, small and large.
[TestScene("text")]
internal static class TextScene
{
    private static void Build()
    {
        Font.Default ??= new(() => FontFiles.Inter("Bold"), () => FontFiles.Having('한', "ko"), () => FontFiles.Having('日', "ja"));
        var canvas = TestScreen.Canvas("#3E6C8F").Enter();

        var outlined = new TextStyle { Size = 34, Outline = 3, OutlineColor = Color.Hex("#1B2740"), Shadow = new(0, -3), ShadowColor = Color.Hex("#1B2740"), SmallestSize = 12 };
        var plain = new TextStyle { Size = 24, SmallestSize = 12 };
        var coin = new Sprite(new Texture(1, 1, [255, 200, 40, 255]));
        var coins = new SpriteSet(_ => coin);
        var y = 590f;
        foreach (var text in new[]
        {
            "Quarvel the realm!", "Triệu hồi đội quân của bạn", "Призови свою армию", "군대를 소환하고 성을 무너뜨리세요", "軍隊を召喚して、城を落とせ！", "¡Invoca tu ejército! Ação & à bientôt",
        })
        {
            Write(text, outlined, 0, y, 660, 48);
            Write(text, plain, 0, y - 42, 660, 36);
            y -= 92;
        }
        Write("<color=#FFD24A>12,500</color> gold, <size=140%>LARGE</size> and <size=16>small</size>, <color=red>never closed", plain, 0, y, 660, 44);
        Write("Level up!", outlined with { Size = 72, Outline = 5, Gradient = (Color.Hex("#FFF6B0"), Color.Hex("#FF9A2A")) }, 0, y - 70, 660, 100);
        Write("A long line of text that is wrapped at the edge of its box and, because the box is low, shrinks until all of it can be read.", plain with { Align = TextAlign.Left }, -165, y - 190, 320, 110);
        Write("軍隊を召喚して、敵の城を落とそう。カードは「手札」から選びます。", plain with { Align = TextAlign.Right, Vertical = VerticalAlign.Top }, 165, y - 190, 320, 110);
        Write("Costs <sprite=0> 250, gives <size=150%><sprite=0></size> more", plain, 0, y - 310, 660, 40);
        Write("The quick brown fox 0123456789", new() { Size = 14 }, 0, y - 270, 660, 20);

        var sign = SceneObject.Create("Sign").Add<WorldLabel>();
        (sign.Text, sign.Style, sign.SortingLayer) = ("-125", outlined with { Size = 40 }, SortingLayer.Top);
        sign.Transform.LocalPosition = new(2.4f, -5.6f, 0);
        sign.Transform.LocalAngles = new(0, 0, 12);

        void Write(string text, TextStyle style, float x, float height, float width, float room)
        {
            var label = SceneObject.Rect("Label");
            label.RectTransform.Sized(width, room).AnchoredPosition = new Vector2(x, height);
            (label.Add<Label>().Text, label.Get<Label>()!.Style) = (text, style with { Sprites = coins });
            label.Enter(canvas);
        }
    }
}
