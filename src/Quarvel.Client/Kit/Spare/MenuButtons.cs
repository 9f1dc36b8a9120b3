namespace Quarvel.Client.Kit;

/// Opens the lobby's menu.
public sealed class OpenMenuButton : GeneralButtonController
{
    public override void OnClick()
    {
        base.OnClick();
        PopupManager.Instance.ShowPopup(PopupType.MenuPopup);
    }
}

/// Closes something; its template says what.
public sealed class CloseButtonController : GeneralButtonController;
