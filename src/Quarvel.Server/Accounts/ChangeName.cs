namespace Quarvel.Server;

internal sealed class ChangeName : IOperation
{
    public void Run(Player player, Message request)
    {
        var name = request.Text(ParameterCode.UserName);
        Refusal.If(!PlayerName.IsFit(name), ErrorCode.ChangeName, "A name has 3 to 13 letters and no blank");
        player.Pay(gems: player.Data.Rules.Prices.GetName(player.Record.NameChanges));
        player.Record.Name = name;
        player.Record.NameChanges++;
        player.Answer(OperationsCode.ChangeName);
    }
}
