using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

[Template("Prefabs/Popups/Gameplay/GameIntroducePopup")]
internal static class IntroTemplate
{
    private const float Apart = 120, Outside = 760;

    public static SceneObject Build()
    {
        var screen = SceneObject.Rect("Intro");
        screen.RectTransform.Stretch();
        var intro = screen.Add<GameIntroducePopup>();
        (intro.player1Infor, intro.player1Transform) = BuildSign(screen, "Opponent", "GUI/Hud/RedSign");
        (intro.player0Infor, intro.player0Transform) = BuildSign(screen, "Player", "GUI/Hud/BlueSign");
        (intro.startPos0, intro.showPos0, intro.endPos0) = (new(-Outside, -Apart), new(-40, -Apart), new(Outside, -Apart));
        (intro.startPos1, intro.showPos1, intro.endPos1) = (new(Outside, Apart), new(40, Apart), new(-Outside, Apart));
        var tools = screen.With(SceneObject.Rect("Tools"));
        tools.RectTransform.Sized(170, 170);
        var icon = tools.Add<Image>();
        (icon.Sprite, icon.BlocksTouches) = (Resources.Load<Sprite>("GUI/Icons/Battle"), false);
        intro.swordIcon = tools;
        return screen;
    }

    private static (PlayerIntroUI, RectTransform) BuildSign(SceneObject screen, string name, string picture)
    {
        var sign = screen.With(SceneObject.Rect(name));
        var plate = sign.Add<Image>();
        (plate.Sprite, plate.BlocksTouches) = (Resources.Load<Sprite>(picture), false);
        plate.SetNativeSize();
        var (wide, high) = (sign.RectTransform.SizeDelta.X, sign.RectTransform.SizeDelta.Y);
        var infor = sign.Add<PlayerIntroUI>();
        infor.playerAvatar = sign.Picture("Face", "", 96, high / 2 + 4, new(116, 116));
        infor.playerName = sign.Text("Name", wide / 2 + 74, high / 2 + 26, 340, 60, Letters.OnSign with { Size = 44, Align = TextAlign.Left });
        infor.playerName.ReadsTags = false;
        infor.playerFlag = sign.Picture("Flag", "", 204, high / 2 - 30, new(54, 38));
        infor.playerFlag.PreservesAspect = true;
        infor.playerTrophy = sign.Text("Trophies", 330, high / 2 - 30, 180, 40, Letters.OnSign with { Size = 28, Align = TextAlign.Left, Sprites = Letters.Trophies });
        return (infor, sign.RectTransform);
    }
}
