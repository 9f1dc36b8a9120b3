namespace Quarvel.Client.Kit;

/// <summary>Lights up the deck's new places, or lets them go dark.</summary>
public readonly record struct ShowTwoNewCardSlotInCardManager(bool isShow);

/// <summary>Things that show only while new places are pointed out.</summary>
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
