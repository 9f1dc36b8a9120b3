namespace Quarvel.Server;

/// People around the player, with what they do just now. Each tells it himself.
internal abstract class ListOfPeople(OperationsCode operation, Func<Circle, List<string>> people) : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var letter = new Message(operation);
        string[] asked = [.. people(player.Record.Circle)];
        var rows = await Task.WhenAll(asked.Select(id => player.Ask(id, letter)));
        // Whoever left for good takes no room.
        foreach (var (id, row) in asked.Zip(rows))
            if (row.Operation == OperationsCode.Error && (ErrorCode)row.ReturnCode == ErrorCode.UserNotFound)
                people(player.Record.Circle).Remove(id);
        player.Answer(operation, new()
        {
            [ParameterCode.Friends] = "[" + string.Join(',', rows.Where(row => row.Operation == operation).Select(row => row.Text(ParameterCode.Friends))) + "]",
        });
    }

    public Parameters? Receive(Player other, string sender, Message letter)
    {
        var row = other.Row();
        row.Status = (int)other.Presence;
        return new() { [ParameterCode.Friends] = RecordJson.Write(row) };
    }
}

internal sealed class ListFriends() : ListOfPeople(OperationsCode.ListFriends, circle => circle.Friends);

/// Those who would like to be friends.
internal sealed class RequestFriends() : ListOfPeople(OperationsCode.RequestFriends, circle => circle.Requests);
