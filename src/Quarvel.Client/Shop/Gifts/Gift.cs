using System.Text.Json.Serialization;
using Quarvel.Client.Kit;
using Quarvel.Rules;

namespace Quarvel.Client.Shop;

/// Something that the player was given: a pack, things out of the hat, or a card that introduces himself.
public sealed class Gift
{
    public OpenedPack? Pack { get; set; }
    public Reward[] Prizes { get; set; } = [];
    public InventoryCard? Card { get; set; }

    /// By the account that it belongs to: the player may be at another server next.
    public string Owner { get; set; } = "";

    /// What a video adds, on the spot only.
    [JsonIgnore]
    public int Bonus { get; set; }

    /// Where the player sees it; when that is closed, he has seen it.
    [JsonIgnore]
    public BasePopup? Screen { get; set; }
}
