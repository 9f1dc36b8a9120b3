/*
 * Checks how an account is bound to the key of its player, with a real server and clients that
 * speak to it over the network. The key is sent at login and kept only as a hash, and accounts
 * that have a device but no key yet are taken over once by a proof. Each test starts its own
 * server, and a second client with the same user id plays the stranger or the returning player.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Quarvel.Tests.Accounts;

public class AccountKeyTests
{
    [Fact]
    public async Task What_lies_in_the_folder_opens_no_account()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login("the player's own key");
        player.Send(new(OperationsCode.Feedback) { [ParameterCode.FeedbackContent] = "Hello", [ParameterCode.Device] = "", [ParameterCode.Param_1] = "ann@example.org" });
        // Waits for an answer, so the server has been at work on this account before its files are
        // read.
        player.Ask(new(OperationsCode.ChestSlot));
        var hash = AccountKey.Hash("the player's own key");
        // Latin1 turns each byte into one character, so text can be searched for in binary files
        // too.
        var found = string.Concat(server.Files.Select(file => Encoding.Latin1.GetString(File.ReadAllBytes(file))));
        // Finding the hash shows that the search reaches the account, without which the next check
        // would prove little.
        Assert.Contains(hash, found);
        Assert.DoesNotContain("the player's own key", found);
        if (!OperatingSystem.IsWindows())
            foreach (var file in server.Files)
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));

        using var thief = new TestPlayer(server, player.UserId);
        // The hash itself is tried as a key, as it is what a reader of the folder would have.
        foreach (var guess in new[] { hash, "", "key" })
            Assert.Equal(ErrorCode.IdTokenFail, thief.Refuse(guess));
    }

    [Fact]
    public async Task Accounts_of_old_move_over_and_the_proof_is_worth_nothing_elsewhere()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server);
        player.Login("first");
        await server.Restart();
        // The pieces of JSON exchange the hash for an empty one and the empty DeviceId for
        // "device", so the account looks like one from before the keys.
        server.Remember(player.UserId, AccountKey.Hash("first") + "\",\"DeviceId\":\"", "\",\"DeviceId\":\"device");

        using var again = new TestPlayer(server, player.UserId);
        // Another server has heard this one.
        Assert.Equal(ErrorCode.IdTokenFail, again.Refuse("new", OldDevice.Prove("device", "new", "its certificate")));
        // Or the thief puts his own key beside it.
        Assert.Equal(ErrorCode.IdTokenFail, again.Refuse("thief", OldDevice.Prove("device", "new", "")));
        // The proof covers device, key and certificate together, so it works only where all three
        // agree.
        again.Login("new", OldDevice.Prove("device", "new", ""));
        // The account has a key now, and from here on the device proves nothing.
        Assert.Equal(ErrorCode.IdTokenFail, again.Refuse("newer", OldDevice.Prove("device", "newer", "")));
        again.Login("new");
    }

    [Fact]
    public async Task Nobody_takes_an_id_in_advance()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server, "somebody-elsewhere");
        Assert.NotEqual("somebody-elsewhere", player.Login().Text(ParameterCode.UserId));
    }

    /// Somebody between player and server writes down all that the player says, and says the same from elsewhere.
    [Fact]
    public async Task A_recorded_login_opens_nothing()
    {
        await using var server = await TestServer.Start();
        // Port 0 lets the system choose a free one, which the player is told below.
        using var between = new TcpListener(IPAddress.Loopback, 0);
        between.Start();
        var record = new MemoryStream();
        var relay = Task.Run(async () =>
        {
            using var player = await between.AcceptTcpClientAsync();
            using var away = new TcpClient();
            await away.ConnectAsync(server.Address, server.TcpPort);
            _ = away.GetStream().CopyToAsync(player.GetStream());
            var buffer = new byte[10_000];
            while (await player.GetStream().ReadAsync(buffer) is > 0 and var length)
            {
                // The relay writes in its own task while the test reads the record, and
                // MemoryStream is not made for that.
                lock (record)
                    record.Write(buffer, 0, length);
                await away.GetStream().WriteAsync(buffer.AsMemory(0, length));
            }
        });
        // Connects to the relay but expects the fingerprint of the server, which works because the
        // relay passes the bytes on unchanged.
        using var player = new TestPlayer(server, certificate: await server.GetFingerprint(), port: ((IPEndPoint)between.LocalEndpoint).Port);
        player.Login("the player's own key");

        byte[] said;
        lock (record)
            said = record.ToArray();
        Assert.DoesNotContain("the player's own key", Encoding.Latin1.GetString(said));
        using var thief = new TcpClient();
        await thief.ConnectAsync(server.Address, server.TcpPort);
        await thief.GetStream().WriteAsync(said);
        // The server shows its certificate, and hangs up at the second word.
        try
        {
            // The copy ends when the server hangs up. A connection still open after 20 seconds
            // fails the test by a timeout, while a reset counts as hanging up.
            await thief.GetStream().CopyToAsync(Stream.Null).WaitAsync(TimeSpan.FromSeconds(20));
        }
        catch (IOException)
        {
        }
        // A login elsewhere would have ended his visit.
        player.Ask(new(OperationsCode.ChangeAvatar) { [ParameterCode.AvatarId] = 3 });
    }
}
