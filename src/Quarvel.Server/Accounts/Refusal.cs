namespace Quarvel.Server;

/// The player gets this code instead of an answer. Thrown before anything is changed.
internal sealed class Refusal(ErrorCode error, string why) : Exception(why)
{
    public ErrorCode Error { get; } = error;

    /// What holds instead, for games that already show what they asked for.
    public Parameters? Truth { get; init; }

    public static void If(bool wrong, ErrorCode error, string why)
    {
        if (wrong)
            throw new Refusal(error, why);
    }
}
