using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Quarvel.Server;

/// What the server shows to players from elsewhere: the operator's certificate, or one that it makes once and keeps with the accounts,
/// where all servers of a database find the same. A server that nobody calls from outside makes none.
internal sealed class ServerCertificate
{
    private const string Record = "certificate/own";
    private const int YearsToLive = 100;

    private readonly Lazy<Task<SslStreamCertificateContext>> context;

    public ServerCertificate(ServerOptions options, IRecords records) => context = new(() => Task.Run(async () =>
        options.Certificate is { } file ? Load(file) : SslStreamCertificateContext.Create(await FindOwn(records), null, offline: true)));

    /// Ready for a player's line.
    public async Task<SslServerAuthenticationOptions> GetOptions() => new() { ServerCertificateContext = await context.Value };

    public async Task<string> GetFingerprint() => SecretLine.Fingerprint((await context.Value).TargetCertificate);

    /// One PEM file: the certificate, those that vouch for it, and the key.
    private static SslStreamCertificateContext Load(string file)
    {
        using var certificate = X509Certificate2.CreateFromPemFile(file);
        var chain = new X509Certificate2Collection();
        chain.ImportFromPemFile(file);
        return SslStreamCertificateContext.Create(Reload(certificate), chain, offline: true);
    }

    private static async Task<X509Certificate2> FindOwn(IRecords records)
    {
        while (true)
        {
            if (await records.Read(Record) is { } kept)
                return X509CertificateLoader.LoadPkcs12(kept.Data, null);
            using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
            var now = DateTimeOffset.UtcNow;
            using var made = new CertificateRequest("CN=Quarvel server", key, HashAlgorithmName.SHA256).CreateSelfSigned(now.AddDays(-1), now.AddYears(YearsToLive));
            // Another server may have been quicker; then its certificate counts.
            await records.Write([new(Record, 1, made.Export(X509ContentType.Pkcs12))]);
        }
    }

    /// One system can't encrypt with a key that was only read.
    private static X509Certificate2 Reload(X509Certificate2 certificate) => X509CertificateLoader.LoadPkcs12(certificate.Export(X509ContentType.Pkcs12), null);
}
