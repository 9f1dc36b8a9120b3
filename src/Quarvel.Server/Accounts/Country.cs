namespace Quarvel.Server;

/// Where the player says he lives. Nobody waits for an answer.
internal sealed class Country : IOperation
{
    public void Run(Player player, Message request)
    {
        var country = request.Text(ParameterCode.Country);
        Refusal.If(country.Length != 2 || !country.All(char.IsAsciiLetter), ErrorCode.InvalidParameters, "A country has two letters");
        player.Record.Country = country;
    }
}
