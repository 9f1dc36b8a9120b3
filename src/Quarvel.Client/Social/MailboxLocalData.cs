/*
 * Holds the mailbox messages of the current run and announces on the message bus when one is added
 * or claimed.
 */
using Quarvel.Client.Net;

namespace Quarvel.Client.Social;

/// The mailbox has other messages than before.
public readonly struct OnMailboxItemsChanged;

public sealed class MailboxLocalData
{
    public static MailboxLocalData Now => Engine.Run.Get<MailboxLocalData>();

    public List<MailboxItemDataClient> listMailBoxItems = [];

    public List<MailboxItemDataClient> GetListMailboxItems() => listMailBoxItems;
    /// <summary>
    /// The timestamp alone identifies a message.
    /// </summary>
    public bool CheckIfDataExist(MailboxItemDataClient input) => listMailBoxItems.Exists(item => item.Timestamp == input.Timestamp);
    /// <summary>
    /// Sends no event, unlike adding and claiming.
    /// </summary>
    public void ClearData() => listMailBoxItems.Clear();

    public void AddRealData(MailboxItemDataClient input)
    {
        // A message already held is dropped silently, so fetching the same mail again causes no
        // redraw.
        if (CheckIfDataExist(input)) return;
        listMailBoxItems.Add(input);
        MessageBus.Publish(new OnMailboxItemsChanged());
    }

    public void SetItemClaimed(MailboxItemDataClient input)
    {
        listMailBoxItems.RemoveAll(item => item.Timestamp == input.Timestamp);
        MessageBus.Publish(new OnMailboxItemsChanged());
    }
}
