using System.Reflection;

namespace Quarvel.Server;

internal static class Operations
{
    private static readonly Dictionary<OperationsCode, object> ByCode = Assembly.GetExecutingAssembly().GetTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false } && (type.IsAssignableTo(typeof(IOperation)) || type.IsAssignableTo(typeof(IOperationWithOthers))))
        .ToDictionary(type => Enum.Parse<OperationsCode>(type.Name), type => Activator.CreateInstance(type)!);

    public static Task Run(Player player, Message request)
    {
        switch (ByCode.GetValueOrDefault(request.Operation))
        {
            case IOperation operation:
                operation.Run(player, request);
                return Task.CompletedTask;
            case IOperationWithOthers operation:
                return operation.Run(player, request);
            default:
                throw new Refusal(ErrorCode.RequestNotImplement, "Nobody answers request " + request.Code);
        }
    }

    public static Parameters? Receive(Player other, string sender, Message letter) =>
        ((IOperationWithOthers)ByCode[letter.Operation]).Receive(other, sender, letter);
}
