using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public sealed class MapToolTests : IDisposable
{
    private readonly GameRun run = new(() => PolicyLocalData.Now.SetUserAcceptPolicy());
    private readonly string folder = Directory.CreateTempSubdirectory("maps").FullName;
    private readonly MapToolController tool;

    public MapToolTests()
    {
        Scenes.Register("Maps", () => MapToolTemplate.Build().Enter());
        Scenes.Load("Maps");
        run.Frames(2);
        tool = GameLoop.Find<MapToolController>()!;
        tool.folder = folder;
        run.Frames(2);
    }

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_painted_map_lies_on_both_sides_and_is_asked_for_before_it_is_lost()
    {
        tool.mapIdInputfield.Text = "3";
        Touch(2, 3);
        Touch(9, 5);
        Touch(9, 5);
        run.Play("press Ways\npress Save");

        var map = RawMap.Read(File.ReadAllText(Path.Combine(folder, "MapData3.txt")))!;
        Assert.Equal(2, map.Cast<int>().Count(cell => cell / 10 == (int)MapObjectType.Obstacle));
        Assert.Equal((1, 1), (map[2, 3] / 10, map[16, 25] / 10));

        run.Play("press Load\npress \"Load anyway!\"\nwait for no \"Load anyway!\"\npress Load\nwait 0.5\ncheck no \"Load anyway!\"");
        Assert.Empty(run.Errors);
    }

    private void Touch(int x, int y)
    {
        var center = tool.Transform.Position;
        var at = tool.view.ToScreen(new(center.X + (x - 9) * 0.32f, center.Y + (y - 14) * 0.32f));
        run.Play(FormattableString.Invariant($"press {at.X} {at.Y}"));
    }
}
