using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Lobby;

namespace Quarvel.Client.DevTools;

/// Stands beside one arena: half full when the player gets there, full when he has more trophies than that.
public sealed class ArenaProgressBar : Component
{
    private RectTransform progress = null!;

    public void Init(ArenaTabData data)
    {
        var last = RoadmapLocalData.Now.listArenaTabData.Find(tab => tab.arenaID == data.arenaID - 1);
        progress.Size = progress.Size with { Y = RectTransform.Size.Y * Part(Player.Me.trophy, data.checkPointTrophy, last?.checkPointTrophy) };
    }

    /// The way from the arena before begins in the middle of that one: its first half is on the other's bar.
    private static float Part(int trophies, int arena, int? last)
    {
        if (trophies >= arena) return trophies == arena ? 0.5f : 1;
        return last is { } from ? Math.Max((float)(trophies - from) / (arena - from) - 0.5f, 0) : 0;
    }

    public static ArenaProgressBar Build(SceneObject parent, float x, float y, float height)
    {
        var place = parent.Part("ArenaProgressBar", x, y, 40, height);
        var bar = place.Add<ArenaProgressBar>();
        place.Piece("Slot", "Slot", 20, height / 2, 40, height).BlocksTouches = false;
        var fill = place.Part("Fill", 20, 0, 28, 0);
        fill.Add<Image>().Color = Color.Hex("#FFD873");
        bar.progress = fill.RectTransform;
        bar.progress.Pivot = new(0.5f, 0);
        place.Picture("Mark", "GUI/Kit/Peg", 20, height / 2);
        return bar;
    }
}
