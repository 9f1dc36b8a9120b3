using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Rules;

namespace Quarvel.Client.Social;

/// The player's letters and what comes with them.
public sealed class InboxTab : Component
{
    /// After that a claim counts as lost and may be made again.
    private const float LongestClaim = 5;

    // Pieces of the template
    internal RecycledList tabScrollview = null!;
    internal SceneObject emptyMessage = null!;
    internal MailboxDetailPopup mailboxDetailPopup = null!;

    private List<MailboxItemDataClient> _data = [];
    private MailboxItemDataClient? curRequestData;
    private double _claimedAt;
    private readonly List<InboxItem> _rows = [];
    private Routine? _farewell;

    internal static InboxTab Build(SceneObject place)
    {
        var tab = place.Add<InboxTab>();
        tab.tabScrollview = place.List("Letters", new ListPlan().Rows(InboxItem.Pitch, () => tab._data.Count, tab.MakeRow, (row, i) => row.SetData(tab, tab._data[i])));
        var empty = tab.emptyMessage = place.Part("Empty", 314, 434, 628, 868);
        empty.Picture("Cobweb", "GUI/Kit/Cobweb", 96, 776);
        empty.Picture("Flap", "GUI/Kit/EnvelopeBack", 314, 436).Transform.LocalScale = new(0.65f);
        empty.Picture("Postmaster", "GUI/Kit/Sleeper_Mouse", 326, 520).Owner.Add<Breath>();
        empty.Picture("Envelope", "GUI/Kit/Envelope_Gift", 314, 392).Transform.LocalScale = new(0.7f);
        empty.Text("Title", 314, 264, 580, 60, Letters.OnPaper with { Size = 40 }, Letters.Ink).Says("MAIL_EMPTY");
        empty.Text("Hint", 314, 194, 520, 80, Letters.OnPaper with { Size = 26 }, Letters.Faint).Says("MAIL_EMPTY_HINT");
        return tab;
    }

    public void Init(BasePopup parentPopup)
    {
        (curRequestData, _farewell) = (null, null);
        mailboxDetailPopup.Show(false);
        MailboxDetailPopup.Prepare();
        RefreshView();
    }

    public void RefreshView()
    {
        // The others move up when the letter has gone.
        if (_farewell is { IsOver: false }) return;
        _data = [.. MailboxLocalData.Now.GetListMailboxItems()];
        emptyMessage.SetActive(_data.Count == 0);
        foreach (var gift in _data.SelectMany(letter => letter.listReward).Select(gift => gift.Reward).Where(gift => gift.Type == RewardType.Pack)) NightLane.Expect((CardPackType)gift.Id);
        tabScrollview.Reload(keepOffset: true);
    }

    public void Show(bool enable) => Owner.SetActive(enable);
    public void ShowMessageDetail(MailboxItemDataClient data) => mailboxDetailPopup.Init(this, data);

    /// One claim for each letter, however much comes with it.
    public void RequestClaimData(MailboxItemDataClient data)
    {
        if (curRequestData is not null && Time.UnscaledNow - _claimedAt < LongestClaim) return;
        (curRequestData, _claimedAt) = (data, Time.UnscaledNow);
        if (data.listReward.Find(gift => gift.Reward.Type == RewardType.Pack) is { } gift)
        {
            var pack = (CardPackType)gift.Reward.Id;
            MessageBus.Publish(new ShowCardPackRequest(pack, id => MessageBus.Publish(new OnRequestClaimMessage(data, id))));
            CachedPack.Remember(pack, RequestType.MailRequest, record => record.mailboxItemDataClient = data);
        }
        else MessageBus.Publish(new OnRequestClaimMessage(data));
        LogMessage.Log("Request message " + data.Title);
    }

    /// On a slow line the answer may be about the letter before the last one.
    public void ProcessClaimMessage(MailboxItemDataClient letter)
    {
        if (curRequestData?.Timestamp != letter.Timestamp) return;
        curRequestData = null;
        var envelope = _rows.Find(row => row.Shows(letter));
        PopupManager.Instance.ShowClaimed([.. letter.listReward.Select(gift => gift.Reward)], (envelope?.stamp.Transform ?? Transform).Position);
        if (envelope is not null) _farewell = Run(SeeOff(envelope));
        MailboxLocalData.Now.SetItemClaimed(letter);
        LogMessage.Log("claim message " + letter.Title);
    }

    private InboxItem MakeRow()
    {
        var row = InboxItem.Build();
        _rows.Add(row);
        return row;
    }

    private IEnumerator SeeOff(InboxItem envelope)
    {
        yield return envelope.Leave();
        _farewell = null;
        RefreshView();
    }

    /// False when no letter is open.
    internal bool PutBack()
    {
        if (!mailboxDetailPopup.Owner.ActiveSelf) return false;
        mailboxDetailPopup.Show(false);
        return true;
    }
}
