namespace Quarvel.Server;

internal sealed class ChangeName : IOperation
{
    private const int FreeChanges = 2;

    public static bool IsFit(string name) => name.Length is >= 3 and <= 13 && !name.Any(letter => char.IsWhiteSpace(letter) || char.IsControl(letter));

    public void Run(Player player, Message request)
    {
        var name = request.Text(ParameterCode.UserName);
        Refusal.If(!IsFit(name), ErrorCode.ChangeName, "A name has 3 to 13 letters and no blank");
        if (player.Record.NameChanges >= FreeChanges)
            player.Pay(gems: player.Data.Constants.Changenamecost);
        player.Record.Name = name;
        player.Record.NameChanges++;
        player.Answer(OperationsCode.ChangeName);
    }
}
