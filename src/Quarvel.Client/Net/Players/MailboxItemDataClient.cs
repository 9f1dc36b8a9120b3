using Quarvel.Client.App;

namespace Quarvel.Client.Net;

/// A message from the server; its time is its name.
public sealed class MailboxItemDataClient
{
    public MailboxType type { get; set; }
    public string Title { get; set; } = "";
    public string Content { get; set; } = "";
    public string[] Values { get; set; } = [];
    public double Timestamp { get; set; }
    public List<MailRewardData> listReward { get; set; } = [];

    /// In the player's language where the letter names a text, else as it came.
    public (string Title, string Content) Read() => (Translate(Title), Translate(Content));

    private string Translate(string words)
    {
        var text = GameSingleton.Instance.GameConfigManager.GetLocalization(words, words);
        return Values.Length == 0 ? text : string.Format(text, Array.ConvertAll(Values, GameTime.Translate));
    }
}
