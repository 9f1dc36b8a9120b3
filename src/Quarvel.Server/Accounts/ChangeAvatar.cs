namespace Quarvel.Server;

internal sealed class ChangeAvatar : IOperation
{
    public void Run(Player player, Message request)
    {
        var avatar = request.Int(ParameterCode.AvatarId);
        Refusal.If(avatar < 0, ErrorCode.InvalidParameters, "There is no avatar " + avatar);
        player.Record.AvatarId = avatar;
        player.Answer(OperationsCode.ChangeAvatar);
    }
}
