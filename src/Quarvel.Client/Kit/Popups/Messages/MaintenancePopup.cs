using Quarvel.Client.Net;

namespace Quarvel.Client.Kit;

/// Stays until the server is back.
public sealed class MaintenancePopup : AnimatedPopup
{
    public override void Init(BasePopupType type)
    {
        base.Init(type);
        OpenPopup();
        MessageBus.Subscribe<ServerStatusDataTrigger>(_ =>
        {
            if (!TCPServer.Instance.isUnderMaintenace) ClosePopup();
        }).AddTo(_disposable);
    }
}

[Template("Prefabs/Popups/MaintenancePopup")]
internal static class MaintenanceTemplate
{
    private static SceneObject Build() => Ui.Popup<MaintenancePopup>()
        .Ribbon("TITLE_Notice", "Night")
        .Guest("Smith")
        .WayOut(beside: false)
        .Text("TITLE_MAINTENANCE_2")
        .Done();
}
