/*
 * Checks that SqliteRecords stores a row only when its version follows directly on the stored one,
 * and answers for the rows of a batch one by one, in their order.
 */
namespace Quarvel.Tests.Storage;

public class RecordsTests
{
    [Fact]
    public async Task Who_read_an_old_version_writes_nothing()
    {
        var file = Path.GetTempFileName();
        using (var records = new SqliteRecords(file))
        {
            Assert.Null(await records.Read("a"));
            Assert.Equal((bool[])[true, true], await records.Write([new("a", 1, [1]), new("b", 1, [1])]));
            Assert.Equal((bool[])[false, true], await records.Write([new("a", 1, [2]), new("b", 2, [2])]));
            // Here `a` stands at 1 and `b` at 2, so 2 fits for `a`, while 4 leaves a gap for `b`.
            Assert.Equal((bool[])[true, false], await records.Write([new("a", 2, [3]), new("b", 4, [3])]));
        }
        // A second instance on the same file shows that the data outlived the first.
        using (var records = new SqliteRecords(file))
        {
            var stored = (await records.Read("a"))!.Value;
            Assert.Equal((2L, (byte)3), (stored.Version, stored.Data[0]));
        }
        File.Delete(file);
    }
}
