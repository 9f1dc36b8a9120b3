/*
 * Checks which accounts ForsakenAccounts deletes, on a real SQLite file with one record to delete
 * and four that each have one reason to stay. The records are written first, then Clear runs once,
 * and what can still be read is compared.
 */
using System.Text.Json;
using Microsoft.Extensions.Logging.Abstractions;

namespace Quarvel.Tests.Accounts;

public class ForsakenAccountsTests
{
    [Fact]
    public async Task Who_never_fought_and_never_came_back_leaves_after_a_month()
    {
        var file = Path.GetTempFileName();
        using (var records = new SqliteRecords(file))
        {
            // 31 days lie just beyond the month of grace.
            var (today, spring) = (DateTime.UtcNow, DateTime.UtcNow.AddDays(-31));
            // A battle, a friend or a visit today is enough to stay, and a key that does not begin
            // with "account/" is no account, however old it looks.
            var accounts = new Dictionary<string, AccountRecord>
            {
                ["account/forsaken"] = new() { LastVisit = spring },
                ["account/fighter"] = new() { LastVisit = spring, Battles = { Played = [1, 0, 0, 0, 0] } },
                ["account/friend"] = new() { LastVisit = spring, Circle = { Friends = ["fighter"] } },
                ["account/new"] = new() { LastVisit = today },
                ["alias/ABCDEF"] = new() { LastVisit = spring },
            };
            await records.Write([.. accounts.Select(account => new StoredRecord(account.Key, 1, JsonSerializer.SerializeToUtf8Bytes(account.Value)))]);

            using var broom = new ForsakenAccounts(records, new() { Folder = "" }, NullLogger<ForsakenAccounts>.Instance);
            Assert.Equal(1, await broom.Clear());

            // ReadAfter with an empty id begins at the first record and goes in the order of ids,
            // hence the sorting of what is expected.
            Assert.Equal(accounts.Keys.Where(id => id != "account/forsaken").Order(), (await records.ReadAfter("")).Select(record => record.Id));
            // Somebody who looked at the account just then brings it back whole.
            Assert.True((await records.Write([new("account/forsaken", 2, [1])]))[0]);
        }
        // Comes after the using block, since the records hold the file until they are disposed.
        File.Delete(file);
    }
}
