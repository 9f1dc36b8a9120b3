/*
 * Fetches the notices newer than the last one taken, lets TakeNotices post them as letters, and
 * answers with all unread letters as JSON.
 */
namespace Quarvel.Server;

/// The player's letters, and the notices that everybody gets.
internal sealed class Mail : IOperationWithOthers
{
    public async Task Run(Player player, Message request)
    {
        var notices = await player.Others.GetGrain<INoticeBoard>(0).Since(player.LastNotice.Ticks);
        player.TakeNotices(RecordJson.Read<AbsenceNotice[]>(notices)!);
        player.Answer(OperationsCode.Mail, new() { [ParameterCode.Mail] = RecordJson.Write(player.Record.Letters.Unread) });
    }
}
