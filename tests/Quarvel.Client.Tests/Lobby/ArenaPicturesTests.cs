using Quarvel.Art.Interface;
using Quarvel.Art.Places;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class ArenaPicturesTests
{
    [Fact]
    public void Every_arena_of_the_sheet_is_drawn()
    {
        var arenas = new GameSheets().Get<ArenaConfig>().dataArray.Length;
        Assert.True(Arenas.All.Count == arenas, "Arenas.cs has not one sign for each row of ArenaConfig.json");
        Assert.True(Fields.Arenas.Count == arenas, "Fields.cs has not one battlefield for each row of ArenaConfig.json");
        Assert.NotNull(Prints.Draw($"GUI/LobbyBackground/Arena{arenas}", 0.1f));
    }
}
