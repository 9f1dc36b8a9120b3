namespace Quarvel.Server;

internal sealed class ChangeName : IOperation
{
    private const int FreeChanges = 2;

    public void Run(Player player, Message request)
    {
        var name = request.Text(ParameterCode.UserName);
        Refusal.If(!PlayerName.IsFit(name), ErrorCode.ChangeName, "A name has 3 to 13 letters and no blank");
        if (player.Record.NameChanges >= FreeChanges)
            player.Pay(gems: player.Data.Constants.Changenamecost);
        player.Record.Name = name;
        player.Record.NameChanges++;
        player.Answer(OperationsCode.ChangeName);
    }
}
