/*
 * Builds the popup that introduces both players before a battle. Build calls BuildSign once for
 * each side and stores the sign's component, the group's transform and the hall's image in the
 * popup, then adds the battle icon. Index 0 is the player, who belongs at the lower position, and
 * index 1 the opponent at the upper one. The groups are not moved here: the popup gets the two
 * target positions in showPos0 and showPos1.
 */
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

[Template("Prefabs/Popups/Gameplay/GameIntroducePopup")]
internal static class IntroTemplate
{
    private const float Upper = 232, Lower = -350, HeroSize = 3.4f, HallSize = 2;

    public static SceneObject Build()
    {
        var screen = SceneObject.Rect("Intro");
        screen.RectTransform.Stretch();
        var intro = screen.Add<GameIntroducePopup>();
        (intro.player1Infor, intro.player1Transform, intro.hall1) = BuildSign(screen, "Opponent", "GUI/Hud/RedSign", isAlly: false);
        (intro.player0Infor, intro.player0Transform, intro.hall0) = BuildSign(screen, "Player", "GUI/Hud/BlueSign", isAlly: true);
        (intro.showPos0, intro.showPos1) = (new(-40, Lower), new(40, Upper));
        var tools = screen.With(SceneObject.Rect("Tools"));
        tools.RectTransform.Sized(170, 170);
        var icon = tools.Add<Image>();
        (icon.Sprite, icon.BlocksTouches) = (Resources.Load<Sprite>("GUI/Icons/Battle"), false);
        intro.swordIcon = tools;
        intro.delayTime = 0.15f;
        return screen;
    }

    /// A player's hall, the hero before it, and the sign at their feet.
    private static (PlayerIntroUI, RectTransform, Image) BuildSign(SceneObject screen, string name, string picture, bool isAlly)
    {
        var group = screen.With(SceneObject.Rect(name));
        group.RectTransform.Sized(10, 10);
        var hall = group.With(SceneObject.Rect("Hall")).Add<Image>();
        hall.BlocksTouches = false;
        // The sides mirror each other: the player's hall stands right of the group's middle with
        // the hero at the left, the opponent's hall left with the hero at the right.
        hall.RectTransform.AnchoredPosition = new(isAlly ? 130 : -130, 150);
        hall.Transform.LocalScale = new(HallSize);
        // The holder keeps the place and the figure inside it takes the scale, so 3.4 does not
        // touch the holder's own size. The figure sits at 5, 5, the middle of the 10 by 10 holder.
        var hero = group.Part("Hero", isAlly ? -92 : 96, -60, 10, 10).Part("Figure", 5, 5, 10, 10).Add<FigureImage>();
        (hero.BlocksTouches, hero.Transform.LocalScale) = (false, new(HeroSize));
        // The hero stays hidden until its owner switches it on.
        hero.Owner.SetActive(false);
        var sign = group.With(SceneObject.Rect("Sign"));
        sign.RectTransform.AnchoredPosition = new(0, -120);
        var plate = sign.Add<Image>();
        (plate.Sprite, plate.BlocksTouches) = (Resources.Load<Sprite>(picture), false);
        // Must come before the size is read below, for everything on the sign is placed from its
        // width and height.
        plate.SetNativeSize();
        var (wide, high) = (sign.RectTransform.SizeDelta.X, sign.RectTransform.SizeDelta.Y);
        var infor = sign.Add<PlayerIntroUI>();
        infor.hero = hero;
        infor.playerAvatar = sign.Picture("Face", "", 96, high / 2 + 4, new(116, 116));
        infor.playerName = sign.Text("Name", wide / 2 + 74, high / 2 + 26, 340, 60, Letters.OnSign with { Size = 44, Align = TextAlign.Left });
        // A player's name is shown as it is written, without reading tags in it.
        infor.playerName.ReadsTags = false;
        infor.playerFlag = sign.Picture("Flag", "", 204, high / 2 - 30, new(54, 38));
        infor.playerFlag.PreservesAspect = true;
        infor.playerTrophy = sign.Text("Trophies", 330, high / 2 - 30, 180, 40, Letters.OnSign with { Size = 28, Align = TextAlign.Left, Sprites = Letters.Trophies });
        return (infor, group.RectTransform, hall);
    }
}
