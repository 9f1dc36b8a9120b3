using System.Text.Json;

namespace Quarvel.Server;

/// What players write to the makers: a file with one letter a line. A few a day from each place; a full box takes no more.
internal sealed class FeedbackBox(ServerOptions options)
{
    private const int LongestLetter = 2000;
    private const long Full = 10 << 20;

    private readonly string path = Path.Combine(options.Folder, "feedback.jsonl");
    private readonly Lock door = new();
    private readonly Allowance allowance = new(5, TimeSpan.FromHours(4), options.Clock);

    public void Put(Message feedback, string sender, string origin)
    {
        if (!allowance.Take(origin))
            return;
        var letter = JsonSerializer.Serialize(new
        {
            time = options.Clock.GetUtcNow(),
            sender,
            text = Shorten(feedback.Text(ParameterCode.FeedbackContent)),
            device = Shorten(feedback.Text(ParameterCode.Device)),
            mail = Shorten(feedback.Text(ParameterCode.Param_1)),
        });
        lock (door)
            if (!File.Exists(path) || new FileInfo(path).Length < Full)
                File.AppendAllText(PrivateFile.Claim(path), letter + "\n");
    }

    private static string Shorten(string text) => text.Length > LongestLetter ? text[..LongestLetter] : text;
}
