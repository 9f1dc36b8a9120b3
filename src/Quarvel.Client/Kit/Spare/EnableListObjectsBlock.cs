namespace Quarvel.Client.Kit;

/// Lights up the deck's new places, or lets them go dark.
public readonly record struct ShowTwoNewCardSlotInCardManager(bool isShow);

/// Things that show only while new places are pointed out.
public sealed class EnableListObjectsBlock : Component
{
    public List<SceneObject> listObjs = [];

    private IDisposable? _subscription;

    public void Show(bool enable) => MessageBus.Publish(new ShowTwoNewCardSlotInCardManager(enable));

    protected override void OnEnabled() => _subscription = MessageBus.Subscribe<ShowTwoNewCardSlotInCardManager>(message =>
    {
        foreach (var thing in listObjs) thing.SetActive(message.isShow);
    });

    protected override void OnDisabled() => _subscription?.Dispose();
}
