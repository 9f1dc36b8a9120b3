namespace Quarvel.Client.App;

/// Who plays here. A login makes both records anew; the connectors keep them true.
public static class Player
{
    private static readonly PerRun<ServerPlayerBriefData> Own = new(() => new());
    private static readonly PerRun<Account> Known = new(() => new());

    public static ServerPlayerBriefData Me
    {
        get => Own.Value;
        set => Own.Value = value;
    }

    public static Account Account
    {
        get => Known.Value;
        set => Known.Value = value;
    }
}

/// By which names the server and other services know the player, and how often he has changed the one that others see.
public sealed record Account(string UserId = "", string GamesServiceId = "", string SocialId = "", int ChangedNames = 0);
