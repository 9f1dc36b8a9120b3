using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// Keeps the place of something that isn't there yet.
public sealed class TempButton : GeneralButtonController
{
    public override void OnClick()
    {
        base.OnClick();
        MessageBus.Publish(new ToastPopupData(Ui.Local("TITLE_UpcomingFeature"), NotificationIconType.None, true));
    }
}
