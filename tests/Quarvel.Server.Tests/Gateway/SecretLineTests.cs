/*
 * Checks the encryption between game and server by the fingerprint of the server's certificate. A
 * player created with a fingerprint accepts only that server, and one created without it takes
 * over what the server shows. The tests cover a restart, a foreign server, a certificate from a
 * file, and a bare unencrypted link from an address outside the loopback.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Quarvel.Tests.Gateway;

public class SecretLineTests
{
    /// Who knows a certificate encrypts on his own machine too.
    [Fact]
    public async Task A_server_keeps_its_certificate_and_whoever_shows_another_one_hears_nothing()
    {
        await using var server = await TestServer.Start();
        using var player = new TestPlayer(server, certificate: await server.GetFingerprint());
        player.Login();
        // The certificate has to outlive the restart, as the next player insists on the old
        // fingerprint.
        await server.Restart();
        using var again = new TestPlayer(server, player.UserId, player.Certificate);
        Assert.Equal(player.UserId, again.Login().Text(ParameterCode.UserId));

        await using var other = await TestServer.Start();
        using var careful = new TestPlayer(other, certificate: player.Certificate);
        careful.Until(() => careful.Statuses.Count > 0, "a warning");
        // The warning must be the only status: no Connect comes before it, so nothing was
        // exchanged with the other server.
        Assert.Equal([StatusCode.OtherCertificate], careful.Statuses);
    }

    [Fact]
    public async Task The_operator_may_bring_his_own_certificate()
    {
        using var key = ECDsa.Create();
        // Valid from yesterday until tomorrow, so the present lies well inside.
        using var own = new CertificateRequest("CN=play.example.org", key, HashAlgorithmName.SHA256).CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        var file = Path.GetTempFileName();
        // One file holds both parts in PEM form, the certificate first and its private key after
        // it.
        await File.WriteAllTextAsync(file, own.ExportCertificatePem() + "\n" + key.ExportPkcs8PrivateKeyPem());
        await using var server = await TestServer.Start(certificate: file);
        using var player = new TestPlayer(server, certificate: SecretLine.Fingerprint(own));
        player.Login();
        File.Delete(file);
    }

    [Fact]
    public async Task Nobody_from_elsewhere_speaks_openly()
    {
        // An address other than loopback is needed, because connections from the machine to itself
        // would not count as coming from elsewhere.
        var outside = NetworkInterface.GetAllNetworkInterfaces().SelectMany(card => card.GetIPProperties().UnicastAddresses)
            .Select(card => card.Address).FirstOrDefault(address => address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address));
        Assert.SkipWhen(outside is null, "This machine has no address but its own");
        await using var server = await TestServer.Start(address: outside);
        using var player = new TestPlayer(server);
        player.Login();
        Assert.Equal(await server.GetFingerprint(), player.Certificate);

        // A current game that speaks openly gets no answer, only a closed link. An older one is
        // still told which version it needs, since it may not know how to encrypt.
        Assert.Null(await Greet(Link.ProtocolVersion));
        Assert.Equal(OperationsCode.ConfigVersion, (await Greet(Link.ProtocolVersion - 1))?.Operation);

        // Link is laid straight on the socket here, without the encryption that TestPlayer
        // negotiates.
        async Task<Message?> Greet(int version)
        {
            using var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
            await socket.ConnectAsync(outside, server.TcpPort);
            using var link = new Link(new NetworkStream(socket), 1000);
            var hello = Link.Greeting(MessageKind.Hello, Link.Application, new Session());
            hello[ParameterCode.VersionClient] = version;
            await link.Write(hello);
            return await link.Read();
        }
    }
}
