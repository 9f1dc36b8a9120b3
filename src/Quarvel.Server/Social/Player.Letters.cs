namespace Quarvel.Server;

internal partial class Player
{
    private static readonly TimeSpan LongAbsence = TimeSpan.FromDays(7), WelcomePause = TimeSpan.FromDays(28);

    /// Nobody gets the notices from before his time.
    public DateTime LastNotice => Record.Letters.LastNotice > Record.Created ? Record.Letters.LastNotice : Record.Created;

    /// Two requests may have fetched the same ones.
    public void TakeNotices(AbsenceNotice[] notices)
    {
        foreach (var notice in notices.Where(notice => notice.Time > LastNotice))
        {
            Post("LETTER_ABSENCE", [], notice.Absence);
            Record.Letters.LastNotice = notice.Time;
        }
    }

    /// `text` names a text of the sheets, and so does the same with "_TITLE": the game says it in its own language.
    public void SendLetter(string text, Reward reward) => Post(text, [new MailRewardData(reward.Type, reward.Id, reward.Quantity)]);

    private void Post(string text, MailRewardData[] rewards, params string[] values)
    {
        var unread = Record.Letters.Unread;
        // The time is also the letter's name.
        var time = Math.Floor((Now - DateTime.UnixEpoch).TotalSeconds);
        while (unread.Exists(letter => letter.Timestamp == time))
            time++;
        unread.Add(new(rewards.Length > 0 ? MailboxType.Reward : MailboxType.Notification, text + "_TITLE", text, time, RecordJson.Write(rewards)) { Values = values });
    }

    /// Who was away for long finds a pack, but not every week.
    private void WelcomeBack()
    {
        if (Now - Record.LastVisit < LongAbsence || Now - Record.Letters.LastWelcome < WelcomePause)
            return;
        Record.Letters.LastWelcome = Now;
        SendLetter("LETTER_WELCOME_BACK", new(RewardType.Pack, (int)CardPackType.MagicalPack, 1));
    }
}
