/*
 * Finds an unread letter by its timestamp, removes it and gives its rewards, unless ShowPackAgain
 * returns true first.
 */
using System.Globalization;

namespace Quarvel.Server;

/// Takes what is in a letter; then the letter is gone.
internal sealed class MailReward : IOperation
{
    public void Run(Player player, Message request)
    {
        var time = request.Double(ParameterCode.DateTime);
        var target = time.ToString(CultureInfo.InvariantCulture);
        if (player.ShowPackAgain(request, target))
            return;
        // Post keeps these whole seconds distinct among unread letters: two posted in second 100
        // get 100 and 101.
        var letter = player.Record.Letters.Unread.Find(letter => letter.Timestamp == time);
        Refusal.If(letter is null, ErrorCode.Mail, "No such letter");
        player.Record.Letters.Unread.Remove(letter!);
        player.Answer(OperationsCode.MailReward, new() { [ParameterCode.DateTime] = time });
        foreach (var gift in RecordJson.Read<MailRewardData[]>(letter!.Datas)!)
            player.Give(gift.Reward, request, target);
    }
}
