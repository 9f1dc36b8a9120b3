/*
 * Shows a panel of player rows and, below it, a small lesson that can be tried out. The rows come
 * from a fixed table with different ranks, presences and name lengths. In the lesson one sign
 * starts the pointing at the other, and pressing that other sign ends it.
 */
using Quarvel.Client.Kit;
using Quarvel.Engine;

namespace Quarvel.Desktop.TestScenes.Gallery;

/// Players in lists, and who shows beginners the way.
internal static class PeopleParts
{
    /// <summary>
    /// The entries differ on purpose in what they leave out: the last has neither rank nor country,
    /// and one name is long enough to test how the row fits it.
    /// </summary>
    private static readonly PlayerLine[] Players =
    [
        new("Tilda", 2814, 21, "SE") { Rank = 1, Presence = Presence.InBattle }, new("Morvane", 1927, 9, "FR") { Rank = 2, Level = 12, IsOwn = true }, new("Aiko", 1802, 20, "JP") { Rank = 3, Presence = Presence.Online },
        new("Whoever has the longest name of all", 1577, 23, "NG") { Rank = 4, Presence = Presence.Offline }, new("Lotte", 902, 4) { Level = 7 },
    ];

    public static void Build(SceneObject page)
    {
        var panel = page.Panel("Friends", 360, 900, 690, 560);
        for (var i = 0; i < Players.Length; i++)
        {
            var row = Ui.PlayerRow();
            // Rows hang from the panel's upper edge: the first at -30, each next one a pitch
            // lower.
            panel.With(row.Owner).RectTransform.At(0.5f, 1, 0, -30 - i * PlayerRow.Pitch);
            row.Show(Players[i], i);
        }

        var sign = page.Sign("Lesson", Art.Interface.Meaning.Main, 500, 260, 280, key: "TITLE_OK");
        page.Bubble("Bubble", 470, 500, 460, 130, new(-40, 70)).Text.Set("Brona has learned something new. Open your cards!");
        var teach = page.Sign("Teach", Art.Interface.Meaning.Confirm, 160, 260, 200, key: "TITLE_Confirm");
        var (night, glove) = (page.Nightfall(), page.Glove());
        // Both helpers get the same target, so the glove points at the sign that the darkness is
        // shown for. A second press merely repeats this.
        teach.Clicked += () =>
        {
            night.Show(sign.RectTransform);
            glove.PointAt(sign.RectTransform);
        };
        sign.Clicked += () =>
        {
            night.Hide();
            glove.Hide();
        };
    }
}
