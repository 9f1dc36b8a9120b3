namespace Quarvel.Server;

/// Keys for gems, up to a full ring.
internal sealed class BuyKey : IOperation
{
    public void Run(Player player, Message request)
    {
        var count = request.Int(ParameterCode.KeyPack);
        player.RefillKeys();
        Refusal.If(count < 1 || count > player.Data.Constants.Maxkey - player.Record.Keys.Count, ErrorCode.InvalidParameters, "The ring doesn't hold " + count + " more keys");

        player.Pay(gems: player.Data.Rules.Prices.GetKeys(count));
        player.GiveKeys(count);
        player.Answer(OperationsCode.BuyKey);
    }
}
