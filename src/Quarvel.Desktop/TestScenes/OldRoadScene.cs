/*
 * Shows the trophy road in two halves: one arena with its progress bar above, and a strip of all
 * arenas that scrolls below. LobbyStandIn opens Build as the lobby, and Build loads the arena list
 * that both halves read. The player's trophies are set before the bars are made, since the bars
 * are there to show them. ShowNext leafs through the arenas of the upper half; BuildRoad makes the
 * lower one with its moving hills.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.DevTools;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;
using Quarvel.Engine;
using Meaning = Quarvel.Art.Interface.Meaning;

namespace Quarvel.Desktop.TestScenes;

/// The trophy road as it once was: an arena by itself, and below it a tape that scrolls sideways before hills.
[TestScene(Name)]
internal sealed class OldRoadScene : Component
{
    public const string Name = "old-road";

    private const float High = 440, Margin = 80;

    private static int _arena;

    protected override void OnCreated() => LobbyStandIn.Open(Build);

    private static void Build()
    {
        var root = TestScreen.Canvas("#3A5068");
        var screen = root.Screen();
        screen.Add<ArenaTabScrollViewController>().LoadData();
        // Filled by LoadData just above. The lines below read entries 1 and 2, so the list must
        // hold three arenas or more.
        var arenas = RoadmapLocalData.Now.listArenaTabData;
        // On the way from the second arena to the third, and once a little farther.
        Player.Me.trophy = (arenas[1].checkPointTrophy + arenas[2].checkPointTrophy * 4) / 5;
        // With checkpoints at 400 and 800, say, the player has (400 + 4 * 800) / 5 = 720 trophies
        // and a record of 820.
        RoadmapLocalData.Now.currentTrophyMax = arenas[2].checkPointTrophy + 20;

        var (tab, bar) = (ArenaTab.Build(screen, 400, 920), ArenaProgressBar.Build(screen, 50, 920, 640));
        // The field is static and outlives a scene, so each build starts again from the first
        // arena.
        _arena = 0;
        ShowNext();
        BuildRoad(screen.Part("Road", 360, 330, 720, High), arenas);
        screen.Sign("Next", Meaning.Neutral, 200, 60, 300).Set("Next arena").Clicked += ShowNext;
        screen.Sign("Soon", Meaning.Neutral, 520, 60, 300).Set("Guilds").Owner.Add<TempButton>();
        root.Enter();

        void ShowNext()
        {
            // The counter only grows, and the remainder brings it back: with five arenas, the
            // sixth call shows the first one again.
            var arena = arenas[_arena++ % arenas.Count];
            tab.Init(arena.arenaID, arena.checkPointTrophy);
            bar.Init(arena);
        }
    }

    private static void BuildRoad(SceneObject window, List<ArenaTabData> arenas)
    {
        window.TouchArea();
        window.Add<RectMask>();
        var hills = window.Add<ParallaxBackgroundManager>();
        // The hills are put in the window before the content, so that the strip runs in front of
        // them.
        hills._parallaxBackgrounds = [Layer("GUI/LobbyBackground/Social", new(460, 50), 1, -0.2f), Layer("GUI/Sights/set_1", new(520, 190), 0.5f, -0.5f)];

        // One length for each arena and a margin at both ends. The content is placed by its
        // middle, so length / 2 sets its left end on that of the window.
        var length = arenas.Count * TimelineProgressBarItem.Long + 2 * Margin;
        var content = window.Part("Content", length / 2, High / 2, length, High);
        foreach (var (i, arena) in arenas.Index()) TimelineProgressBarItem.Build(content, Margin + i * TimelineProgressBarItem.Long, 80).Init(arena.trophyStartArena, arena.trophyEndArena);
        var scroll = hills._scrollRect = window.Add<ScrollView>();
        (scroll.Content, scroll.Horizontal, scroll.Vertical) = (content.RectTransform, true, false);

        ParallaxBackground Layer(string picture, Vector2 start, float size, float speed)
        {
            var image = window.Picture("Hills", picture, start.X, start.Y);
            // Pictures let touches through, so that a drag on the hills still reaches the window.
            image.BlocksTouches = false;
            image.Transform.LocalScale = new(size);
            var layer = image.Owner.Add<ParallaxBackground>();
            (layer.startPosition, layer.speed) = (start, speed);
            return layer;
        }
    }
}
