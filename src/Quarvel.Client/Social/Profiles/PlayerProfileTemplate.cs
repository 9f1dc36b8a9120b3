/*
 * Lays out the player profile popup and hands its pieces to PlayerProfilePopup. Build gives each
 * strip of the popup to a builder, which draws into its place and stores in the popup's fields the
 * pieces that are filled, switched or reused later. Cards, tags and value texts are made here
 * without the player's data, so the popup has to fill them itself. Clicks go to the popup's own
 * methods or to PopupManager.
 */
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

[Template("Prefabs/Popups/PlayerProfile")]
internal static class PlayerProfileTemplate
{
    /// <summary>
    /// The width the strips are laid out for; half of it, 304, is the middle of a strip.
    /// </summary>
    private const float Wide = 608;

    /// The line about the own hall, and the gap below it.
    public const float HallRoom = 106;

    /// <summary>
    /// The popup's list of stats gets its value texts in this order, so filling it by index depends
    /// on it. The icon name also serves as the name of the row.
    /// </summary>
    private static readonly (string Icon, string Key)[] Stats = [("Trophy", "TITLE_HighestTrophy"), ("Cards", "TITLE_CardFound"), ("Battle", "TITLE_Wins"), ("Ranks", "TITLE_Rank")];

    private static SceneObject Build() => Ui.Popup<PlayerProfilePopup>(688)
        .Ribbon(popup => popup.title, "Blue")
        .WayOut()
        .Part(206, BuildPerson)
        .Part(330, BuildDeck)
        .Part(196, BuildStats)
        .Part(90, BuildCastle)
        .Part(106, BuildWays)
        .Done();

    private static void BuildPerson(PlayerProfilePopup popup, SceneObject place)
    {
        var photo = place.Picture("Photo", "GUI/Kit/Photo", 92, 104).Owner;
        photo.Transform.LocalAngles = new Vector3(0, 0, 3);
        popup.photo = photo.Picture("Face", "GUI/Troop-Square-Avatar/card_0", 92, 118, new(150, 150));
        var pencil = place.Part("AvatarButton", 166, 30, 64, 64);
        pencil.Piece("Plate", "Badge_Green", 32, 32, 58, 54);
        pencil.Icon("Pencil", 32, 32, 44);
        popup.pencil = pencil;
        // A child of the photo, so the touch area turns with its tilt of 3 degrees.
        var face = photo.Part("Touch", 92, 103, 176, 206);
        // Pencil and photo share one handler. It looks at the pencil only when the touch comes, so
        // while the pencil is hidden a touch on the photo does nothing either.
        foreach (var way in new[] { pencil, face })
        {
            way.TouchArea();
            way.Add<Button>().Clicked += () =>
            {
                if (popup.pencil.ActiveSelf) PopupManager.Instance.ShowChangeAvatarPopup();
            };
        }
        popup.number = place.Text("Number", 316, 160, 220, 44, Letters.OnSign with { Size = 29, Align = TextAlign.Left }, Letters.Ink);
        place.Mark("CopyButton", "Copy", 456, 160).Clicked += popup.Copy;
        popup.stamp = place.Picture("Stamp", "GUI/Stamps/fr", 546, 140, new(116, 90));
        popup.stamp.Transform.LocalAngles = new Vector3(0, 0, -6);
        popup.stamp.Owner.Picture("Postmark", "GUI/Kit/Postmark", 88, 66);
        popup.level = place.Piece("Level", "OwnRow", 236, 46, 66, 62).Owner.Parent!.Text("Text", 33, 32, 54, 50, Letters.OnSign with { Size = 32 });
        popup.experience = place.Bar("Experience", 440, 46, 310, 36);
    }

    private static void BuildDeck(PlayerProfilePopup popup, SceneObject place)
    {
        // Higher than its strip, 344 against 330, and therefore reaches past it; with touches off
        // it cannot swallow those meant for something else there.
        place.Piece("Drawer", "Crate_Oak", Wide / 2, 168, Wide + 12, 344).BlocksTouches = false;
        popup.hero = place.CardTile("Hero", 102, 190, 1.16f);
        popup.mana = place.Tag("Mana", 102, 36, 150, 44, "Mana");
        // Two rows of three. Whole division picks the row, so it must come before the
        // multiplication: card 4 has column 1 and row 1 and stands at 258 + 132 = 390 and 244 -
        // 156 = 88.
        for (var i = 0; i < 6; i++) popup.troops.Add(place.CardTile("Card", 258 + i % 3 * 132, 244 - i / 3 * 156, 0.74f));
    }

    private static void BuildStats(PlayerProfilePopup popup, SceneObject place)
    {
        popup.badge = place.Picture("Badge", "GUI/ArenaBadges/badge_arena_1", 86, 122, new(146, 146));
        popup.arena = place.Badge("Arena", 86, 60, "Slate");
        popup.trophies = place.Tag("Trophies", 86, 24, 156, 44, "Trophy");
        for (var i = 0; i < Stats.Length; i++)
        {
            // Two columns and two rows: entry 3, the rank, stands at 284 + 214 = 498 and 146 - 98
            // = 48.
            var row = place.Row(Stats[i].Icon, 284 + i % 2 * 214, 146 - i / 2 * 98, 206, 90);
            row.Icon(Stats[i].Icon, 40, 45, 54);
            row.Text("Title", 136, 64, 128, 28, Letters.OnSign with { Size = 20, Align = TextAlign.Left }, Letters.Faint).Says(Stats[i].Key);
            popup.stats.Add(row.Text("Value", 136, 32, 128, 38, Letters.OnSign with { Size = 30, Align = TextAlign.Left }, Letters.Ink));
        }
    }

    private static void BuildCastle(PlayerProfilePopup popup, SceneObject place)
    {
        var row = popup.castle = place.Row("Hall", Wide / 2, 45, Wide, 90);
        row.Icon("Home", 52, 46, 76);
        row.Icon("Heart", 122, 45, 48);
        popup.hall = row.Text("Health", 210, 45, 120, 44, Letters.OnSign with { Size = 30, Align = TextAlign.Left }, Letters.Ink);
        // What concerns the next level hangs under this one object, so switching it off hides the
        // text and the three tags together.
        popup.next = row.Part("Next", 440, 45, 324, 90);
        popup.nextLevel = popup.next.Text("Level", 162, 69, 320, 28, Letters.OnSign with { Size = 21 }, Letters.Faint);
        popup.nextHall = popup.next.Tag("Health", 54, 33, 112, 42, "Heart");
        popup.nextGold = popup.next.Tag("Gold", 167, 33, 104, 42, "Coin");
        popup.nextGems = popup.next.Tag("Gems", 274, 33, 98, 42, "Gem");
    }

    private static void BuildWays(PlayerProfilePopup popup, SceneObject place)
    {
        // Quests, duel and add friend share the middle of the strip and overlap, so only one of
        // them can be shown at a time. The bin ends at 44 + 42 = 86 and the duel sign begins at
        // 350 - 250 = 100, so these two fit side by side.
        var quests = place.Sign("QuestsButton", Meaning.Neutral, Wide / 2, 50, 320, 84, "TITLE_QUESTS", "Quests");
        quests.Clicked += () => PopupManager.Instance.ShowQuestPanel();
        var duel = place.Sign("DuelButton", Meaning.Main, Wide / 2 + 46, 53, 500, 106, "TITLE_DUEL", "RedMitten");
        duel.Clicked += popup.Challenge;
        var delete = place.Sign("DeleteButton", Meaning.Danger, 44, 50, 84, 84, icon: "Bin");
        delete.Clicked += popup.Delete;
        var add = place.Sign("AddFriendButton", Meaning.Confirm, Wide / 2, 50, 400, 84, "TITLE_AddFriend", "Friends");
        add.Clicked += popup.Befriend;
        popup.ways = place;
        (popup.quests, popup.duel, popup.delete, popup.add) = (quests.Owner, duel.Owner, delete.Owner, add.Owner);
    }
}
