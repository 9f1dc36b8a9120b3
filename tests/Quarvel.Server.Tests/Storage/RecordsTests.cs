namespace Quarvel.Tests.Storage;

public class RecordsTests
{
    [Fact]
    public void Who_read_an_old_version_writes_nothing()
    {
        var file = Path.GetTempFileName();
        using (var records = new SqliteRecords(file))
        {
            Assert.Null(records.Read("a"));
            Assert.Equal([true, false, true, false], records.Write([new("a", 1, [1]), new("a", 1, [2]), new("a", 2, [3]), new("a", 4, [4])]));
        }
        using (var records = new SqliteRecords(file))
            Assert.Equal((2, (byte)3), (records.Read("a")!.Value.Version, records.Read("a")!.Value.Data[0]));
        File.Delete(file);
    }
}
