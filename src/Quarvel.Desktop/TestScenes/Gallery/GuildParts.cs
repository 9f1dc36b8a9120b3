/*
 * Sets out pictures of the guild's world on one page, from top to bottom: three leaders on crates
 * above a stage, four doors with faces, three windows, and a row of single pictures. Everything
 * has a fixed place, and the picture names are put together from the small tables here, so each
 * entry must match an existing picture.
 */
using System.Numerics;
using Quarvel.Client.Kit;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// The best of a season on their crates, people at doors and windows, and places that one knows.
internal static class GuildParts
{
    public static void Build(SceneObject page)
    {
        (int Card, int Hats, float X, float Tall, string Wood)[] leaders = [(1008, 3, 136, 110, "Oak"), (1014, 2, 584, 96, "Oak"), (1041, 5, 360, 130, "Gold")];
        foreach (var (card, hats, x, tall, wood) in leaders)
        {
            // Pieces are placed by their middle, so half the height is added to keep the foot of
            // each crate at 820. A crate 110 tall sits at 875 and ends at 930.
            page.Piece("Crate", "Crate_" + wood, x, 820 + tall / 2, 224, tall);
            page.Picture("Leader", $"GUI/Leaders/{card}_{hats}", x, 820 + tall - 24 + 165);
        }
        page.Piece("Stage", "Stage", 360, 812, 708, 26);
        string[] doors = ["Red", "Green", "Violet", "Blue"];
        for (var i = 0; i < doors.Length; i++)
        {
            var door = page.Picture("Door", "GUI/Kit/Door_" + doors[i], 96 + i * 176, 680);
            // The face hangs on the door itself, so its place counts from the door and not from
            // the page. The four doors show 10, 13, 16 and 19.
            door.Owner.Portrait("Face", 98, 146, 112).Show(10 + i * 3);
        }
        string[] windows = ["2006_On", "0_On", "1037_Off"];
        for (var i = 0; i < windows.Length; i++) page.Picture("Window", "GUI/Windows/" + windows[i], 118 + i * 214, 450);
        page.Picture("Hats", "GUI/Kit/Dome_7", 86, 160).Transform.LocalScale = new Vector3(0.8f);
        page.Picture("Sight", "GUI/Sights/view_7", 400, 190, new(420, 270));
        page.Picture("Stamp", "GUI/Stamps/fr", 660, 250);
        page.Picture("Postmark", "GUI/Kit/Postmark", 670, 280);
    }
}
