/*
 * Checks that preferences, saves and the player's identity survive restarts, damaged files, files
 * held by others and a disk that refuses. Each test works in a temporary folder of its own.
 * StartAgain plays a new start of the game on the same folder, so whatever is read afterwards has
 * come from the disk. Tests that touch files directly take the path from At, which first lets the
 * pending writes finish.
 */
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

    /// <summary>
    /// Resets the state in memory but keeps the folder, unlike Dispose, which deletes it as well.
    /// </summary>
    private void StartAgain()
    {
        GameLoop.Reset();
        DataFolder.Open(_folder);
    }

    /// <summary>
    /// Holds shapes that are awkward to store: a table of two dimensions, a dictionary with number
    /// keys, and a text that may be null. The starting values matter, since a later test expects
    /// them back where a file says null.
    /// </summary>
    private class Notes
    {
        public int[,] grid = { { 1, 2, 3 }, { 4, 5, 6 } };
        public Dictionary<int, string> names = [];
        public double rate;
        public string? motto;
    }

    /// <summary>
    /// Waits for the writer first; otherwise a test could read an old file, or have its own text
    /// overwritten by a late write.
    /// </summary>
    private string At(string name)
    {
        Scribe.Finish();
        return Path.Combine(_folder, name);
    }

    /// As a virus scanner does.
    private FileStream Hold(string name) => new(At(name), FileMode.Open, FileAccess.Read, FileShare.None);

    [Fact]
    public void Preferences_outlive_the_game_even_when_it_is_killed()
    {
        Preferences.SetInt("count", 3);
        Preferences.SetString("name", "Zoë \"Z\"");
        // Neither Save nor Quit is called; 1.2 seconds of frames must be enough for the values to
        // be written.
        for (var i = 0; i < 12; i++) GameLoop.Frame(0.1f);
        StartAgain();
        Assert.Equal((3, "Zoë \"Z\""), (Preferences.GetInt("count"), Preferences.GetString("name")));
        // The key holds a text, so asking for a number gives the fallback.
        Assert.Equal(7, Preferences.GetInt("name", 7));

        Preferences.SetInt("count", 4);
        // No frame passes after the change, so quitting itself has to write it.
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

        // Single also proves that the save is the only file in the folder so far.
        var file = Directory.GetFiles(At(""), "*", SearchOption.AllDirectories).Single();
        File.WriteAllText(file, File.ReadAllText(file)[..10]);
        // This is valid JSON but no set of values, so it counts as damaged like the save that was
        // cut off after ten characters.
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
        // Each id is stored as its own content, so two ids sharing a file would show up when they
        // are read back.
        foreach (var id in ids) Assert.True(SaveFiles.Save(id, id));
        Assert.Equal(ids, ids.Select(SaveFiles.Load<string>));
        var files = Directory.GetFiles(At("saves"));
        // Compared in lower case, because "A" and "a" would be one file on a disk that ignores
        // case.
        Assert.Equal(ids.Length, files.Select(f => f.ToLowerInvariant()).Distinct().Count());
    }

    [Fact]
    public void What_another_program_holds_at_the_start_is_there_again_when_it_lets_go()
    {
        Preferences.SetInt("volume", 3);
        Preferences.Save();
        SaveFiles.Save("notes.dat", new Notes { rate = 7 });
        using (Hold("preferences.json"))
        using (Hold("saves/save-notes.dat.json"))
        {
            // Works while the preferences are held, because the identity has files of its own.
            Identity.Set("player", "ann");
            StartAgain();
            Assert.Equal("ann", Identity.Get("player"));
            // The stored 3 cannot be read at this moment. Once the file is free, it wins over this
            // 9, while tips, which the file lacks, is added to it.
            Preferences.SetInt("volume", 9);
            Preferences.SetInt("tips", 1);
            Preferences.Save();
            Assert.Null(SaveFiles.Load<Notes>("notes.dat"));
        }
        // The file could not be read before, so the game does not know what it would overwrite;
        // the save is refused and the rate of 7 stays.
        Assert.False(SaveFiles.Save("notes.dat", new Notes()));
        Assert.Equal(7, SaveFiles.Load<Notes>("notes.dat")!.rate);
        for (var i = 0; i < 12; i++) GameLoop.Frame(0.1f);
        StartAgain();
        Assert.Equal((3, 1), (Preferences.GetInt("volume"), Preferences.GetInt("tips")));
    }

    [Fact]
    public void What_the_disk_refuses_is_known_meanwhile_and_written_when_it_gives_in()
    {
        // A folder in the place of the file makes the write fail on any system.
        var place = Directory.CreateDirectory(At("saves/save-notes.dat.json"));
        SaveFiles.Save("notes.dat", new Notes { rate = 7 });
        Scribe.Finish();
        // The write has failed by now, so the 7 comes from memory.
        Assert.Equal(7, SaveFiles.Load<Notes>("notes.dat")!.rate);
        place.Delete();
        // Saving something else gives the refused write another chance, now that the folder is
        // gone.
        SaveFiles.Save("others.dat", new Notes());
        StartAgain();
        Assert.Contains("7", File.ReadAllText(place.FullName));
        SaveFiles.Delete("notes.dat");
        Assert.Null(SaveFiles.Load<Notes>("notes.dat"));
        StartAgain();
        Assert.False(File.Exists(place.FullName));
    }

    [Fact]
    public void Who_the_player_is_survives_either_file_and_nobody_guesses_when_both_are_held()
    {
        Preferences.SetString("player", "ann");
        Preferences.Save();
        StartAgain();
        // No identity file exists yet, so the name is taken over from the preferences.
        Assert.Equal("ann", Identity.Get("player"));

        Identity.Set("player", "ann");
        // Without the preferences, only the two identity files can still answer.
        File.Delete(At("preferences.json"));
        foreach (var lost in (string[])["identity.json", "identity-copy.json"])
        {
            File.WriteAllText(At(lost), "{\"pla");
            StartAgain();
            Assert.Equal("ann", Identity.Get("player"));
            // Mends the damaged file although the value is the same; the next round damages the
            // other one and needs this one whole.
            Identity.Set("player", "ann");
        }

        using var first = Hold("identity.json");
        StartAgain();
        Assert.Equal("ann", Identity.Get("player"));
        using var second = Hold("identity-copy.json");
        // Both files stay held until the method ends. The start fails rather than going on without
        // knowing the player.
        Assert.Throws<IOException>(StartAgain);
    }

    [Fact]
    public void An_odd_value_costs_only_itself()
    {
        File.WriteAllText(At("preferences.json"), """{"a":1,"b":2.5,"c":null,"d":[],"e":99999999999,"f":"six"}""");
        StartAgain();
        Assert.Equal((1, "six"), (Preferences.GetInt("a"), Preferences.GetString("f")));
        // Goes through the letters as keys: a fraction, null, a list, and a number beyond the
        // range of int are dropped, while a and f stay.
        Assert.DoesNotContain("bcde", key => Preferences.Has(key.ToString()));

        SaveFiles.Save("notes.dat", new Notes { rate = 7, motto = "Up" });
        File.WriteAllText(At("saves/save-notes.dat.json"), """{"grid":null,"names":null,"rate":7,"motto":null}""");
        var notes = SaveFiles.Load<Notes>("notes.dat")!;
        // Null leaves grid with its 6 starting cells and names empty, but is kept for motto, which
        // may be null.
        Assert.Equal((6, 0, 7, null), (notes.grid.Length, notes.names.Count, notes.rate, notes.motto));
        // A row that is null cannot be part of a table, so the whole save counts as unreadable.
        File.WriteAllText(At("saves/save-notes.dat.json"), """{"grid":[null]}""");
        Assert.Null(SaveFiles.Load<Notes>("notes.dat"));
    }

    [Fact]
    public void A_folder_that_cannot_be_made_is_told_in_a_sentence()
    {
        // A file stands where the path needs a folder, so the folder inside it cannot be made.
        File.WriteAllText(At("file"), "");
        Assert.Contains("Nothing can be kept", Assert.Throws<IOException>(() => DataFolder.Open(At("file/inside"))).Message);
        Assert.Contains("Nothing can be kept", Assert.Throws<IOException>(() => DataFolder.Open("")).Message);
    }
}
