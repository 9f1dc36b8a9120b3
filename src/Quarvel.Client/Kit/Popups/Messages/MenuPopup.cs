namespace Quarvel.Client.Kit;

/// The lobby's menu.
public sealed class MenuPopup : AnimatedPopup
{
    public override void Init(BasePopupType type)
    {
        base.Init(type);
        OpenPopup();
    }
}

[Template("Prefabs/Popups/MenuPopup")]
internal static class MenuTemplate
{
    private const float RowHeight = 84;

    private static SceneObject Build() => Ui.Popup<MenuPopup>(480)
        .Ribbon("TITLE_MENU", "Blue")
        .WayOut()
        .Part(RowHeight, Row("SettingsButton", "Gear", "TITLE_SETTING", PopupType.SettingPopup))
        .Part(RowHeight, Row("MailButton", "Mail", "TITLE_MAILBOX", PopupType.Mailbox))
        .Part(RowHeight, Row("RegionButton", "Language", "TITLE_REGION", PopupType.ChangeRegionPopup))
        .Done();

    private static Action<MenuPopup, SceneObject> Row(string name, string icon, string key, PopupType opens) => (menu, place) =>
    {
        var wide = place.RectTransform.SizeDelta.X;
        place.Sign(name, Meaning.Neutral, wide / 2, RowHeight / 2, wide, Ui.MediumSign, key, icon).Clicked += () =>
        {
            menu.ClosePopup();
            PopupManager.Instance.ShowPopup(opens);
        };
    };
}
