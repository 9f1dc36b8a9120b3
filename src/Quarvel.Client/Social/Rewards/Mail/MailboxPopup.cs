using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// A letter box with its door open: letters to the player, and a sheet for one to us.
public sealed class MailboxPopup : DroppingPopup
{
    // Pieces of the template
    internal InboxTab inboxTab = null!;
    internal FeedbackTab feedbackTab = null!;
    internal Toggle inboxToggle = null!, feedbackToggle = null!;
    internal Image sorter = null!;

    public override void Init(BasePopupType type)
    {
        base.Init(type);
        LostHats.Prepare();
        InitTabs();
        OpenPopup();
        RectTransform.Stretch();
        MessageBus.Subscribe<OnMailboxItemsChanged>(_ => inboxTab.RefreshView()).AddTo(_disposable);
        MessageBus.Subscribe<OnRespondClaimMessage>(answer => inboxTab.ProcessClaimMessage(answer.data)).AddTo(_disposable);
        Report.Send(GameAnalyticsEvent.social_mail_box_screen);
    }

    public void InitTabs()
    {
        inboxTab.Init(this);
        feedbackTab.Init(this, null);
        inboxToggle.IsOn = true;
        OnTabSelected(0);
    }

    public void OnTabSelected(int tabId)
    {
        inboxTab.Show(tabId == 0);
        feedbackTab.Show(tabId == 1);
    }

    /// An open letter is put back first.
    public override void OnBackPressed()
    {
        if (!inboxTab.PutBack()) base.OnBackPressed();
    }
}

[Template("Prefabs/Popups/MailboxPopup")]
internal static class MailboxTemplate
{
    private static SceneObject Build()
    {
        var page = DroppingPopup.Build<MailboxPopup>(out var popup, out var place);
        place.Picture("LetterBox", "GUI/Kit/LetterBox", 360, 1014);
        var slot = place.Part("Slot", 316, 1118, 300, 204);
        slot.Add<RectMask>();
        popup.sorter = slot.Picture("Sorter", "GUI/Kit/Actor_Sorter", 150, 22);
        popup.sorter.Owner.Add<Breath>();
        place.Picture("Lip", "GUI/Kit/LetterLip", 360, 1037);

        var tabs = place.Tabs("Tabs", 282, 969, 484, ("Letters", "TITLE_LETTERS"), ("Write", "TITLE_WRITE_US"));
        (popup.inboxToggle, popup.feedbackToggle) = (tabs[0], tabs[1]);
        tabs.WhenChosen(popup.OnTabSelected);
        var panel = place.Panel("Panel", 360, 480, 680, 924);
        popup.inboxTab = InboxTab.Build(panel.Part("Inbox", 340, 462, 628, 868));
        popup.feedbackTab = FeedbackTab.Build(panel.Part("Feedback", 340, 462, 620, 860));
        popup.inboxTab.mailboxDetailPopup = MailboxDetailPopup.Build(place);
        place.Head("TITLE_MAILBOX", "Blue", 1280 - 130, popup.OnBackPressed);
        return page;
    }
}
