namespace Quarvel.Server;

/// Any card for nothing, without copies to let it grow.
internal sealed class UnlockCard : IOperation
{
    public void Run(Player player, Message request)
    {
        player.RefuseUnlessDeveloper();
        var id = request.Short(ParameterCode.IdCard);
        Refusal.If(player.Data.Config.GetCardConfigData(id) is null, ErrorCode.InvalidParameters, "There is no card " + id);
        player.GiveCopies(id, 0);
    }
}
