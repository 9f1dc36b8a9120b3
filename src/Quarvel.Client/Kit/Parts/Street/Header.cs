using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Who one is and what one has, on every page of the lobby. Gold and gems fly here.
public sealed class Header : Component
{
    /// How much of the screen it covers.
    public const float Height = 106;

    public HousePlate House { get; private set; } = null!;
    public GoldValueUi Gold { get; private set; } = null!;
    public GemValueUi Gems { get; private set; } = null!;
    public KeyValueUi Keys { get; private set; } = null!;

    internal Header Make()
    {
        Owner.Rail();
        House = Owner.House("House", 120, 40);
        Gold = Owner.Counter<GoldValueUi>("Gold", ResourceType.Gold, 334, 41, 184);
        Gems = Owner.Counter<GemValueUi>("Gems", ResourceType.Gem, 515, 41, 150);
        Keys = Owner.Counter<KeyValueUi>("Keys", ResourceType.Key, 656, 41, 104, more: false);
        var notch = Owner.Add<SafeScreenHeaderAdapter>();
        notch.header = RectTransform;
        return this;
    }
}
