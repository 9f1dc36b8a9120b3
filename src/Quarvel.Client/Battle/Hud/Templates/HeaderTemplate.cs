/*
 * Builds the strip at the top of the battle screen, with the opponent's sign, rank, health and the
 * clock, and the two images that tint the whole screen. Build fills the opponent's fields of the
 * ControlBar it is given, then BuildClock ties clock, tints and both health displays together in
 * one UiTime. The player's own health hangs under the footer, so the footer must exist before
 * Build runs, and so must the danger and dusk images it takes as arguments.
 */
using Quarvel.Client.Kit;
using static Quarvel.Client.Battle.HudParts;

namespace Quarvel.Client.Battle;

/// Who plays, and how long still.
internal static class HeaderTemplate
{
    public const float Height = 170;

    private const float Width = 720;

    public static SceneObject Build(ControlBar bar, SceneObject footer, Image danger, Image dusk)
    {
        var header = SceneObject.Rect("Header");
        header.RectTransform.At(0.5f, 1).Sized(Width, Height);
        // His rank and the line's delay lie on it.
        header.Piece("Slip", "Badge_Night", 112, 100, 192, 36).BlocksTouches = false;
        var plate = BuildName(header, "Opponent", "GUI/Hud/RedPlate", 112, 138);
        (bar.opponentFlag, bar.opponentName) = plate;
        bar.opponentRank = header.Text("Rank", 196, 94, 100, 30, OverStreet with { Size = 21, Align = TextAlign.Left, Sprites = Letters.Trophies });
        BuildClock(header, footer, danger, dusk);
        return header;
    }

    /// A sign with flag and name.
    public static (Image Flag, Label Name) BuildName(SceneObject parent, string name, string plate, float x, float y)
    {
        var sign = parent.Picture(name, plate, x, y).Owner;
        // The plate is placed without a size, so its size is read back from the sign, and flag and
        // name are laid out from its centre. The flag covers -93 to -55 from there and the label
        // -50 to 94, which leaves 5 units between them.
        var middle = sign.RectTransform.SizeDelta / 2;
        var flag = sign.Picture("Flag", "GUI/CountryFlags/fr", middle.X - 74, middle.Y, new(38, 27));
        flag.PreservesAspect = true;
        var label = sign.Text("Name", middle.X + 22, middle.Y, 144, 40, Letters.OnSign with { Align = TextAlign.Left });
        // The text is a player's name, so tags in it are not read as formatting.
        label.ReadsTags = false;
        return (flag, label);
    }

    private static void BuildClock(SceneObject header, SceneObject footer, Image danger, Image dusk)
    {
        var clock = header.Part("Clock", 638, 129, 160, 98).Add<UiTime>();
        clock.Owner.Add<GameplayTimeCounter>();
        clock.normalGroup = clock.Owner.Picture("Normal", "GUI/Hud/Clock", 80, 49).Owner;
        clock.normalTime = clock.normalGroup.Text("Time", 80, 41, 120, 50, Letters.OnSign with { Size = 36 }, Letters.Ink);
        clock.burndownGroup = clock.Owner.Picture("Late", "GUI/Hud/LateClock", 80, 49).Owner;
        clock.burndownTime = clock.burndownGroup.Text("Seconds", 80, 41, 120, 50, Letters.OnSign with { Size = 40 });
        // Only the normal face shows at first; UiTime holds both groups and so can change from one
        // to the other.
        clock.burndownGroup.SetActive(false);

        (clock.burnDownScreenEffect, clock.dusk) = (danger, dusk);
        clock.opponentInfor = BuildHealth(header, "OpponentHall", "castle hp red", 104, 40);
        clock.playerInfor = BuildHealth(footer, "OwnHall", "castle hp blue", 104, 346);
    }

    /// Evening falls over the field, not over the controls.
    public static Image BuildDusk(SceneObject screen)
    {
        // Its alpha starts at 0, so it stays invisible until somebody raises it, and touches pass
        // through it even then.
        var dusk = screen.With(SceneObject.Rect("Dusk")).Add<Image>();
        dusk.RectTransform.Stretch(-20);
        (dusk.BlocksTouches, dusk.Color) = (false, Color.Hex("#3A0F3D").Faded(0));
        return dusk;
    }

    /// The edges of the screen glow while a hall is in danger.
    public static Image BuildDanger(SceneObject screen)
    {
        // Starts with a clear colour, so the sprite is in place but unseen until the colour is
        // changed.
        var danger = screen.With(SceneObject.Rect("Danger")).Add<Image>();
        danger.RectTransform.Stretch(-20);
        (danger.Sprite, danger.BlocksTouches, danger.Color) = (Resources.Load<Sprite>("GUI/Hud/Danger"), false, Color.Clear);
        return danger;
    }

    /// What is left of a hall, beside its owner's name.
    private static PlayerHealthInfor BuildHealth(SceneObject parent, string name, string bar, float x, float y)
    {
        var infor = parent.Part(name, x, y, 190, 66).Add<PlayerHealthInfor>();
        // The argument is only the end of the path: "castle hp red" loads GUI/GamePlay/castle hp
        // red.
        infor.bar = infor.Owner.Picture("Bar", "GUI/GamePlay/" + bar, 95, 14, new(184, 26));
        infor.bar.Fill = Fill.FromLeft;
        infor.healthText = infor.Owner.Text("Text", 95, 50, 190, 52, OverStreet with { Size = 46, Outline = 5 });
        return infor;
    }
}
