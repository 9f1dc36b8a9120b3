namespace Quarvel.Server;

/// Ties the account to an id at another service, by which it can be found again.
internal abstract class LinkAccount(OperationsCode operation, ParameterCode parameter) : IOperationWithOthers
{
    private const int LongestId = 100;

    public async Task Run(Player player, Message request)
    {
        var id = request.Text(parameter);
        var linked = Linked(player.Record);
        Refusal.If(id.Length is 0 or > LongestId || id.Any(char.IsControl), ErrorCode.InvalidParameters, "Not an id of another service");
        Refusal.If(linked == id, ErrorCode.LinkedAccSameId, "Linked already");
        Refusal.If(linked != "", ErrorCode.LinkedAcc, "Linked to another id");

        var alias = player.Others.GetGrain<IAlias>(parameter + "/" + id);
        if (await alias.Claim(player.Id))
        {
            Link(player.Record, id);
            player.Answer(operation);
            return;
        }
        // The player may go on with that account instead.
        var owner = await alias.Find();
        var answer = await player.Write(owner, new(operation));
        answer[ParameterCode.UserId] = owner;
        player.Answer(OperationsCode.LinkAccountFail, answer);
    }

    public Parameters? Receive(Player other, string sender, Message letter) => new()
    {
        [ParameterCode.UserName] = other.Record.Name,
        [ParameterCode.Level] = other.Record.Level,
    };

    protected abstract string Linked(AccountRecord record);

    protected abstract void Link(AccountRecord record, string id);
}

internal sealed class LinkAccountSocial() : LinkAccount(OperationsCode.LinkAccountSocial, ParameterCode.SocialId)
{
    protected override string Linked(AccountRecord record) => record.SocialId;

    protected override void Link(AccountRecord record, string id) => record.SocialId = id;
}

internal sealed class LinkAccountGamesService() : LinkAccount(OperationsCode.LinkAccountGamesService, ParameterCode.GamesServiceId)
{
    protected override string Linked(AccountRecord record) => record.GamesServiceId;

    protected override void Link(AccountRecord record, string id) => record.GamesServiceId = id;
}
