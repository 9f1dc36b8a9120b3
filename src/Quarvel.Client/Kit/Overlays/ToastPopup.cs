using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// A short notice on a strip of cloth.
public sealed class ToastPopup : Component
{
    public SetTextBlock text = null!;
    public Image icon = null!;

    /// While it is there, any tap closes the notice. It doesn't take the tap: what the player touched is what he wanted.
    public SceneObject fullScreenClose = null!;

    public PunchScaleBlock punchScaleBlock = null!;
    public float timeToClose = 2;

    private float countdown;

    public void CustomInit(ToastPopupData data)
    {
        text.Set(data.notifyContent);
        ShowIcon(data.type);
        countdown = timeToClose;
        fullScreenClose.SetActive(data.showFullScreenClose);
        Owner.MoveToFront();
        punchScaleBlock.OnEffect();
        GameSingleton.Instance.SoundToolManager.PlayEffect(data.type switch
        {
            NotificationIconType.None => "toast",
            NotificationIconType.Warning => "not-allowed",
            _ => "mana",
        });
    }

    public void ShowIcon(NotificationIconType type)
    {
        icon.Owner.SetActive(type != NotificationIconType.None);
        if (type == NotificationIconType.None) return;
        icon.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetNotiIcon(type);
    }

    public void Close()
    {
        countdown = 0;
        PopupManager.Instance.HideToastPopup();
        Pool.Recycle(Owner);
    }

    protected override void OnUpdate()
    {
        if (countdown <= 0) return;
        countdown -= fullScreenClose.ActiveSelf && Pointer.WasPressed ? countdown : Time.Delta;
        if (countdown <= 0) Close();
    }
}
