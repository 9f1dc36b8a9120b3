namespace Quarvel.Engine.Tests;

public class StorageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("quarvel-test").FullName;

    public StorageTests()
    {
        GameLoop.Reset();
        DataFolder.Open(_folder);
    }

    public void Dispose()
    {
        GameLoop.Reset();
        Directory.Delete(_folder, true);
    }

    private void StartAgain()
    {
        GameLoop.Reset();
        DataFolder.Open(_folder);
    }

    private class Notes
    {
        public int[,] grid = { { 1, 2, 3 }, { 4, 5, 6 } };
        public Dictionary<int, string> names = [];
        public double rate;
    }

    [Fact]
    public void Preferences_outlive_the_game_even_when_it_is_killed()
    {
        Preferences.SetInt("count", 3);
        Preferences.SetString("name", "Zoë \"Z\"");
        for (var i = 0; i < 12; i++) GameLoop.Frame(0.1f);
        StartAgain();
        Assert.Equal((3, "Zoë \"Z\""), (Preferences.GetInt("count"), Preferences.GetString("name")));
        Assert.Equal(7, Preferences.GetInt("name", 7));

        Preferences.SetInt("count", 4);
        GameLoop.Quit();
        StartAgain();
        Assert.Equal(4, Preferences.GetInt("count"));
    }

    [Fact]
    public void Saves_come_back_whole_and_damaged_ones_are_set_aside()
    {
        Assert.Null(SaveFiles.Load<Notes>("notes.dat"));
        SaveFiles.Save("notes.dat", new Notes { names = { [7] = "seven" }, rate = double.NaN });
        var back = SaveFiles.Load<Notes>("notes.dat")!;
        Assert.Equal(new[,] { { 1, 2, 3 }, { 4, 5, 6 } }, back.grid);
        Assert.Equal("seven", back.names[7]);
        Assert.True(double.IsNaN(back.rate));

        var file = Directory.GetFiles(_folder, "*", SearchOption.AllDirectories).Single();
        File.WriteAllText(file, File.ReadAllText(file)[..10]);
        File.WriteAllText(Path.Combine(_folder, "preferences.json"), "null");
        StartAgain();
        Assert.Null(SaveFiles.Load<Notes>("notes.dat"));
        Assert.False(Preferences.Has("anything"));
        Assert.Equal(2, Directory.GetFiles(_folder, "*.damaged", SearchOption.AllDirectories).Length);
    }

    [Fact]
    public void No_id_leads_out_of_the_folder_or_to_another_ids_file()
    {
        string[] ids = ["../../up", "/etc/passwd", "..", "", "a/b", "a%2fb", "A", "a", "nul\0l", "C:\\x", "Ä"];
        foreach (var id in ids) Assert.True(SaveFiles.Save(id, id));
        Assert.Equal(ids, ids.Select(SaveFiles.Load<string>));
        var files = Directory.GetFiles(Path.Combine(_folder, "saves"));
        Assert.Equal(ids.Length, files.Select(f => f.ToLowerInvariant()).Distinct().Count());
    }
}
