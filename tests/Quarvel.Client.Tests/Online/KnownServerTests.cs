/*
 * Checks that the user id and key follow a server's certificate and not the address it was reached
 * at. Visit sets the address first and then lets KnownServer meet the certificate, which selects
 * the account that is read or written next. That state is static, so each test opens a GameRun
 * before touching it.
 */
namespace Quarvel.Client.Tests;

public class KnownServerTests
{
    [Fact]
    public void An_account_stays_with_its_server_whatever_address_that_has()
    {
        using var run = new GameRun();
        Visit("192.168.1.5", "HOME");
        var key = KnownServer.Key;
        KnownServer.UserId = "ann";

        Visit("game.example.org", "HOME");
        Assert.Equal(("ann", key), (KnownServer.UserId, KnownServer.Key));
        // The server had lost her.
        KnownServer.UserId = "ann-2";
        Visit("192.168.1.5", "HOME");
        Assert.Equal("ann-2", KnownServer.UserId);

        Visit("192.0.2.7", "ELSEWHERE");
        Assert.Equal("", KnownServer.UserId);
        Assert.NotEqual(key, KnownServer.Key);
    }

    [Fact]
    public void Who_trusts_another_server_at_an_old_address_keeps_his_account_at_the_first()
    {
        using var run = new GameRun();
        Visit("192.168.1.5", "HOME");
        KnownServer.UserId = "ann";
        // Doubt comes before each visit that finds a different certificate at the unchanged
        // address.
        KnownServer.Doubt();
        Visit("192.168.1.5", "ELSEWHERE");
        KnownServer.UserId = "ann-elsewhere";

        KnownServer.Doubt();
        Visit("192.168.1.5", "HOME");
        Assert.Equal("ann", KnownServer.UserId);
        KnownServer.Doubt();
        Visit("192.168.1.5", "ELSEWHERE");
        Assert.Equal("ann-elsewhere", KnownServer.UserId);
    }

    private static void Visit(string address, string certificate)
    {
        ServerLine.Now.Name = address;
        KnownServer.Meet(certificate);
    }
}
