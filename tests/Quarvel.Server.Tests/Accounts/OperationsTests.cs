/*
 * Sends random but repeatable requests to the operations the server implements and checks after
 * each one that gold, gems and keys are not below zero. Each of the 20 rounds gives 1000 requests
 * to one fresh account, so a later request meets whatever state the earlier ones left behind.
 */
namespace Quarvel.Tests.Accounts;

public class OperationsTests
{
    /// `TestAccount` sees to it that what is refused changes nothing.
    [Fact]
    public void What_no_client_would_ask_is_refused_or_does_no_harm()
    {
        var random = new Random(1);
        var codes = Enum.GetValues<ParameterCode>();
        // A code stays only if the server assembly has a type of that name which implements
        // `IOperation`. For other codes `GetType` gives null, and null == true is false.
        var operations = Enum.GetValues<OperationsCode>().Where(code => typeof(IOperation).Assembly.GetType("Quarvel.Server." + code)?.IsAssignableTo(typeof(IOperation)) == true).ToArray();
        Assert.NotEmpty(operations);
        for (var round = 0; round < 20; round++)
        {
            var account = new TestAccount { Record = { Purse = { Gold = 1000, Gems = 1000 } } };
            account.Do(player => player.RefillKeys());
            for (var i = 0; i < 1000; i++)
            {
                var request = new Message(operations[random.Next(operations.Length)]);
                // Each parameter is filled, whether the operation reads it or not.
                foreach (var code in codes)
                    request[code] = Value(random);
                account.Ask(request);
                Assert.True(account.Record is { Purse: { Gold: >= 0, Gems: >= 0 }, Keys.Count: >= 0 }, request.ToString());
            }
        }
    }

    /// Mostly what could be meant, else hardly anything would come through the first checks.
    private static object? Value(Random random) => random.Next(16) switch
    {
        0 => null,
        1 or 2 => random.Next(2) == 0,
        3 or 4 => random.Next(1000),
        5 => random.Next(2) == 0 ? int.MinValue : int.MaxValue,
        6 => float.NaN,
        7 => random.Next(3) switch { 0 => "", 1 => "[{}]", _ => new string((char)random.Next(0xD7FF), random.Next(1, 20)) },
        8 => Enumerable.Range(0, random.Next(12)).Select(_ => random.Next(-2, 60)).ToArray(),
        _ => random.Next(-1, 12),
    };
}
