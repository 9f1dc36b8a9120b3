namespace Quarvel.Server;

internal sealed class ChangeAvatar : IOperation
{
    public void Run(Player player, Message request)
    {
        var avatar = request.Int(ParameterCode.AvatarId);
        // One below the first is the player's own picture, for whoever has one.
        Refusal.If(avatar < (player.Record.SocialId == "" ? 0 : -1), ErrorCode.InvalidParameters, "There is no avatar " + avatar);
        player.Record.AvatarId = avatar;
        player.Answer(OperationsCode.ChangeAvatar);
    }
}
